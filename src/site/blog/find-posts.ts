import type { BlogPost } from "./read-posts";

export const ALL_TOPICS = "All";

/**
 * Returns the articles of a topic whose title, description or keywords contain the text, ignoring
 * case.
 */
export function findPosts(
  posts: readonly BlogPost[],
  topic: string,
  search: string,
): readonly BlogPost[] {
  const term = search.trim().toLowerCase();
  return posts.filter(
    ({ category, title, description, keywords }) =>
      (topic === ALL_TOPICS || category === topic) &&
      `${title} ${description} ${keywords}`.toLowerCase().includes(term),
  );
}

const MOST_RELATED = 3;

/** Returns articles to read next, those of the same category first. */
export const relatedPosts = (posts: readonly BlogPost[], shown: BlogPost): BlogPost[] => {
  const isAlike = ({ category }: BlogPost) => Number(category === shown.category);
  return posts
    .filter(({ slug }) => slug !== shown.slug)
    .sort((one, other) => isAlike(other) - isAlike(one))
    .slice(0, MOST_RELATED);
};
