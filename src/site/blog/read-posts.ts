import { Marked } from "marked";
import { parseFrontMatter } from "./front-matter";
import { withFacts } from "./post-facts";

export type BlogPost = {
  title: string;
  description: string;
  slug: string;
  /** "2026-10-31" */
  date: string;
  category: string;
  /** Search phrases, joined by commas. */
  keywords: string;
  /** Markdown. */
  content: string;
  html: string;
};

const markdown = new Marked({ gfm: true, breaks: false });

function toPost([path, file]: [path: string, file: string]): BlogPost {
  const { data, content: written } = parseFrontMatter(file);
  const name = path.slice(path.lastIndexOf("/") + 1).replace(/\.md$/, "");
  const content = withFacts(written);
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

/** The newest first; of two of one day the one whose file comes later. */
export const toPosts = (files: Record<string, string>): BlogPost[] =>
  Object.entries(files)
    .sort(([one], [other]) => compare(other, one))
    .map(toPost)
    .sort((one, other) => compare(other.date, one.date));
