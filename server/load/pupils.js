// Registers tsx first, so that a plain worker can load the TypeScript module.
require('tsx/cjs')
require('./pupils.ts')
