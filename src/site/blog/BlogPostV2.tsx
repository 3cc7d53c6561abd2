/*
 * Shows the one article whose slug is in the address, and sends visitors with an unknown slug to
 * the list of articles. BlogPostV2 looks the post up and hands it to postHead for the page's
 * metadata and to Article for the text. The sidebar holds the trust panel and, if there are any,
 * related articles. The posts are read synchronously, so the page has no loading state.
 */
import { ChevronLeft } from "lucide-react";
import { Link, Navigate, useParams } from "react-router";
import { proxyPaths, shopPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { articleJsonLd, breadcrumbJsonLd } from "../../base/structured-data";
import { PageFrame } from "../../frame/PageFrame";
import { buttonClass } from "../../widgets/button-class";
import { BlogColumns } from "./BlogColumns";
import { getAllPosts, getPostBySlug } from "./blog";
import { relatedPosts } from "./find-posts";
import { PostCard, PostCategory } from "./PostCard";
import { postMeta } from "./post-text";
import type { BlogPost } from "./read-posts";
import { TrustSidebar } from "./TrustSidebar";

/** Styles the HTML generated from Markdown. */
const ARTICLE_BODY_STYLE = [
  "mt-6 text-[16.5px] leading-[1.8] wrap-break-word",
  "[&_h2]:mt-10 [&_h2]:mb-3 [&_h2]:font-extrabold [&_h2]:text-[22px] [&_h2]:leading-snug",
  "[&_h3]:mt-8 [&_h3]:mb-2 [&_h3]:font-bold [&_h3]:text-[18px]",
  "[&_p]:my-4 [&_ul]:my-4 [&_ol]:my-4 [&_li]:my-1.5",
  "[&_ul]:list-disc [&_ul]:pl-6 [&_ol]:list-decimal [&_ol]:pl-6",
  "[&_a]:text-proxy [&_a]:underline [&_a:hover]:no-underline [&_strong]:text-ink",
  "[&_blockquote]:my-6 [&_blockquote]:border-proxy [&_blockquote]:border-l-4 [&_blockquote]:bg-alt [&_blockquote]:px-5 [&_blockquote]:py-1",
  "[&_table]:my-6 [&_table]:w-full [&_table]:text-[14.5px] [&_th]:bg-alt [&_th]:p-3 [&_th]:text-left",
  "[&_td]:border-line [&_td]:border-t [&_td]:p-3 [&_td]:align-top",
  "[&_code]:rounded [&_code]:bg-alt [&_code]:px-1.5 [&_code]:py-0.5 [&_code]:text-[0.9em]",
].join(" ");

/**
 * Builds the props that are spread into SeoHead, so the names here must match that component's.
 * The canonical address, the article data and the last breadcrumb share one url, which keeps them
 * from naming different pages.
 */
function postHead({ title, description, date, slug }: BlogPost) {
  const url = sitePaths.blogPost(slug);
  return {
    title,
    description,
    canonical: url,
    jsonLd: [
      articleJsonLd({ title, description, url, datePublished: date }),
      breadcrumbJsonLd([
        { name: "Home", url: sitePaths.home },
        { name: "Blog", url: sitePaths.blog },
        { name: title, url },
      ]),
    ],
  };
}

/**
 * Prints its heading even for an empty list, which is why BlogPostV2 checks the length before
 * using it.
 */
const ReadNext = ({ posts }: { posts: BlogPost[] }) => (
  <section aria-labelledby="next-h">
    <h2 id="next-h" className="mb-4 text-base">
      Read next
    </h2>
    <ul className="grid gap-3">
      {posts.map((post) => (
        <li key={post.slug}>
          <PostCard post={post} />
        </li>
      ))}
    </ul>
  </section>
);

/**
 * Ends each article with the two ways to buy: a request by link, or goods in stock. It is left out
 * of print, where links are of no use.
 */
const StartOrder = () => (
  <div className="mt-10 rounded-card bg-ink p-6 text-white print:hidden">
    <p className="font-semibold">Found something on a Japanese site? Get the full price in Taka.</p>
    <div className="mt-4 flex flex-wrap gap-3">
      <Link to={proxyPaths.request} className={buttonClass("shop")}>
        Paste a link
      </Link>
      <Link
        to={shopPaths.home}
        className="inline-flex min-h-11 items-center rounded-card border border-white px-5 font-semibold hover:bg-white hover:text-ink"
      >
        Shop ready stock
      </Link>
    </div>
  </div>
);

/**
 * The body is ready-made HTML whose elements get no classes from here, so ARTICLE_BODY_STYLE
 * reaches them by tag name from the surrounding div. A tag that isn't listed there keeps the
 * site's general look. React inserts this HTML unescaped, so text from visitors must never become
 * part of it. The attribute translate="yes" lets browsers translate the article even where an
 * outer element forbids it.
 */
const Article = ({ post }: { post: BlogPost }) => (
  <article translate="yes" className="max-w-[720px]">
    <PostCategory>{post.category}</PostCategory>
    <h1 className="mt-2 text-balance text-xl md:text-2xl">{post.title}</h1>
    <p className="mt-4 text-lg text-muted leading-relaxed">{post.description}</p>
    <p className="mt-4 border-line border-b pb-5 text-muted text-sm">
      Zemora team · {postMeta(post)}
    </p>
    <div
      className={ARTICLE_BODY_STYLE}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: our own articles, part of the build.
      dangerouslySetInnerHTML={{ __html: post.html }}
    />
    <StartOrder />
  </article>
);

/**
 * The hook useParams runs before the early return. Any further hook must also go above that
 * return, as React needs the same hooks in the same order on every render.
 */
export function BlogPostV2() {
  const post = getPostBySlug(useParams().slug ?? "");
  // With replace, the wrong address doesn't stay in the history. Otherwise the Back button would
  // return to it and be redirected to the list again.
  if (!post) return <Navigate to={sitePaths.blog} replace />;
  // Takes all posts together with the current one, against which the others are compared. The
  // result may be empty, and the sidebar then shows only the trust panel.
  const related = relatedPosts(getAllPosts(), post);
  return (
    <PageFrame>
      <SeoHead {...postHead(post)} />
      <BlogColumns
        side={
          <>
            <TrustSidebar />
            {related.length > 0 && <ReadNext posts={related} />}
          </>
        }
      >
        <Link
          to={sitePaths.blog}
          className="mb-4 inline-flex min-h-11 items-center gap-1 font-medium text-sm hover:underline"
        >
          <ChevronLeft size={18} aria-hidden="true" />
          All articles
        </Link>
        <Article post={post} />
      </BlogColumns>
    </PageFrame>
  );
}
