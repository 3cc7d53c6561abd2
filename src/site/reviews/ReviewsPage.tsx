/*
 * Puts together the reviews page from three sources: the Facebook summary, the public stories and
 * recent order reviews. The page loads each source once and hands the results down, so the figures
 * at the top and the sections below work from the same data. Each part deals with its own loading
 * or empty state, which lets the page render at once without waiting for the slowest source.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { useRecentV4Reviews } from "../../order/live-reviews";
import { EYEBROW } from "../pages/info-look";
import { useFacebookReviews } from "../stories/facebook-reviews";
import { usePublicStories } from "../stories/use-public-stories";
import { DeliveredStories, VideoStories } from "./CustomerStories";
import { FacebookButton, FacebookReviews } from "./FacebookReviews";
import { positiveReviews } from "./positive-reviews";
import { ReviewFigures } from "./ReviewFigures";
import { VerifiedReviews } from "./VerifiedReviews";

/** The page with reviews from all sources. */
export function ReviewsPage() {
  const { t } = useLang();
  // Passed on even while null, since the figures and the Facebook section take null as their sign
  // to show a loading state.
  const { value: facebook } = useFacebookReviews();
  // Only the rows are used, without a loading state: the two story sections stay hidden while they
  // find nothing to show and appear once matching rows arrive.
  const { rows: stories } = usePublicStories();
  const recent = useRecentV4Reviews(60);
  // Replaces the rows but keeps the list's other fields, such as loading, which ReviewFigures and
  // VerifiedReviews still need. Both get this one object, so the average and the quotes rest on
  // the same selection.
  const reviews = { ...recent, rows: positiveReviews(recent.rows) };
  return (
    <PageFrame>
      <SeoHead
        title="Zemora Reviews — What Customers in Bangladesh Say"
        description="Real reviews of Zemora from customers in Bangladesh: Facebook recommendations, verified buyers, video reviews and delivered orders from Japan."
        canonical={sitePaths.reviews}
      />
      <div className="border-line border-b bg-alt">
        <div className="mx-auto grid max-w-content gap-8 px-4 py-8 md:px-6 md:py-12 lg:grid-cols-2 lg:items-center">
          <div>
            <p className={EYEBROW}>{t("Customer reviews", "কাস্টমারদের রিভিউ")}</p>
            <h1 className="mt-2 text-xl md:text-2xl">
              {t("What our customers say", "কাস্টমাররা যা বলেন")}
            </h1>
            <p className="mt-3 max-w-xl text-muted">
              {t(
                "Every review here was written by a real customer — on Facebook, on a Zemora order, or in a video they agreed to share. We show names as first name and initial only.",
                "এখানকার প্রতিটি রিভিউ আসল কাস্টমারের: Facebook-এ, Zemora-র অর্ডারে, অথবা তাঁদের অনুমতি নেওয়া ভিডিওতে। পুরো নাম আমরা দেখাই না।",
              )}
            </p>
            <div className="mt-6 flex flex-wrap items-center gap-x-5 gap-y-2">
              <FacebookButton />
              <Link
                to={sitePaths.blog}
                className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
              >
                {t("Read delivery stories", "ডেলিভারির গল্প পড়ুন")}
              </Link>
            </div>
          </div>
          <ReviewFigures facebook={facebook} reviews={reviews} />
        </div>
      </div>
      <div className="mx-auto grid w-full max-w-content gap-14 px-4 py-8 md:px-6 md:py-12">
        <VideoStories stories={stories} />
        <FacebookReviews summary={facebook} />
        <VerifiedReviews reviews={reviews} />
        <DeliveredStories stories={stories} />
      </div>
    </PageFrame>
  );
}
