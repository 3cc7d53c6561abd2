/*
 * Shows the blog's front page, where a topic and a search text narrow down the articles and
 * customers' delivery stories follow below. BlogV2 holds both choices as state and works out
 * everything else from them on each render. The articles are at hand at once, while the stories
 * come from a hook and may appear later. Neither choice is kept in the address, so a reload starts
 * again with all topics and an empty search.
 */
import { useMemo, useState } from "react";
import { Link } from "react-router";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { breadcrumbJsonLd, webPageJsonLd } from "../../base/structured-data";
import { PageFrame } from "../../frame/PageFrame";
import { TextField } from "../../widgets/TextField";
import { EYEBROW } from "../pages/info-look";
import { usePublicStories } from "../stories/use-public-stories";
import { BlogColumns } from "./BlogColumns";
import { BlogStories } from "./BlogStories";
import { getAllPosts, getPostCategories } from "./blog";
import { ALL_TOPICS, findPosts } from "./find-posts";
import { PostCard } from "./PostCard";
import type { BlogPost } from "./read-posts";
import { TrustSidebar } from "./TrustSidebar";

/**
 * Serves both as the button's label and as the value that topic is compared with. No article
 * category may have the same name, or choosing it would hide the articles.
 */
const STORIES = "Delivered stories";
/**
 * The limit under the articles, where stories are only a sample.
 */
const STORIES_BELOW_ALL = 4;
/**
 * The limit when the stories are the chosen topic and have the page to themselves.
 */
const MOST_STORIES = 50;

/**
 * Stays the same for every topic and search, since these are only views of one page with one
 * canonical address.
 */
const HEAD = {
  title: "Zemora Blog — Buying from Japan, How Zemora Works & Real Deliveries",
  description:
    "Guides to buying from Japan in Bangladesh, how Zemora checks, prices and delivers every order, and real delivery stories from Zemora customers.",
  canonical: sitePaths.blog,
  jsonLd: [
    webPageJsonLd({
      title: "Zemora Blog",
      description: "Japan to Bangladesh shopping guides and real delivery stories",
      url: sitePaths.blog,
    }),
    breadcrumbJsonLd([
      { name: "Home", url: sitePaths.home },
      { name: "Blog", url: sitePaths.blog },
    ]),
  ],
};

/**
 * The first post gets the large card, so the order that findPosts returns decides which one stands
 * out. Five posts give one large card and four in the grid. A single post gives no list at all,
 * which avoids an empty ul.
 */
const Articles = ({ posts }: { posts: readonly BlogPost[] }) => {
  const [featured, ...others] = posts;
  return (
    <section aria-labelledby="articles-h" className="grid gap-4">
      <h2 id="articles-h" className="sr-only">
        Articles
      </h2>
      {featured && <PostCard post={featured} big />}
      {others.length > 0 && (
        <ul className="grid gap-4 sm:grid-cols-2">
          {others.map((post) => (
            <li key={post.slug}>
              <PostCard post={post} />
            </li>
          ))}
        </ul>
      )}
    </section>
  );
};

/**
 * With role="status", screen readers can announce the missing result while the customer is still
 * typing in the search field. The search text is shown as typed, and wrap-anywhere breaks a long
 * word that would otherwise widen the page.
 */
const NoArticle = ({ search }: { search: string }) => (
  <p role="status" className="wrap-anywhere rounded-card border border-line p-6 text-center">
    No article matches “{search}”. Try another word, or{" "}
    <Link to={sitePaths.help} className="underline hover:no-underline">
      ask in the Help Center
    </Link>
    .
  </p>
);

export function BlogV2() {
  const [topic, setTopic] = useState(ALL_TOPICS);
  const [search, setSearch] = useState("");
  const stories = usePublicStories().rows;
  // Keeps the result while other things change, such as stories arriving. The list of posts isn't
  // a dependency because the articles are part of the build and don't change while the page is
  // open.
  const posts = useMemo(() => findPosts(getAllPosts(), topic, search), [topic, search]);
  // The stories get a button only when there is at least one, so the choice never leads to an
  // empty topic.
  const topics = [ALL_TOPICS, ...getPostCategories(), ...(stories.length > 0 ? [STORIES] : [])];
  // The search covers articles only, so stories are shown just while it is empty, and only under
  // their own topic or under all topics. With 12 stories, all topics show 4 and the stories' own
  // topic shows 12. With 60, the latter stops at 50.
  const hasStories = [ALL_TOPICS, STORIES].includes(topic) && !search && stories.length > 0;

  return (
    <PageFrame>
      <SeoHead {...HEAD} />
      <div className="border-line border-b bg-alt">
        <div className="mx-auto max-w-content px-4 py-8 md:px-6 md:py-12">
          <p className={EYEBROW}>Zemora Blog</p>
          <h1 className="mt-2 text-balance text-xl md:text-2xl">Buy from Japan with confidence</h1>
          <p className="mt-3 max-w-2xl text-muted">
            Plain guides on buying from Japanese shops, exactly how Zemora checks, prices and
            delivers your order, and real deliveries from our customers.
          </p>
          <TextField
            type="search"
            aria-label="Search the blog"
            value={search}
            onChange={setSearch}
            placeholder="Search guides — customs, Mercari, tracking…"
            className="mt-6 max-w-xl"
          />
          <TopicChoice topics={topics} chosen={topic} onChoose={setTopic} />
        </div>
      </div>
      <BlogColumns side={<TrustSidebar />}>
        <div className="grid gap-12">
          {topic !== STORIES &&
            (posts.length > 0 ? <Articles posts={posts} /> : <NoArticle search={search} />)}
          {hasStories && (
            <BlogStories
              stories={stories.slice(0, topic === STORIES ? MOST_STORIES : STORIES_BELOW_ALL)}
            />
          )}
        </div>
      </BlogColumns>
    </PageFrame>
  );
}

type TopicChoiceProps = { topics: string[]; chosen: string; onChoose: (topic: string) => void };

/**
 * May stand below BlogV2 although it is a const, because BlogV2 reads it only when it renders,
 * after the whole module has run. It keeps no state: the chosen topic comes in, and a click goes
 * back through onChoose.
 */
const TopicChoice = ({ topics, chosen, onChoose }: TopicChoiceProps) => (
  <fieldset className="-mx-4 mt-3 flex min-w-0 gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] md:mx-0 md:px-0">
    <legend className="sr-only">Blog topics</legend>
    {topics.map((topic) => (
      <button
        key={topic}
        type="button"
        aria-pressed={topic === chosen}
        onClick={() => onChoose(topic)}
        className={`min-h-11 shrink-0 whitespace-nowrap rounded-full border px-4 font-medium text-sm transition-colors ${
          topic === chosen
            ? "border-ink bg-ink text-white"
            : "border-line bg-white hover:border-muted"
        }`}
      >
        {topic}
      </button>
    ))}
  </fieldset>
);
