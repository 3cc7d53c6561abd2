/*
 * Lays out a member's ratings: two headline tiles, a table of counts by role and period, and the
 * recent ratings with their replies. The score, the overall percentage and the counts arrive ready
 * in summary, while the percentage in each table row is worked out here by goodRatingPercent. The
 * member's own id travels down to the reply box of each rating, where it decides who may answer.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { formatDhakaDate } from "../../lib/dhaka-dates";
import { RATING_LEVEL_COLORS, RATING_LEVEL_LABELS, RATING_LEVELS } from "../../order/rating-levels";
import { RATING_LEVEL_ICONS } from "../../shop/reviews/RatingLevelPicker";
import type { MemberRating, MemberRatings } from "../operations";
import { goodRatingPercent } from "../rating-counts";
import { RatingReplyBox } from "./RatingReplyBox";

/**
 * Null means no good or bad ratings to divide by, and shows a dash. That differs from "0%", which
 * says that there were bad ratings and no good ones.
 */
const percent = (share: number | null): string => (share === null ? "—" : `${share}%`);

type MemberRatingsViewProps = {
  /**
   * Carries both the counts and the recent ratings, so the view loads nothing itself.
   */
  ratings: MemberRatings;
  /** The member's id when visitors open their own page; otherwise null. */
  ownId: string | null;
};

/**
 * The score takes the colour of bad ratings just when it is below zero; at 0 or above the colour
 * is undefined and the tile's normal one applies. One good and two bad ratings give -1, in colour.
 */
export function MemberRatingsView({ ratings, ownId }: MemberRatingsViewProps) {
  const { name, summary, recent } = ratings;
  const { t, say } = useLang();
  // The three fixed rows come first, then one for each window in the order given. The label
  // doubles as the React key, so two windows must not share a label. A row with 1 good, 1 neutral
  // and 2 bad ends in 33.3%.
  const rows = [
    { label: t("All ratings", "সব রেটিং"), counts: summary.total },
    { label: t("As a seller", "বিক্রেতা হিসেবে"), counts: summary.asSeller },
    { label: t("As a buyer", "ক্রেতা হিসেবে"), counts: summary.asBuyer },
    ...summary.windows.map(({ label, counts }) => ({ label: say(label), counts })),
  ];
  return (
    <>
      <h1 className="text-lg md:text-xl">{name}</h1>
      <dl className="my-4 grid grid-cols-2 gap-2 sm:gap-4">
        <Tile name={t("Overall rating (Good − Bad)", "সব মিলিয়ে (ভালো − খারাপ)")}>
          <span style={{ color: summary.score < 0 ? RATING_LEVEL_COLORS.bad : undefined }}>
            {summary.score}
          </span>
        </Tile>
        <Tile name={t("Good ratings", "ভালো রেটিং")}>{percent(summary.goodPct)}</Tile>
      </dl>
      <table className="w-full text-right text-sm tabular-nums">
        <thead>
          <tr className="border-line border-b">
            <td />
            {RATING_LEVELS.map((level) => (
              <th key={level} className="px-2 py-2 font-medium text-muted">
                {say(RATING_LEVEL_LABELS[level])}
              </th>
            ))}
            <th className="py-2 pl-2 font-medium text-muted">{t("Good %", "ভালো %")}</th>
          </tr>
        </thead>
        <tbody>
          {rows.map(({ label, counts }) => (
            <tr key={label} className="border-line border-b">
              <th className="py-2.5 text-left font-medium">{label}</th>
              {RATING_LEVELS.map((level) => (
                <td
                  key={level}
                  className="px-2 font-semibold"
                  style={{ color: RATING_LEVEL_COLORS[level] }}
                >
                  {counts[level]}
                </td>
              ))}
              <td className="pl-2">{percent(goodRatingPercent(counts))}</td>
            </tr>
          ))}
        </tbody>
      </table>
      <p className="mt-2 text-muted text-xs">
        {t(
          "Good % = good ÷ (good + bad). Neutral ratings are not counted.",
          "ভালো % = ভালো ÷ (ভালো + খারাপ)। মাঝামাঝি রেটিং ধরা হয় না।",
        )}
      </p>
      <section className="mt-8">
        <h2 className="text-lg">{t("What buyers said", "ক্রেতারা যা বলেছেন")}</h2>
        {recent.length === 0 && (
          <p className="mt-2 text-muted">{t("No ratings yet.", "এখনো রেটিং নেই।")}</p>
        )}
        <ul>
          {recent.map((rating) => (
            <Rating key={rating.id} rating={rating} ownId={ownId} />
          ))}
        </ul>
      </section>
    </>
  );
}

/**
 * The markup has the name before its value, as a dl requires, and the reversed column shows the
 * value on top. In a reversed column justify-end packs towards the top, so the values of
 * neighbouring tiles line up even when one name wraps.
 */
const Tile = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className="flex flex-col-reverse justify-end rounded-card border border-line p-4">
    <dt className="text-muted text-sm">{name}</dt>
    <dd className="font-bold font-display text-xl tabular-nums">{children}</dd>
  </div>
);

/**
 * Comment, item title and date are left out when empty, and a time of 0 counts as no date. The
 * rating's id is passed on as the order's id, since both documents share it. Line breaks in a
 * comment are kept, whereas a long item title is cut to one line.
 */
function Rating({ rating, ownId }: { rating: MemberRating; ownId: string | null }) {
  const { id, level, atMs, comment, itemTitle, reply } = rating;
  // The bn flag is for formatDhakaDate, which takes the language as an argument; say covers the
  // label.
  const { bn, say } = useLang();
  // The capital letter matters: JSX would read a lowercase name as an HTML tag.
  const Icon = RATING_LEVEL_ICONS[level];
  return (
    <li className="grid gap-1 border-line border-b py-4">
      <p className="flex items-center gap-2 text-sm">
        <span
          className="flex items-center gap-1.5 font-semibold"
          style={{ color: RATING_LEVEL_COLORS[level] }}
        >
          <Icon size={16} aria-hidden="true" />
          {say(RATING_LEVEL_LABELS[level])}
        </span>
        <span className="text-muted">{atMs > 0 && formatDhakaDate(atMs, bn)}</span>
      </p>
      {comment && <p className="whitespace-pre-line">“{comment}”</p>}
      {itemTitle && <p className="truncate text-muted text-sm">{itemTitle}</p>}
      <RatingReplyBox orderId={id} reply={reply} memberId={ownId} />
    </li>
  );
}
