export interface LocalFile {
  /** The local address of the file: a path on phones, a blob or data address in the browser. */
  path: string;
  mime: string;
  /** The file's own name, where its address does not end in it. */
  name?: string;
}

export interface FilePart {
  name: string;
  /** What the platform's FormData takes as a file. */
  value: unknown;
}

function fileNameOf(file: LocalFile): string {
  return file.name ?? file.path.slice(file.path.lastIndexOf('/') + 1);
}

export async function filePart(file: LocalFile): Promise<FilePart> {
  const content = await (await fetch(file.path)).blob();
  return { name: fileNameOf(file), value: new Blob([content], { type: file.mime }) };
}
