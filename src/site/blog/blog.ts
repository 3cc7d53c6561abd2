import { POSTS } from "./posts.built";
import type { BlogPost } from "./read-posts";

/** One list for all, the newest first: whoever sorts it copies it before. */
export const getAllPosts = (): readonly BlogPost[] => POSTS;

export const getPostBySlug = (slug: string): BlogPost | undefined =>
  POSTS.find((post) => post.slug === slug);

export const getPostCategories = (): string[] => [
  ...new Set(POSTS.map(({ category }) => category)),
];
