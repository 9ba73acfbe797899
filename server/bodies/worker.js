// Registers the TypeScript loader first; without it the next require couldn't read worker.ts.
require('tsx/cjs')
require('./worker.ts')
