/*
 * Explains what happens to the rates when an order reaches the agreed minimum and when it does
 * not. The text stands on one side and two cards on the other, each filled from its own list
 * through Points. No amounts appear, because the minimum and the rates are agreed with each
 * business. An order exactly at the minimum belongs to the first card.
 */
import { Check, TrendingUp } from "lucide-react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { CARD, COLUMN } from "./look";
import { Eyebrow } from "./SectionHeading";

const AT_MINIMUM: readonly Bilingual[] = [
  { en: "Agreed handling fee", bn: "ঠিক করা হ্যান্ডলিং ফি" },
  { en: "Agreed delivery cost", bn: "ঠিক করা ডেলিভারি খরচ" },
  { en: "Agreed yen-to-taka rate", bn: "ঠিক করা ইয়েনের রেট" },
];
/**
 * Only the handling fee and the delivery cost have a below-minimum version here, in line with the
 * FAQ answer about small orders. The third entry is a promise about the sheet and not a rate, so
 * the two lists do not pair up row by row.
 */
const BELOW_MINIMUM: readonly Bilingual[] = [
  { en: "Below-minimum handling fee", bn: "কম অর্ডারের হ্যান্ডলিং ফি" },
  { en: "Below-minimum delivery cost", bn: "কম অর্ডারের ডেলিভারি খরচ" },
  { en: "Written in your sheet in advance", bn: "প্রাইস শিটে আগেই লেখা থাকে" },
];

/**
 * Holds shape and type size but no colours. Each badge adds its own, so that the agreed rates
 * stand out and the higher ones stay muted.
 */
const BADGE = "inline-flex items-center gap-1.5 rounded-full border px-3 py-1 font-bold text-xs";

/**
 * Keys come from the English text, so it must be unique within a list; the two cards may repeat
 * each other.
 */
function Points({ points }: { points: readonly Bilingual[] }) {
  const { say } = useLang();
  return (
    <ul className="mt-4 grid gap-2.5 text-sm">
      {points.map((point) => (
        <li key={point.en} className="flex items-center gap-2.5">
          <span aria-hidden="true" className="size-1.5 shrink-0 rounded-full bg-b2b" />
          {say(point)}
        </li>
      ))}
    </ul>
  );
}

/** Explains the terms by size of the order. */
export function MinimumOrder() {
  // The id on the heading names the section through aria-labelledby, so both strings must change
  // together. They follow the b2b- prefix that Section uses, so no Section on this page may be
  // named "minimum".
  const { t } = useLang();
  return (
    <section aria-labelledby="b2b-minimum" className="border-line border-y bg-alt">
      <div
        className={`grid items-center gap-x-14 gap-y-8 py-10 md:py-14 lg:grid-cols-[minmax(0,1fr)_minmax(0,1.1fr)] ${COLUMN}`}
      >
        <div>
          <Eyebrow>{t("Minimum order volume", "সর্বনিম্ন অর্ডার")}</Eyebrow>
          <h2 id="b2b-minimum" className="mt-1 text-lg md:text-xl">
            {t("Reach your minimum, keep your best rates.", "সর্বনিম্ন অর্ডার হলেই সেরা রেট।")}
          </h2>
          <p className="mt-2 text-pretty text-muted">
            {t(
              "Your agreed rates are built on a minimum order volume. Orders that reach it get those rates. Orders below it can still go ahead — at the higher rates that are also in your price sheet. Both are agreed up front, so there is never a surprise on the invoice.",
              "একটি সর্বনিম্ন অর্ডার ধরে আপনার রেট ঠিক হয়। ততটা অর্ডার করলে সেই রেট পাবেন। কম হলেও অর্ডার করা যাবে, তবে রেট একটু বেশি, সেটিও প্রাইস শিটে লেখা থাকে। দুটোই আগে ঠিক করা, তাই ইনভয়েস দেখে অবাক হতে হয় না।",
            )}
          </p>
        </div>
        <div className="grid gap-4 sm:grid-cols-2">
          <div className={`p-4 md:p-5 ${CARD}`}>
            <p className={`border-b2b-line bg-b2b-tint text-b2b-dark ${BADGE}`}>
              <Check size={14} strokeWidth={3} aria-hidden="true" />
              {t("At or above minimum", "সর্বনিম্ন বা তার বেশি")}
            </p>
            <h3 className="mt-4 text-lg">{t("Your agreed rates", "আপনার ঠিক করা রেট")}</h3>
            <Points points={AT_MINIMUM} />
          </div>
          <div className={`p-4 md:p-5 ${CARD}`}>
            <p className={`border-line text-muted ${BADGE}`}>
              <TrendingUp size={14} aria-hidden="true" />
              {t("Below minimum", "সর্বনিম্নের কম")}
            </p>
            <h3 className="mt-4 text-lg">{t("Higher fees apply", "ফি একটু বেশি")}</h3>
            <Points points={BELOW_MINIMUM} />
          </div>
        </div>
      </div>
    </section>
  );
}
