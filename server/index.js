// The embedded database comes first: the loader of TypeScript would read through all of it, which takes longer than everything else.
require('@electric-sql/pglite')
require('tsx/cjs')
require('./main.ts')
