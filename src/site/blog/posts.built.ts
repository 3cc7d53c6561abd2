/*
 * Builds the list of articles once, on loading, from the raw text of the Markdown files.
 */
import { toPosts } from "./read-posts";

export const POSTS = toPosts(
  import.meta.glob<string>("./posts/*.md", { query: "?raw", import: "default", eager: true }),
);
