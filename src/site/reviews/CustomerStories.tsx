/*
 * Shows two sections of customer stories, one with videos and one with delivered orders. Both take
 * the same list, pick their own kind from it and cut the result to a maximum. A section without
 * matching stories renders nothing, heading included, so the caller can place both without
 * checking first.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { StoryCard, storyPerson } from "../stories/StoryCard";
import { StoryVideo } from "../stories/StoryVideo";
import type { PublicStory } from "../stories/story";
import { ReviewsHeading } from "./ReviewsHeading";

/**
 * Neither section sorts the list, so its order decides which stories make the cut.
 */
type Stories = { stories: readonly PublicStory[] };

/**
 * Applied after filtering, so stories of another kind use up no places.
 */
const MAX_VIDEOS = 8;
const MAX_DELIVERED = 6;

/** Videos that customers have agreed to share; hidden when there are none. */
export function VideoStories({ stories }: Stories) {
  // Called before the early return, since React needs the same hooks on every render, also when
  // the first stories arrive later.
  const { t, place } = useLang();
  // A video story without a URL is dropped here, before the empty check and the cut. With ten
  // video stories, three of them without a URL, seven are shown.
  const videos = stories.filter(({ kind, videoUrl }) => kind === "video" && videoUrl);
  if (videos.length === 0) return null;
  return (
    <section aria-labelledby="videos-h">
      <ReviewsHeading
        id="videos-h"
        title={t("Video reviews", "ভিডিও রিভিউ")}
        subtitle={t(
          "Short videos customers sent us and agreed to share.",
          "কাস্টমারদের পাঠানো ছোট ভিডিও, তাঁদের অনুমতি নিয়ে।",
        )}
      />
      <ul className="grid grid-cols-2 gap-4 md:grid-cols-3 lg:grid-cols-4">
        {videos.slice(0, MAX_VIDEOS).map((story) => (
          <li key={story.id}>
            <StoryVideo url={story.videoUrl} title={story.title} poster={story.photos[0]} />
            <p className="mt-2 font-semibold">{place(storyPerson(story))}</p>
            <p className="line-clamp-2 text-muted text-sm">{story.itemTitle}</p>
          </li>
        ))}
      </ul>
    </section>
  );
}

/** Delivered orders with photos; hidden when there are none. */
export function DeliveredStories({ stories }: Stories) {
  const { t } = useLang();
  // Only the kind counts here; photos are not checked.
  const delivered = stories.filter(({ kind }) => kind === "delivered");
  if (delivered.length === 0) return null;
  return (
    <section aria-labelledby="stories-h">
      <ReviewsHeading
        id="stories-h"
        title={t("Delivered from Japan", "জাপান থেকে পৌঁছেছে")}
        subtitle={t(
          "Real orders, with photos from the Zemora Japan office and the customer's own words.",
          "আসল অর্ডার, Zemora-র জাপান অফিসের ছবি আর কাস্টমারের নিজের কথা।",
        )}
        action={
          <Link
            to={sitePaths.blog}
            className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
          >
            {t("All stories", "সব গল্প")}
          </Link>
        }
      />
      <ul className="grid gap-4 sm:grid-cols-2 lg:grid-cols-3">
        {delivered.slice(0, MAX_DELIVERED).map((story) => (
          <li key={story.id}>
            <StoryCard s={story} />
          </li>
        ))}
      </ul>
    </section>
  );
}
