import type { BlogPost } from "./read-posts";

export const ALL_TOPICS = "All";

/** Those of a topic whose title, description or keywords hold the text, in either case. */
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

/** What to read after a post: its own category first. */
export const relatedPosts = (posts: readonly BlogPost[], shown: BlogPost): BlogPost[] => {
  const isAlike = ({ category }: BlogPost) => Number(category === shown.category);
  return posts
    .filter(({ slug }) => slug !== shown.slug)
    .sort((one, other) => isAlike(other) - isAlike(one))
    .slice(0, MOST_RELATED);
};
