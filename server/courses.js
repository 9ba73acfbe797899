// Builds all courses beside the server: that would hold up everybody's requests. Each is sent as text, which is quick to read.
require('tsx/cjs')
const { parentPort } = require('node:worker_threads')
const { courseIds, loadCourse } = require('../content')

for (const id of courseIds) parentPort.postMessage({ id, text: JSON.stringify(loadCourse(id)) })
