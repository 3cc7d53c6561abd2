/*
 * Puts the public reviews page together. It loads the Facebook summary, the customer stories and
 * the recent order reviews once, here at the top, and hands them down as props. The Facebook
 * summary feeds both the figures and the Facebook section, the order reviews both the figures and
 * the verified list, and the stories both the video and the delivery section. So sections that
 * share a source can't disagree.
 */
import { Link } from "react-router";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { useFacebookReviews } from "../../site/stories/facebook-reviews";
import { usePublicStories } from "../../site/stories/use-public-stories";
import { useRecentV4Reviews } from "../live-reviews";
import { DeliveredStories, VideoStories } from "./CustomerStories";
import { FacebookButton, FacebookReviews } from "./FacebookReviews";
import { praisingReviews } from "./praising-reviews";
import { ReviewFigures } from "./ReviewFigures";
import { VerifiedReviews } from "./VerifiedReviews";

/** What customers say, from every place where they say it. */
export function ReviewsPage() {
  // Stays null while loading; the figures and the Facebook section both rely on that to show their
  // placeholders.
  const { value: facebook } = useFacebookReviews();
  // Just the rows go on to the two story sections, without any loading state.
  const { rows: stories } = usePublicStories();
  const recent = useRecentV4Reviews(60);
  // Replaces the rows and keeps the other fields, such as `loading`, which the figures and the
  // verified list still need. As the selection happens before both, the average covers the
  // selected rows, not all that were loaded.
  const reviews = { ...recent, rows: praisingReviews(recent.rows) };
  return (
    <PageFrame>
      <SeoHead
        title="Zemora Reviews — What Customers in Bangladesh Say"
        description="Real reviews of Zemora from customers in Bangladesh: Facebook recommendations, verified buyers, video reviews and delivered orders from Japan."
        canonical={sitePaths.reviews}
      />
      <div className="border-line border-b bg-alt">
        <div className="mx-auto grid max-w-content gap-8 px-4 py-10 sm:py-14 lg:grid-cols-2 lg:items-center">
          <div>
            <p className="font-semibold text-accent text-sm">Customer reviews</p>
            <h1 className="mt-2 text-xl sm:text-2xl">What our customers say</h1>
            <p className="mt-3 max-w-xl text-muted">
              Every review here was written by a real customer — on Facebook, on a Zemora order, or
              in a video they agreed to share. We show names as first name and initial only.
            </p>
            <div className="mt-6 flex flex-wrap items-center gap-x-5 gap-y-2">
              <FacebookButton />
              <Link
                to={sitePaths.blog}
                className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
              >
                Read delivery stories
              </Link>
            </div>
          </div>
          <ReviewFigures facebook={facebook} reviews={reviews} />
        </div>
      </div>
      <div className="mx-auto grid w-full max-w-content gap-14 px-4 py-12">
        <VideoStories stories={stories} />
        <FacebookReviews summary={facebook} />
        <VerifiedReviews reviews={reviews} />
        <DeliveredStories stories={stories} />
      </div>
    </PageFrame>
  );
}
