/*
 * Holds the phone's files in memory, as texts under their full address. Files and folders are only
 * handles: two with the same address see the same content, and making one creates nothing until
 * `write` or `create`.
 */
import { NativeModule } from './expo'

const files = new Map<string, string>()
const folders = new Set(['file:///data/'])
const join = (parts: ({ uri: string } | string)[]) =>
  parts.map(part => (typeof part === 'string' ? part : part.uri).replace(/\/$/, '')).join('/')

class FileSystemFile {
  uri: string
  constructor(...parts: ({ uri: string } | string)[]) {
    this.uri = join(parts)
  }
  validatePath(): void {}
  get exists(): boolean {
    return files.has(this.uri)
  }
  write(text: string): void {
    files.set(this.uri, text)
  }
  async text(): Promise<string> {
    const text = files.get(this.uri)
    if (text === undefined) throw new Error(`There is no file ${this.uri}`)
    return text
  }
  delete(): void {
    if (!files.delete(this.uri)) throw new Error(`There is no file ${this.uri}`)
  }
}

class FileSystemDirectory {
  uri: string
  constructor(...parts: ({ uri: string } | string)[]) {
    this.uri = `${join(parts)}/`
  }
  validatePath(): void {}
  get exists(): boolean {
    return folders.has(this.uri)
  }
  create(): void {
    folders.add(this.uri)
  }
  listAsRecords() {
    // Compares beginnings only, so files in deeper folders are listed as well, but no folders.
    return [...files.keys()].filter(uri => uri.startsWith(this.uri)).map(uri => ({ isDirectory: false, uri }))
  }
}

export const FileSystem = new NativeModule({
  FileSystemFile,
  FileSystemDirectory,
  FileSystemUploadTask: class {},
  FileSystemDownloadTask: class {},
  FileSystemWatcher: class {},
  documentDirectory: 'file:///data/',
  cacheDirectory: 'file:///cache/',
  bundleDirectory: 'file:///game/',
})
