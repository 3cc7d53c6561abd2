/** Fields between two lines of hyphens at the very beginning, then the text. */
const FRONT_MATTER = /^---\s*?\n((?:(?!---)[^\n]*\n)+)---\s*([\s\S]*)$/;

const withoutQuotes = (value: string): string =>
  value.length >= 2 && /^["'][\s\S]*["']$/.test(value) ? value.slice(1, -1) : value;

function fieldOf(line: string): [name: string, value: string][] {
  const colon = line.indexOf(":");
  const name = line.slice(0, Math.max(colon, 0)).trim();
  return name ? [[name, withoutQuotes(line.slice(colon + 1).trim())]] : [];
}

/** A file without such fields is all text. */
export function parseFrontMatter(file: string): { data: Map<string, string>; content: string } {
  const [, fields, content] = FRONT_MATTER.exec(file) ?? [];
  if (fields === undefined || content === undefined) return { data: new Map(), content: file };
  return { data: new Map(fields.split("\n").flatMap(fieldOf)), content: content.trim() };
}
