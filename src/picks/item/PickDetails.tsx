/*
 * Presents what is known about an item: key facts, description, related searches, buying notes and
 * a table of specifications. The two exported components are independent of each other and both
 * read from the same item. Sections without content are left out, while the buying notes and the
 * table appear for each item. The description goes through a small formatter that works line by
 * line and renders plain text, so markup in it would show as characters.
 */
import { Check, TriangleAlert } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { sitePaths, withQuery } from "../../base/paths";
import { formatYen } from "../../lib/money";
import { ownValue } from "../../lib/records";
import { FactTable } from "../../widgets/FactTable";
import type { DailyItem } from "../daily-item";
import { JAPAN_DELIVERY_DAYS } from "../japan-delivery";
import { CONDITION_DESCRIPTIONS, categoryLabel, conditionLabel } from "./texts";

/**
 * The upper limit of search links; keywords after the twelfth are dropped.
 */
const KEYWORDS_SHOWN = 12;

/** The item's details, and how Zemora buys it. */
export function PickDetails({ item }: { item: DailyItem }) {
  const { highlights, description, descriptionBn, keywords, condition, needsCustoms } = item;
  const { t, say, named } = useLang();
  // Such a description repeats the highlights.
  const isRepeated = highlights.length > 0 && description.startsWith("•");
  // The key facts appear if there are highlights or a Bangla description, as either is enough for
  // the section. The Bangla text has its own lang attribute, because it is shown whatever language
  // the page is in, and screen readers need to know how to pronounce it. A condition without an
  // entry in CONDITION_DESCRIPTIONS leaves its explanation empty but keeps its label. The customs
  // note stands in the same list, with its bullet replaced by the warning icon.
  return (
    <>
      {(highlights.length > 0 || descriptionBn) && (
        <section className="grid gap-3">
          <h2 className="text-lg">{t("Key facts", "মূল কথা")}</h2>
          {highlights.length > 0 && (
            <ul className="grid gap-2">
              {highlights.map((highlight) => (
                <li key={highlight} className="flex gap-2">
                  <Check size={18} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
                  <span className="min-w-0">{highlight}</span>
                </li>
              ))}
            </ul>
          )}
          {descriptionBn && (
            <p lang="bn" className="whitespace-pre-line rounded-card bg-alt p-4">
              {descriptionBn}
            </p>
          )}
          <p className="text-muted text-sm">
            {t(
              "From the seller's page in Japan. If anything is unclear, ask us before ordering.",
              "জাপানের বিক্রেতার পেজ থেকে নেওয়া। কিছু না বুঝলে অর্ডারের আগে জিজ্ঞেস করুন।",
            )}
          </p>
        </section>
      )}
      {description && !isRepeated && (
        <section>
          <h2 className="mb-3 text-lg">{t("Product details", "পণ্যের বিবরণ")}</h2>
          <PlainTextDetails text={description} />
        </section>
      )}
      {keywords.length > 0 && (
        <section>
          <h2 className="mb-3 text-lg">{t("People also search", "আরও খুঁজতে পারেন")}</h2>
          <ul className="flex flex-wrap gap-2">
            {keywords.slice(0, KEYWORDS_SHOWN).map((keyword) => (
              <li key={keyword} className="min-w-0">
                <Link
                  to={withQuery(sitePaths.search, { q: keyword })}
                  className="inline-flex min-h-11 items-center rounded-full border border-line-strong px-3.5 text-sm hover:border-ink md:min-h-9"
                >
                  {named(keyword)}
                </Link>
              </li>
            ))}
          </ul>
        </section>
      )}
      <section>
        <h2 className="mb-3 text-lg">{t("Good to know", "জেনে রাখুন")}</h2>
        <ul className="grid list-disc gap-2 pl-5">
          <li>
            <b>
              {t("Condition", "অবস্থা")} ({named(conditionLabel(item))}):
            </b>{" "}
            {say(ownValue(CONDITION_DESCRIPTIONS, condition) ?? "")}
          </li>
          <li>
            {t(
              "Zemora buys it from the seller in Japan after your order, receives it at the Zemora Japan office and sends it to you.",
              "আপনার অর্ডারের পর Zemora জাপানের বিক্রেতার কাছ থেকে কেনে, নিজের জাপান অফিসে বুঝে নেয়, তারপর আপনাকে পাঠায়।",
            )}
          </li>
          {needsCustoms && (
            <li className="-ml-5 flex list-none gap-2 text-warning">
              <TriangleAlert size={18} aria-hidden="true" className="mt-0.5 shrink-0" />
              {t(
                "Bangladesh customs may apply — Zemora confirms the amount before you pay.",
                "কাস্টমস চার্জ লাগতে পারে। কত লাগবে, পেমেন্টের আগেই Zemora জানাবে।",
              )}
            </li>
          )}
        </ul>
      </section>
    </>
  );
}

/**
 * The longest heading in characters, without the spaces around it and with its colon included.
 */
const LONGEST_HEADING = 45;

/**
 * Both tests ignore spaces at the ends: "  Size:  " counts as 5 characters and is a heading. A
 * sentence of 46 characters stays plain text even if it ends with a colon. A blank line isn't a
 * heading, as it has no colon.
 */
const isHeading = (line: string): boolean =>
  line.trim().length <= LONGEST_HEADING && line.trim().endsWith(":");

/** Formats a plain text: short lines that end with a colon become headings. */
const PlainTextDetails = ({ text }: { text: string }) => (
  <div className="max-w-3xl">
    {text.split(/\r?\n/).map((line, at) => {
      // A blank line gets a fixed height instead of this look, because an empty paragraph would
      // collapse and the gap in the text would be lost. "Size:", a blank line and "M" become a
      // heading, a gap and a plain line. The split above accepts line ends with or without a
      // carriage return, so none is left at the end of a line.
      const look = isHeading(line) ? "mt-2 font-semibold" : "";
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines of one text never move.
        <p key={at} className={line.trim() ? look : "h-3"}>
          {line}
        </p>
      );
    })}
  </div>
);

/**
 * isAuction changes just the label of the price, as the price of a running auction is the current
 * one and not a fixed one.
 */
type PickSpecificationsProps = { item: DailyItem; isAuction: boolean };

export function PickSpecifications({ item, isAuction }: PickSpecificationsProps) {
  const { weightKg, priceJPY } = item;
  const { t, named, say } = useLang();
  // Pairs of label and value, in the order of the table. A weight of 0 or less counts as unknown:
  // the spread then adds an empty list and the table has five rows. With 0.8 it has six, including
  // "0.8 kg". The cast keeps the weight row typed as a pair, since TypeScript could otherwise
  // widen it to a plain array of strings.
  const rows: [label: string, value: string][] = [
    [t("Category", "ক্যাটাগরি"), named(categoryLabel(item))],
    [t("Condition", "অবস্থা"), named(conditionLabel(item))],
    [t("Ships from", "যেখান থেকে আসবে"), t("Japan", "জাপান")],
    ...(weightKg > 0
      ? [
          [t("Packed weight", "প্যাকসহ ওজন"), t(`${weightKg} kg`, `${weightKg} কেজি`)] as [
            string,
            string,
          ],
        ]
      : []),
    [
      isAuction ? t("Current price in Japan", "জাপানে এখনকার দাম") : t("Price in Japan", "জাপানে দাম"),
      formatYen(priceJPY),
    ],
    [t("Delivery", "ডেলিভারি"), say(JAPAN_DELIVERY_DAYS)],
  ];
  return (
    <section className="min-w-0">
      <h2 className="mb-3 text-lg">{t("Specifications", "বিস্তারিত")}</h2>
      <FactTable rows={rows} />
    </section>
  );
}
