const { join, relative } = require('node:path')

/** "android" or "ios": then the page is made of the files that phones run, and takes itself for such a phone. */
const system = process.env.EXPO_PUBLIC_PHONE_FILES
const root = join(__dirname, '../..')

/** What a browser can't do as a phone does it. */
const forBrowsers = ['storage', 'animationFileStore', 'backButton', 'push', 'audio', 'focus', 'tell', 'inLanguage'].map(
  name => `src/platform/${name}.web.ts`,
)

/** These ask for the system because of what stands around the game: that is still a browser. */
const forPages = [
  ...['addresses', 'links', 'safeArea', 'shareImage', 'shareText', 'tts'].map(name => `src/platform/${name}.ts`),
  // Phones outline a text by two copies of it, and a walk would find each text three times.
  'src/kit/texts/Label.tsx',
]

/** Takes the file beside the browser's. */
function resolveRequest(context, name, platform) {
  // The browser's text doesn't tell on which lines it stands.
  if (name.endsWith('/exports/Text') && relative(root, context.originModulePath) === 'src/platform/text.tsx')
    return { type: 'sourceFile', filePath: join(__dirname, 'Text.tsx') }
  const found = context.resolveRequest(context, name, platform)
  const path = found.type === 'sourceFile' ? relative(root, found.filePath) : ''
  if (!/^src\/.*\.web\.tsx?$/.test(path) || forBrowsers.includes(path)) return found
  return { ...found, filePath: found.filePath.replace('.web.', '.') }
}

/** Rewrites what the game asks of React Native, and of the system, where a browser knows it by another name. */
const babelPlugin = ({ types, template }) => ({
  visitor: {
    MemberExpression(path, { filename }) {
      const isAsked = path.get('object').isIdentifier({ name: 'Platform' }) && path.get('property').isIdentifier({ name: 'OS' })
      const file = relative(root, filename)
      // One page serves for both: a walk may name the other system.
      const answer = template.expression.ast`(globalThis.phoneSystem ?? ${types.stringLiteral(system)})`
      if (isAsked && file.startsWith('src/') && !forPages.includes(file)) path.replaceWith(answer)
    },
    ObjectProperty(path) {
      const key = path.get('key')
      if (key.isIdentifier({ name: 'experimental_backgroundImage' })) path.node.key = types.identifier('backgroundImage')
      // Without a driver of its own the browser would play a loop only once.
      if (key.isIdentifier({ name: 'useNativeDriver' }) && path.parentPath.isObjectExpression())
        Object.assign(path.node, { value: types.booleanLiteral(false), shorthand: false })
    },
  },
})

module.exports = { system, resolveRequest, babelPlugin }
