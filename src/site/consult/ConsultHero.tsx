/*
 * Renders the opening section of the business page: a headline, two ways to make contact and a
 * sample price sheet beside them. useLang supplies both readers of text, t for a pair written in
 * place and say for a Bilingual object such as the entries of POINTS. The section keeps no state
 * of its own, so what it shows depends on the current language alone. On large screens the text
 * column is slightly wider than the sheet; below that the two stack, text first.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { RequestTerms, WhatsAppDesk } from "./B2BActions";
import { COLUMN } from "./look";
import { PriceSheetSample } from "./PriceSheetSample";

/**
 * The English text doubles as the React key of its list item, whichever language is shown, so no
 * two points may share the same English wording.
 */
const POINTS: readonly Bilingual[] = [
  { en: "Any Japanese store or supplier", bn: "জাপানের যেকোনো শপ বা সাপ্লায়ার" },
  { en: "Every order priced in Taka", bn: "সব অর্ডারের দাম টাকায়" },
  { en: "Terms in writing first", bn: "আগে লিখিত শর্ত" },
];

/**
 * The headline is one sentence cut into three t calls, so in both languages the pieces must read
 * correctly in this order. The explicit spaces between them matter, because JSX drops whitespace
 * around line breaks and the words would run together. The nowrap span keeps the dash on the same
 * line as the word before it.
 */
export function ConsultHero() {
  const { t, say } = useLang();
  return (
    <section className="border-b2b-line border-b bg-b2b-tint">
      <div
        className={`grid items-center gap-x-14 gap-y-8 py-10 md:py-16 lg:grid-cols-[minmax(0,1.15fr)_minmax(0,0.85fr)] ${COLUMN}`}
      >
        <div>
          <p className="inline-flex rounded-full bg-b2b px-3 py-1 font-semibold text-sm text-white">
            Zemora B2B
            <span aria-hidden="true" className="px-1.5 opacity-60">
              ·
            </span>{" "}
            {t("Japan → Bangladesh", "জাপান → বাংলাদেশ")}
          </p>
          <h1 className="mt-4 text-xl md:text-2xl">
            {t("Source from Japan for your", "ব্যবসার জন্য জাপানের পণ্য")}{" "}
            <span className="whitespace-nowrap">{t("business —", "আনুন —")}</span>{" "}
            <span className="text-b2b">
              {t("on terms agreed with you.", "আপনার সাথে ঠিক করা শর্তে।")}
            </span>
          </h1>
          <p className="mt-3 max-w-xl text-pretty text-muted">
            {t(
              "Stock, parts and equipment from Japanese stores and suppliers, delivered to Bangladesh. Your handling fee, delivery cost, yen-to-taka rate and minimum order are set for your business and written down before your first order.",
              "জাপানের শপ ও সাপ্লায়ারের পণ্য, পার্টস ও যন্ত্রপাতি পৌঁছে যাবে বাংলাদেশে। হ্যান্ডলিং ফি, ডেলিভারি খরচ, ইয়েনের রেট আর সর্বনিম্ন অর্ডার আপনার ব্যবসার জন্য ঠিক করে প্রথম অর্ডারের আগেই লিখে দেওয়া হয়।",
            )}
          </p>
          <div className="mt-6 flex flex-wrap gap-3">
            <RequestTerms />
            <WhatsAppDesk
              text={t(
                "Hello Zemora B2B, I would like to source from Japan for my business.",
                "হ্যালো Zemora B2B, আমার ব্যবসার জন্য জাপান থেকে পণ্য আনতে চাই।",
              )}
            >
              {t("WhatsApp the B2B desk", "WhatsApp-এ কথা বলুন")}
            </WhatsAppDesk>
          </div>
          <ul className="mt-7 flex flex-wrap gap-x-6 gap-y-2 font-medium text-sm">
            {POINTS.map((point) => (
              <li key={point.en} className="flex items-center gap-2">
                <Check size={18} strokeWidth={2.5} aria-hidden="true" className="text-b2b" />
                {say(point)}
              </li>
            ))}
          </ul>
        </div>
        <PriceSheetSample />
      </div>
    </section>
  );
}
