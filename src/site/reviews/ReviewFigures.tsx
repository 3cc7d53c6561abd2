/*
 * Sums up the ratings in two tiles, one for Facebook and one for order reviews, above a row of
 * fixed marks. Each source has its own function that turns its state into a pair of value and
 * text, and Figure draws any such pair in the same way. Loading and missing data therefore become
 * words too, and the tiles keep their place while the sources load independently.
 */
import { Camera, HeartHandshake, Users } from "lucide-react";
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import type { OrderReview } from "../../order/order-review";
import type { LiveList } from "../../platform/live";
import type { FacebookReviewsSummary } from "../stories/facebook-reviews";
import { averageText } from "./positive-reviews";

/**
 * The value is the same in both languages; only the text is translated.
 */
type Words = [value: string, text: Sentence];

const LOADING: Words = ["…", { en: "Loading", bn: "আসছে" }];

function Figure({ label, words: [value, text] }: { label: string; words: Words }) {
  const { say } = useLang();
  return (
    <div className="rounded-card border border-line bg-white p-4">
      <p className="text-muted text-sm">{label}</p>
      <p className="font-bold font-display text-xl tabular-nums">{value}</p>
      <p className="text-sm">{say(text)}</p>
    </div>
  );
}

function facebookWords(summary: FacebookReviewsSummary | null): Words {
  // Null means not loaded yet, which differs from a loaded summary that is unavailable and gets a
  // dash.
  if (!summary) return LOADING;
  if (!summary.available) return ["—", { en: "See them on Facebook", bn: "Facebook-এ দেখুন" }];
  const { rating, ratingCount, recommend } = summary;
  // A missing or zero rating falls back to the number of recommendations. A rating of 4.86 is
  // shown as "4.9".
  return rating
    ? [
        rating.toFixed(1),
        { en: `rating · ${ratingCount} reviews`, bn: `রেটিং · ${ratingCount}টি রিভিউ` },
      ]
    : [
        String(recommend),
        { en: "people recommend Zemora", bn: "জন অন্যদেরও Zemora থেকে কিনতে বলেন" },
      ];
}

function buyersWords({ rows, loading }: LiveList<OrderReview>): Words {
  // Checked before the rows, so that a list still on its way isn't presented as having no reviews.
  if (loading) return LOADING;
  // The average and the count in its text use the same rows, as the caller passes them. Without an
  // average the tile shows a dash.
  const average = averageText(rows);
  return average
    ? [
        average,
        {
          en: `average from ${rows.length} order reviews`,
          bn: `গড় রেটিং, ${rows.length}টি অর্ডারের রিভিউ থেকে`,
        },
      ]
    : ["—", { en: "Reviews from real orders", bn: "আসল অর্ডারের রিভিউ" }];
}

/**
 * The English text is also the key in the rendered list, so it must differ between entries.
 */
const MARKS: [icon: ReactNode, en: string, bn: string][] = [
  [<Users key="customers" size={18} aria-hidden="true" />, "Real customers", "আসল কাস্টমার"],
  [<Camera key="photos" size={18} aria-hidden="true" />, "Real photos", "আসল ছবি"],
  [<HeartHandshake key="consent" size={18} aria-hidden="true" />, "With consent", "অনুমতি নিয়ে"],
];

type ReviewFiguresProps = {
  facebook: FacebookReviewsSummary | null;
  reviews: LiveList<OrderReview>;
};

/** Zemora's ratings in numbers. */
export function ReviewFigures({ facebook, reviews }: ReviewFiguresProps) {
  const { t } = useLang();
  return (
    <div className="grid grid-cols-2 gap-3">
      <Figure label="Facebook" words={facebookWords(facebook)} />
      <Figure label={t("Verified buyers", "যাঁরা কিনেছেন")} words={buyersWords(reviews)} />
      <ul className="col-span-2 flex flex-wrap gap-x-5 gap-y-2 rounded-card border border-line bg-white p-4 font-semibold text-sm">
        {MARKS.map(([icon, en, bn]) => (
          <li key={en} className="flex items-center gap-1.5 [&>svg]:text-accent">
            {icon}
            {t(en, bn)}
          </li>
        ))}
      </ul>
    </div>
  );
}
