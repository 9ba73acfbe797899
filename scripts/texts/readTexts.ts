import { parseSync } from '@babel/core'

/**
 * A text as it stands in the code, with "{string}" for each value that is put in: a component draws it ("drawn") or is called by it
 * ("name"), the program alone reads it ("inner"), or it is handed on ("unknown").
 */
export type Text = { file: string; line: number; text: string; use: 'drawn' | 'name' | 'inner' | 'unknown' }

type Node = { type: string; loc?: { start: { line: number } }; [field: string]: unknown }
const isNode = (value: unknown): value is Node => typeof (value as Node | null)?.type === 'string'

/** "error" of `console.error(…)`, "label" of `label="…"` and of `{ label: … }`. */
function wordOf(node: unknown): string {
  if (!isNode(node)) return ''
  const { name, value, property } = node
  return typeof name === 'string' ? name : typeof value === 'string' ? value : wordOf(name ?? property)
}

const innerFields =
  /^(?:d|key|which|who|speaker|sound|kind|method|path|testID|fontFamily|paintOrder|transformOrigin|boxShadow|source|Authorization|\S+-\S+)$/
const innerCalls =
  /^(?:log|logged|error|warn|split|normalize|startsWith|endsWith|includes|get|set|remove|header|matchMedia|\w*(?:Error|Patience))$/
/** What is compared, imported or a type. */
const innerParents = /^(?:Import|Export|TS|SwitchCase|MemberExpression|Directive)/

/** Whether only the program or its developers read what stands here. */
function isInner(node: Node, parent: Node): boolean {
  if (parent.type === 'BinaryExpression') return parent.operator !== '+'
  if (parent.type === 'ObjectProperty') return parent.key === node || innerFields.test(wordOf(parent.key))
  if (parent.type === 'JSXAttribute') return innerFields.test(wordOf(parent.name))
  if (/^(?:New|Call)Expression/.test(parent.type)) return parent.callee !== node && innerCalls.test(wordOf(parent.callee))
  return innerParents.test(parent.type)
}

/** By the attributes of a component. */
const useOf: Readonly<Record<string, Text['use']>> = {
  label: 'name',
  text: 'drawn',
  title: 'drawn',
  heading: 'drawn',
  placeholder: 'drawn',
  more: 'drawn',
}

function readerOf(node: Node, parent: Node): Text['use'] | undefined {
  if (isInner(node, parent)) return 'inner'
  if (parent.type === 'JSXAttribute') return useOf[wordOf(parent.name)] ?? 'unknown'
  if (parent.type === 'CallExpression' && wordOf(parent.callee) === 'alert') return 'drawn'
  if (parent.type === 'JSXElement') return node.type === 'JSXOpeningElement' ? 'unknown' : 'drawn'
  return /Function|^(?:Object|Call)Expression|^TemplateLiteral/.test(parent.type) ? 'unknown' : undefined
}

/** All texts of a file. */
export function readTexts(file: string, code: string): Text[] {
  const plugins = ['typescript' as const, ...(file.endsWith('x') ? ['jsx' as const] : [])]
  const tree = parseSync(code, { configFile: false, babelrc: false, filename: file, parserOpts: { plugins } })
  const texts: Text[] = []
  const look = (node: Node, parent: Node, around: Text['use']) => {
    const own = readerOf(node, parent)
    const use = around === 'inner' && own !== 'drawn' ? around : (own ?? around)
    if (/^(?:StringLiteral|TemplateLiteral|JSXText)$/.test(node.type)) {
      const pieces = node.quasis as { value: { cooked: string } }[] | undefined
      const text = pieces ? pieces.map(({ value }) => value.cooked).join('{string}') : (node.value as string)
      texts.push({ file, line: node.loc?.start.line ?? 0, text, use })
    }
    // What is exported or part of a comparison holds more than that.
    const inside = use === 'inner' && innerParents.test(parent.type) ? around : use
    for (const value of Object.values(node)) {
      for (const child of Array.isArray(value) ? value : [value]) if (isNode(child)) look(child, node, inside)
    }
  }
  if (tree) look(tree.program as unknown as Node, { type: 'File' }, 'unknown')
  return texts
}

/** What is written on a map of the island. */
export function readMap(file: string, json: string): Text[] {
  const texts: Text[] = []
  JSON.parse(json, (field, value) => {
    if (field === 'dialogue' && value.startsWith('{')) texts.push(...readMap(file, value))
    else if (/^(?:areaName|dialogue|text)$/.test(field)) texts.push({ file, line: 1, text: value, use: 'unknown' })
    return value
  })
  return texts
}
