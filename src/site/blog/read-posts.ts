import { Marked } from "marked";
import { fillPlaceholders } from "./fill-placeholders";

/** Matches the fields between two lines of hyphens at the start of a file, then the text. */
const FRONT_MATTER = /^---\s*?\n((?:(?!---)[^\n]*\n)+)---\s*([\s\S]*)$/;

const withoutQuotes = (value: string): string =>
  value.length >= 2 && /^["'][\s\S]*["']$/.test(value) ? value.slice(1, -1) : value;

function fieldOf(line: string): [name: string, value: string][] {
  const colon = line.indexOf(":");
  const name = line.slice(0, Math.max(colon, 0)).trim();
  return name ? [[name, withoutQuotes(line.slice(colon + 1).trim())]] : [];
}

/** Separates a file's fields from its text. The fields are optional. */
export function parseFrontMatter(file: string): { data: Map<string, string>; content: string } {
  const [, fields, content] = FRONT_MATTER.exec(file) ?? [];
  if (fields === undefined || content === undefined) return { data: new Map(), content: file };
  return { data: new Map(fields.split("\n").flatMap(fieldOf)), content: content.trim() };
}

export type BlogPost = {
  title: string;
  description: string;
  slug: string;
  /** "2026-10-31" */
  date: string;
  category: string;
  /** Search phrases, separated by commas. */
  keywords: string;
  /** Markdown. */
  content: string;
  html: string;
};

const markdown = new Marked({ gfm: true, breaks: false });

function toPost([path, file]: [path: string, file: string]): BlogPost {
  const { data, content: written } = parseFrontMatter(file);
  const name = path.slice(path.lastIndexOf("/") + 1).replace(/\.md$/, "");
  const content = fillPlaceholders(written);
  return {
    title: data.get("title") || name,
    description: data.get("description") || "",
    slug: data.get("slug") || name,
    date: data.get("date") || "",
    category: data.get("category") || "General",
    keywords: data.get("keywords") || "",
    content,
    html: markdown.parse(content, { async: false }),
  };
}

const compare = (one: string, other: string): number => Number(one > other) - Number(one < other);

/** Newest first. For equal dates, the later file name comes first. */
export const toPosts = (files: Record<string, string>): BlogPost[] =>
  Object.entries(files)
    .sort(([one], [other]) => compare(other, one))
    .map(toPost)
    .sort((one, other) => compare(other.date, one.date));
