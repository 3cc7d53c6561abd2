/*
 * Shows the Facebook part of the reviews page from one summary, which is null until it has loaded.
 * The summary drives two things separately: the sentence under the heading, and the body, which is
 * a skeleton, an invitation to write a review, or a grid of quotes. The links to Facebook depend
 * on the configured page address instead, so they can appear before the summary does.
 */
import { ThumbsUp } from "lucide-react";
import { FACEBOOK_REVIEWS_PAGE_URL } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { toMillisOrNull } from "../../lib/time";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { FacebookReviewsSummary } from "../stories/facebook-reviews";
import { reviewMonth } from "./positive-reviews";
import { QUOTE_GRID, QuoteSkeleton, ReviewQuote } from "./ReviewQuote";
import { ReviewsHeading } from "./ReviewsHeading";

/**
 * The most quotes in the grid; the heading links to the rest.
 */
const SHOWN = 12;

/** A link to the business's Facebook page; hidden when the deployment has none. */
export function FacebookButton() {
  // Used both in the page's introduction and in the panel that replaces an empty grid.
  const { t } = useLang();
  return (
    FACEBOOK_REVIEWS_PAGE_URL && (
      <ExternalLink href={FACEBOOK_REVIEWS_PAGE_URL} className={buttonClass()}>
        {t("Review us on Facebook", "Facebook-এ রিভিউ দিন")}
      </ExternalLink>
    )
  );
}

function subtitleOf(summary: FacebookReviewsSummary | null): Sentence {
  // Covers a summary that is still loading as well as one that is unavailable, so no counts are
  // claimed in either case.
  if (!summary?.available) {
    return {
      en: "Read and write reviews on the Zemora Facebook page.",
      bn: "Zemora-র Facebook পেজে রিভিউ পড়ুন ও লিখুন।",
    };
  }
  const { recommend, notRecommend } = summary;
  // Left out at zero. With 40 and 2 the sentence starts "40 people recommend Zemora and 2 don't.";
  // with 40 and 0 it starts "40 people recommend Zemora."
  const others = notRecommend ? ` and ${notRecommend} don't` : "";
  const othersBn = notRecommend ? `, ${notRecommend} জন বলেন না` : "";
  return {
    en: `${recommend} people recommend Zemora${others}. Read every review on our Facebook page.`,
    bn: `${recommend} জন অন্যদেরও Zemora থেকে কিনতে বলেন${othersBn}। সব রিভিউ আমাদের Facebook পেজে।`,
  };
}

function Recommendations({ summary }: { summary: FacebookReviewsSummary | null }) {
  const { bn, t } = useLang();
  // Only null means loading. An unavailable summary goes on to the next lines, so its reviews must
  // still be a list.
  if (!summary) {
    return (
      <div aria-busy="true">
        <QuoteSkeleton />
      </div>
    );
  }
  const reviews = summary.reviews.slice(0, SHOWN);
  // Reached when the summary is unavailable with no reviews, and also when it is available but has
  // none to quote.
  if (reviews.length === 0) {
    return (
      <div className="rounded-card border border-line-strong border-dashed p-6">
        <p className="mb-4 max-w-2xl">
          {t(
            "Our Facebook reviews open on Facebook. If Zemora helped you, a short review there helps other buyers in Bangladesh trust us.",
            "আমাদের রিভিউগুলো Facebook-এ খুলবে। Zemora আপনার কাজে লাগলে সেখানে দুই লাইন লিখুন, অন্য ক্রেতারা ভরসা পাবেন।",
          )}
        </p>
        <FacebookButton />
      </div>
    );
  }
  // The key joins name, time and text, so two reviews that agree in all three would clash. Every
  // quote gets the "Recommends Zemora" mark without a check, so the list must hold recommendations
  // only.
  return (
    <ul className={QUOTE_GRID}>
      {reviews.map(({ name, text, at }) => (
        <ReviewQuote
          key={`${name} ${at} ${text}`}
          head={
            <span className="inline-flex items-center gap-1.5 text-proxy-ink">
              <ThumbsUp size={16} aria-hidden="true" />
              {t("Recommends Zemora", "Zemora ভালো লেগেছে")}
            </span>
          }
          text={text}
          facts={[name, reviewMonth(toMillisOrNull(at), bn), t("on Facebook", "Facebook-এ")]}
        />
      ))}
    </ul>
  );
}

export function FacebookReviews({ summary }: { summary: FacebookReviewsSummary | null }) {
  const { t, say } = useLang();
  return (
    <section aria-labelledby="fb-h">
      <ReviewsHeading
        id="fb-h"
        title={t("On Facebook", "Facebook-এ")}
        subtitle={say(subtitleOf(summary))}
        action={
          FACEBOOK_REVIEWS_PAGE_URL && (
            <ExternalLink
              href={FACEBOOK_REVIEWS_PAGE_URL}
              className="inline-flex min-h-11 items-center font-semibold underline hover:no-underline"
            >
              {t("All Facebook reviews", "Facebook-এর সব রিভিউ")}
            </ExternalLink>
          )
        }
      />
      <Recommendations summary={summary} />
    </section>
  );
}
