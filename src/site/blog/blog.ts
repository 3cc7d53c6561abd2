import { POSTS } from "./posts.built";
import type { BlogPost } from "./read-posts";

/** Returns all articles, newest first. The list is shared: copy it before sorting. */
export const getAllPosts = (): readonly BlogPost[] => POSTS;

export const getPostBySlug = (slug: string): BlogPost | undefined =>
  POSTS.find((post) => post.slug === slug);

export const getPostCategories = (): string[] => [
  ...new Set(POSTS.map(({ category }) => category)),
];
