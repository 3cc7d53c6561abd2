/*
 * Renders the Facebook part of the reviews page: a heading with a subtitle and link, then a grid
 * of quotes. The summary comes in as a prop and is null until it has loaded; it drives both the
 * subtitle and the body. The button and the link depend on the configured page URL instead, so
 * they can be absent while the rest still shows.
 */
import { ThumbsUp } from "lucide-react";
import { FACEBOOK_REVIEWS_PAGE_URL } from "../../base/contact-info";
import { toMillisOrNull } from "../../lib/time";
import type { FacebookReviewsSummary } from "../../site/stories/facebook-reviews";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { reviewMonth } from "./praising-reviews";
import { QUOTE_GRID, QuoteSkeleton, ReviewQuote } from "./ReviewQuote";
import { SectionHeading } from "./SectionHeading";

const SHOWN = 12;

/** Invites to the business's Facebook page; nothing where the deployment has none. */
export const FacebookButton = () =>
  FACEBOOK_REVIEWS_PAGE_URL && (
    <ExternalLink href={FACEBOOK_REVIEWS_PAGE_URL} className={buttonClass()}>
      Review us on Facebook
    </ExternalLink>
  );

/**
 * Loading and unavailable read the same here, so no count appears before there is one.
 */
function subtitleOf(summary: FacebookReviewsSummary | null): string {
  if (!summary?.available) return "Read and write reviews on the Zemora Facebook page.";
  const { recommend, notRecommend } = summary;
  // A count of 0 drops the clause: 40 and 2 give "40 people recommend Zemora and 2 don't", 40 and
  // 0 just the first half.
  const others = notRecommend ? ` and ${notRecommend} don't` : "";
  return `${recommend} people recommend Zemora${others}. Read every review on our Facebook page.`;
}

function Recommendations({ summary }: { summary: FacebookReviewsSummary | null }) {
  // Only null means loading. An unavailable summary passes this check and needs a `reviews` list
  // as well, which may be empty.
  if (!summary) {
    return (
      <div aria-busy="true">
        <QuoteSkeleton />
      </div>
    );
  }
  const reviews = summary.reviews.slice(0, SHOWN);
  // An available summary without reviews ends here too, so its subtitle can show counts above this
  // invitation.
  if (reviews.length === 0) {
    return (
      <div className="rounded-card border border-line-strong border-dashed p-6">
        <p className="mb-4 max-w-2xl">
          Our Facebook reviews open on Facebook. If Zemora helped you, a short review there helps
          other buyers in Bangladesh trust us.
        </p>
        <FacebookButton />
      </div>
    );
  }
  // No id is read from a review, so name, time and text together form its key.
  return (
    <ul className={QUOTE_GRID}>
      {reviews.map(({ name, text, at }) => (
        <ReviewQuote
          key={`${name} ${at} ${text}`}
          head={
            <span className="inline-flex items-center gap-1.5 text-proxy-ink">
              <ThumbsUp size={16} aria-hidden="true" />
              Recommends Zemora
            </span>
          }
          text={text}
          facts={[name, reviewMonth(toMillisOrNull(at)), "on Facebook"]}
        />
      ))}
    </ul>
  );
}

/**
 * The section takes its accessible name from the heading, so both must keep the id "fb-h".
 */
export const FacebookReviews = ({ summary }: { summary: FacebookReviewsSummary | null }) => (
  <section aria-labelledby="fb-h">
    <SectionHeading
      id="fb-h"
      title="On Facebook"
      subtitle={subtitleOf(summary)}
      action={
        FACEBOOK_REVIEWS_PAGE_URL && (
          <ExternalLink
            href={FACEBOOK_REVIEWS_PAGE_URL}
            className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
          >
            All Facebook reviews
          </ExternalLink>
        )
      }
    />
    <Recommendations summary={summary} />
  </section>
);
