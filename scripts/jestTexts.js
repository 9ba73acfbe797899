const { takeSpanish } = require('../src/rules/texts/loc')
const { spanish } = require('../src/rules/texts/spanish/spanish')

takeSpanish(spanish)
