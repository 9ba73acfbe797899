const { setFlagsFromString } = require('node:v8')
const { runInNewContext } = require('node:vm')
const { TestEnvironment } = require('jest-environment-node')

setFlagsFromString('--expose-gc')
const collectGarbage = runInNewContext('gc')

// A worker must be gone half a second after its last test. Tearing down all that it has ever used takes longer.
if (process.send) process.once('exit', code => process.reallyExit(code))

module.exports = class extends TestEnvironment {
  async teardown() {
    await super.teardown()
    collectGarbage()
  }
}
