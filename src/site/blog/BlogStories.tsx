import { Link } from "react-router";
import { sitePaths } from "../../base/paths";
import { StoryCard } from "../stories/StoryCard";
import type { PublicStory } from "../stories/story";

/** Customers' delivery stories, below the articles. */
export const BlogStories = ({ stories }: { stories: readonly PublicStory[] }) => (
  <section aria-labelledby="stories-h">
    <div className="mb-5 flex flex-wrap items-end justify-between gap-x-6 gap-y-1">
      <div>
        <h2 id="stories-h" className="text-lg">
          Delivered from Japan
        </h2>
        <p className="mt-1 text-muted">
          Real orders, real photos, the customer's own words — shared with their permission.
        </p>
      </div>
      <Link
        to={sitePaths.reviews}
        className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
      >
        All reviews
      </Link>
    </div>
    <ul className="grid gap-4 sm:grid-cols-2">
      {stories.map((story) => (
        <li key={story.id}>
          <StoryCard s={story} />
        </li>
      ))}
    </ul>
  </section>
);
