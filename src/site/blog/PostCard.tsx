/*
 * Draws the preview of an article, which links to the article's own page. The category line is a
 * component of its own so that the full article can show it in the same style.
 */
import { Link } from "react-router";
import { sitePaths } from "../../base/paths";
import { EYEBROW } from "../pages/info-look";
import { postMeta } from "./post-text";
import type { BlogPost } from "./read-posts";

/** The article's category, above its title. */
export const PostCategory = ({ children }: { children: string }) => (
  <p className={EYEBROW}>{children}</p>
);

/**
 * The whole card is one link, so nothing inside it may be a link or button. Cards in a row are
 * equally tall, and mt-auto pushes the last line to the bottom so that these lines align. Only
 * small cards cut the description, after three lines.
 */
export const PostCard = ({ post, big = false }: { post: BlogPost; big?: boolean }) => (
  <Link
    to={sitePaths.blogPost(post.slug)}
    className={`group flex h-full flex-col rounded-card border border-line hover:border-muted ${big ? "p-6 md:p-8" : "p-5"}`}
  >
    <PostCategory>{post.category}</PostCategory>
    <h3 className={`mt-2 text-balance group-hover:underline ${big ? "text-xl" : "text-base"}`}>
      {post.title}
    </h3>
    <p className={`mt-2 text-muted ${big ? "" : "line-clamp-3 text-sm"}`}>{post.description}</p>
    <p className="mt-auto pt-4 text-muted text-sm">{postMeta(post)}</p>
  </Link>
);
