/*
 * Renders two sections of the listing form: who may bid together with returns, and the declaration
 * before submitting. Both read their values from the shared form object and write back through
 * form.change with just the top-level field that changed. The limits are only chosen and explained
 * here; no member's rating is looked at.
 */
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { Checkbox } from "../../widgets/Checkbox";
import type { BidderLimits } from "../bidder-limits";
import { ListingSection } from "./ListingSection";
import type { ListingForm } from "./use-listing-form";

/**
 * The order is the order of the checkboxes. The key type rejects a misspelt limit, but a limit
 * added to BidderLimits gets no checkbox until it has an entry here. The thresholds are plain
 * words in both languages, so they must change together with the rule they describe. As worded for
 * badRatio, 1 bad rating of 5 is exactly 20% and still allowed, while 2 of 5 is 40% and blocked.
 */
const LIMITS: { key: keyof BidderLimits; title: Bilingual; text: Bilingual }[] = [
  {
    key: "negativeScore",
    title: {
      en: "Block bidders with a negative rating",
      bn: "নেগেটিভ রেটিং থাকলে বিড করতে দেব না",
    },
    text: {
      en: "Members whose overall rating (good − bad) is −1 or lower cannot bid.",
      bn: "যাঁদের মোট রেটিং (ভালো − খারাপ) −1 বা তার কম, তাঁরা বিড করতে পারবেন না।",
    },
  },
  {
    key: "badRatio",
    title: {
      en: "Block bidders with many bad ratings",
      bn: "খারাপ রেটিং বেশি হলে বিড করতে দেব না",
    },
    text: {
      en: "Members with 5+ ratings and more than 20% bad ones cannot bid.",
      bn: "যাঁদের অন্তত ৫টি রেটিং আছে আর ২০%-এর বেশি খারাপ, তাঁরা বিড করতে পারবেন না।",
    },
  },
  {
    key: "verifiedOnly",
    title: { en: "Verified bidders only", bn: "শুধু ভেরিফাই করা অ্যাকাউন্ট" },
    text: {
      en: "Only members with a confirmed email and a phone number can bid.",
      bn: "যাঁদের ইমেইল কনফার্ম করা ও ফোন নম্বর দেওয়া আছে, শুধু তাঁরা বিড করতে পারবেন।",
    },
  },
];

export function BiddersSection({ form }: { form: ListingForm }) {
  const { t, say } = useLang();
  // bidderLimits is a nested object, so its checkboxes copy it and replace one key; handing over
  // the ticked key alone would lose the other limits. returnsAccepted is a field of its own and
  // needs no copy.
  const { bidderLimits, returnsAccepted } = form.values;
  return (
    <ListingSection title={t("Who can bid and returns", "কারা বিড করবেন, আর রিটার্ন")}>
      <div className="grid gap-3 md:grid-cols-2 md:gap-x-6">
        {LIMITS.map(({ key, title, text }) => (
          <Checkbox
            key={key}
            checked={bidderLimits[key]}
            onChange={(isTicked) =>
              form.change({ bidderLimits: { ...bidderLimits, [key]: isTicked } })
            }
            hint={say(text)}
          >
            <b>{say(title)}</b>
          </Checkbox>
        ))}
        <Checkbox
          checked={returnsAccepted}
          onChange={(returnsAccepted) => form.change({ returnsAccepted })}
          hint={t(
            "Shown on the lot. The winner can return it if it is not as described.",
            "লটে লেখা থাকবে। বর্ণনার সাথে না মিললে বিজয়ী পণ্য ফেরত দিতে পারবেন।",
          )}
        >
          <b>{t("Returns accepted", "রিটার্ন নেব")}</b>
        </Checkbox>
      </div>
    </ListingSection>
  );
}

export function DeclarationSection({ form }: { form: ListingForm }) {
  const { t } = useLang();
  // One value drives both signs of the error: the border colour of the box and the message at the
  // checkbox. The data-field of the box carries the same name as the error's key, and its scroll
  // margin leaves room above it when it is scrolled into view.
  const error = form.errors.accuracyDeclared;
  return (
    <ListingSection title={t("Before you submit", "জমা দেওয়ার আগে")}>
      <div
        data-field="accuracyDeclared"
        className={`scroll-mt-24 rounded-card border px-4 pb-3 ${error ? "border-live" : "border-line"}`}
      >
        <Checkbox
          checked={form.values.accuracyDeclared}
          onChange={(accuracyDeclared) => form.change({ accuracyDeclared })}
          hint={t(
            "Counterfeits, weapons, drugs and other prohibited items are removed.",
            "নকল পণ্য, অস্ত্র, মাদক বা অন্য নিষিদ্ধ পণ্যের লট সরিয়ে দেওয়া হয়।",
          )}
          error={error}
        >
          {t(
            "The information above is accurate, and the item is legal to sell and ship from Japan to Bangladesh.",
            "উপরের সব তথ্য ঠিক আছে, আর পণ্যটি বিক্রি করা ও বাংলাদেশে পাঠানো বৈধ।",
          )}
        </Checkbox>
      </div>
    </ListingSection>
  );
}
