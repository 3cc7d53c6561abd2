/*
 * Shows two figures side by side, one for Facebook and one for order reviews, above a row of fixed
 * marks. Each source has its own function that turns its state into a value and a line of text,
 * and one card component draws either pair. Loading and missing figures are words of the same
 * shape, so the cards keep their layout while data arrives.
 */
import { Camera, HeartHandshake, Users } from "lucide-react";
import type { ReactNode } from "react";
import type { LiveList } from "../../platform/live";
import type { FacebookReviewsSummary } from "../../site/stories/facebook-reviews";
import type { OrderReview } from "../order-review";
import { averageText } from "./praising-reviews";

/**
 * The order matters: the large value first, then the line under it.
 */
type Words = [value: string, text: string];

function Figure({ label, words: [value, text] }: { label: string; words: Words }) {
  return (
    <div className="rounded-card border border-line bg-white p-4">
      <p className="text-muted text-sm">{label}</p>
      <p className="font-bold font-display text-xl tabular-nums">{value}</p>
      <p className="text-sm">{text}</p>
    </div>
  );
}

/**
 * Null is loading ("…"), which must be told apart from a summary that came back without figures
 * ("—").
 */
function facebookWords(summary: FacebookReviewsSummary | null): Words {
  if (!summary) return ["…", "Loading"];
  if (!summary.available) return ["—", "See them on Facebook"];
  const { rating, ratingCount, recommend } = summary;
  // Without a rating, or with a rating of 0, the number of recommendations takes its place. A
  // rating of 5 reads "5.0".
  return rating
    ? [rating.toFixed(1), `rating · ${ratingCount} reviews`]
    : [String(recommend), "people recommend Zemora"];
}

/**
 * The average and the count both come from the rows passed in, so they cover the same reviews. An
 * empty average text gives the dash.
 */
function buyersWords({ rows, loading }: LiveList<OrderReview>): Words {
  if (loading) return ["…", "Loading"];
  const average = averageText(rows);
  return average
    ? [average, `average from ${rows.length} order reviews`]
    : ["—", "Reviews from real orders"];
}

/**
 * The icons sit in an array, so each has a key of its own; the list items are keyed by their text.
 */
const MARKS: [icon: ReactNode, text: string][] = [
  [<Users key="customers" size={18} aria-hidden="true" />, "Real customers"],
  [<Camera key="photos" size={18} aria-hidden="true" />, "Real photos"],
  [<HeartHandshake key="consent" size={18} aria-hidden="true" />, "With consent"],
];

type ReviewFiguresProps = {
  facebook: FacebookReviewsSummary | null;
  reviews: LiveList<OrderReview>;
};

/** What people think of Zemora, in numbers. */
export function ReviewFigures({ facebook, reviews }: ReviewFiguresProps) {
  return (
    <div className="grid grid-cols-2 gap-3">
      <Figure label="Facebook" words={facebookWords(facebook)} />
      <Figure label="Verified buyers" words={buyersWords(reviews)} />
      <ul className="col-span-2 flex flex-wrap gap-x-5 gap-y-2 rounded-card border border-line bg-white p-4 font-semibold text-sm">
        {MARKS.map(([icon, text]) => (
          <li key={text} className="flex items-center gap-1.5 [&>svg]:text-accent">
            {icon}
            {text}
          </li>
        ))}
      </ul>
    </div>
  );
}
