/*
 * Draws a mock price sheet as a figure: a header, four rows of terms, a note on small orders and a
 * line about written agreement. The rows come from ROWS and the rest is written in place, all of
 * it picked by language through useLang. The values are phrases where a real sheet would have
 * figures, and a tag in the header marks it as a sample.
 */
import { FileSignature, ShieldCheck } from "lucide-react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";

/**
 * Each row is a pair of item and value, read by position. The item's English text serves as the
 * React key; the value could not, as "Agreed for you" occurs three times. The same four terms are
 * worded separately in TERMS and in the caption below, so a new or renamed term has to be changed
 * in each place.
 */
const ROWS: readonly (readonly [item: Bilingual, value: Bilingual])[] = [
  [
    { en: "Handling fee", bn: "হ্যান্ডলিং ফি" },
    { en: "Agreed for you", bn: "আপনার জন্য ঠিক করা" },
  ],
  [
    { en: "Delivery to Bangladesh", bn: "বাংলাদেশে ডেলিভারি" },
    { en: "Agreed for you", bn: "আপনার জন্য ঠিক করা" },
  ],
  [
    { en: "Yen → Taka rate", bn: "ইয়েন → টাকার রেট" },
    { en: "Agreed for you", bn: "আপনার জন্য ঠিক করা" },
  ],
  [
    { en: "Minimum order volume", bn: "সর্বনিম্ন অর্ডার" },
    { en: "Set for your account", bn: "আপনার ব্যবসার জন্য" },
  ],
];

/** A sample of a price sheet. It shows no amounts, because each business has its own. */
export function PriceSheetSample() {
  // The caption is visually hidden and sums the sheet up for screen readers. The icons are hidden
  // from them, as the text beside each already says what is meant.
  const { t, say } = useLang();
  return (
    <figure className="overflow-hidden rounded-card border border-line bg-white">
      <div className="flex items-center gap-3 border-line border-b px-5 py-4">
        <span className="flex size-11 shrink-0 items-center justify-center rounded-card bg-b2b-tint text-b2b">
          <FileSignature size={22} aria-hidden="true" />
        </span>
        <div className="min-w-0 grow">
          <p className="font-bold font-display">{t("B2B price sheet", "B2B প্রাইস শিট")}</p>
          <p className="text-muted text-sm">
            {t("Your business · Zemora B2B", "আপনার ব্যবসা · Zemora B2B")}
          </p>
        </div>
        <span className="shrink-0 rounded-full bg-b2b-tint px-2.5 py-1 font-bold text-b2b-dark text-xs">
          {t("Sample layout", "নমুনা")}
        </span>
      </div>
      <dl className="divide-y divide-line px-5">
        {ROWS.map(([item, value]) => (
          <div key={item.en} className="flex items-baseline justify-between gap-4 py-3.5 text-sm">
            <dt className="text-muted">{say(item)}</dt>
            <dd className="text-right font-bold">{say(value)}</dd>
          </div>
        ))}
      </dl>
      <p className="mx-5 mt-1 rounded-card bg-b2b-tint px-4 py-3 text-sm">
        <b>{t("Below your minimum?", "সর্বনিম্নের কম অর্ডার?")}</b>{" "}
        {t(
          "The order still goes — at the higher below-minimum rates also written in this sheet.",
          "অর্ডার তবুও যাবে। কম অর্ডারের রেট একটু বেশি, এই শিটেই লেখা থাকে।",
        )}
      </p>
      <p className="flex items-center gap-2 px-5 py-4 font-semibold text-sm">
        <ShieldCheck size={18} aria-hidden="true" className="shrink-0 text-b2b" />
        {t("Agreed in writing before your first order", "প্রথম অর্ডারের আগেই লিখিত")}
      </p>
      <figcaption className="sr-only">
        {t(
          "Sample layout of a Zemora B2B price sheet: handling fee, delivery cost, yen-to-taka rate and minimum order are agreed for each business.",
          "Zemora B2B প্রাইস শিটের নমুনা: হ্যান্ডলিং ফি, ডেলিভারি খরচ, ইয়েন থেকে টাকার রেট ও সর্বনিম্ন অর্ডার প্রতিটি ব্যবসার সাথে আলাদা করে ঠিক হয়।",
        )}
      </figcaption>
    </figure>
  );
}
