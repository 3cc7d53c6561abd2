/*
 * Writes the Bengali messages to customers and chooses between Bengali and English.
 * `buildUpdateIn` hands everything but "bn" to the English builder; for Bengali,
 * `buildBengaliUpdate` puts a greeting, the order line and a tracking link around the lines from
 * `BODIES`. The bodies share small helpers for amounts, payment requests and reported payments.
 * They leave out a line by returning a falsy value, which the builder filters out.
 */
import { CONTACT_INFO, FACEBOOK_REVIEWS_PAGE_URL } from "../base/contact-info";
import { accountPaths, proxyPaths, sitePaths } from "../base/paths";
import { formatTakaRounded as taka } from "../lib/money";
import { firstNameOf } from "../lib/names";
import type { Bilingual } from "../lib/sentence";
import { cutText } from "../lib/words";
import { MAIN_SITE_ORIGIN, SERVICE_HOSTS } from "../platform/settings";
import {
  buildCustomerUpdateMessage,
  type UpdateFacts,
  type UpdateTemplateKey,
} from "./customer-updates";
import { PAID_WORK } from "./paid-work";
import { payableNumber } from "./payment-details";
import { advanceMinimumBdt } from "./payments";

/**
 * A due amount of zero or less counts as fully paid. The closing "।" is left to the callers.
 */
const money = ({ totalBdt, paidBdt, dueBdt }: UpdateFacts): string =>
  dueBdt > 0
    ? `সর্বমোট ${taka(totalBdt)} · পেয়েছি ${taka(paidBdt)} · বাকি ${taka(dueBdt)}`
    : `সর্বমোট ${taka(totalBdt)} · পুরো পেমেন্ট পেয়েছি ✓`;

/**
 * Names one number for both bKash and Nagad, taken from `bkashNumber`, whereas the English text
 * goes through all of `PHONE_ACCOUNTS`.
 */
function howToPay({ bkashNumber }: UpdateFacts): string {
  const number = payableNumber(bkashNumber);
  // Without a payable number the customer is asked to reply, so the message never shows an empty
  // or placeholder number.
  return number
    ? `বিকাশ বা নগদে ${number} নম্বরে সেন্ড মানি করে TrxID জানান।`
    : "এখানে উত্তর দিন, কীভাবে পেমেন্ট করবেন জানাব।";
}

/** Instead of a request to pay. */
const lookingFor = (trxId: string): string =>
  `আপনার পেমেন্ট ${trxId} মিলিয়ে দেখছি, আবার টাকা পাঠাবেন না। পেমেন্টের মেসেজে অন্য TrxID থাকলে জানান।`;

function toBegin({ isLocal, totalBdt, dueBdt }: UpdateFacts): string {
  if (isLocal) return `${taka(dueBdt)} পেমেন্ট করুন। টাকা পেলেই বিক্রেতা প্যাক করবেন।`;
  // Capped at what is due, because an earlier payment can leave less than the minimum advance.
  const advance = taka(Math.min(advanceMinimumBdt(totalBdt), dueBdt));
  return `শুরু করতে অন্তত ৫০% (${advance}) দিন, টাকা পেলেই জাপানে কিনব। বাকিটা ডেলিভারির আগে।`;
}

function remaining(facts: UpdateFacts): string | false {
  if (facts.dueBdt <= 0) return false;
  // Has to come before the cash and payment requests, or a customer whose transfer is still being
  // looked for would be asked to pay again.
  if (facts.reportedTrxId) return lookingFor(facts.reportedTrxId);
  return facts.isCash
    ? `কুরিয়ারের জন্য ${taka(facts.dueBdt)} নগদ টাকা তৈরি রাখুন।`
    : `${money(facts)}। ডেলিভারির আগে বাকি ${taka(facts.dueBdt)} পেমেন্ট করুন।`;
}

/**
 * With `||`, a last payment of 0 falls back to everything paid so far, just like a missing one.
 */
const received = (facts: UpdateFacts): string =>
  `আপনার ${taka(facts.lastPaymentBdt || facts.paidBdt)} পেমেন্ট পেয়েছি, ধন্যবাদ! ${money(facts)}।`;

/**
 * Used in place of any amount: the Bengali texts give a held order no total, while the English
 * "order created" message shows it as "before customs".
 */
const HELD = "এখনই পেমেন্ট করবেন না: বাংলাদেশের কাস্টমস চার্জ জেনে সর্বমোট কত হবে জানাব।";

const weighed = ({ weighKg }: UpdateFacts): string =>
  `জাপানে আপনার পার্সেলের ওজন হয়েছে ${weighKg || "—"} কেজি।`;

/**
 * The `Record` type demands a body for every template key, so a new English template doesn't
 * compile until it has its Bengali text here.
 */
const BODIES: Record<UpdateTemplateKey, (facts: UpdateFacts) => (string | false | undefined)[]> = {
  order_created(facts) {
    // The first match ends the message: held, then reported, then the amounts. A held order
    // therefore never shows payment details, even if a payment was reported.
    if (facts.isHeld) return ["আপনার অর্ডার পেয়েছি।", HELD];
    if (facts.reportedTrxId) return ["আপনার অর্ডার পেয়েছি।", lookingFor(facts.reportedTrxId)];
    const isDue = facts.dueBdt > 0;
    // With nothing due, both payment lines become `false` and only the first line is sent.
    return [`আপনার অর্ডার তৈরি। ${money(facts)}।`, isDue && toBegin(facts), isDue && howToPay(facts)];
  },
  payment_reminder(facts) {
    if (facts.isHeld) return [HELD];
    if (facts.reportedTrxId) return [lookingFor(facts.reportedTrxId)];
    if (facts.dueBdt <= 0) return [`${money(facts)}। ধন্যবাদ!`];
    return [`মনে করিয়ে দিচ্ছি, ${taka(facts.dueBdt)} বাকি আছে। ${money(facts)}।`, howToPay(facts)];
  },
  advance_received: (facts) => [
    received(facts),
    `${PAID_WORK[facts.work ?? "purchase"].bn}। বাকি টাকা ডেলিভারির আগে, তখন জানাব।`,
  ],
  // A bid deposit is confirmed without `money`, which would call the order fully paid although the
  // rest is owed if the bid wins.
  paid_full: (facts) => [
    facts.work === "bid" ? `আপনার ${taka(facts.paidBdt)} ডিপোজিট পেয়েছি, ধন্যবাদ!` : received(facts),
    `${PAID_WORK[facts.work ?? "purchase"].bn}, প্রতিটি ধাপে জানাব।`,
    facts.work === "bid" && "বাকি টাকা শুধু জিতলে দেবেন।",
  ],
  processing: (facts) => [
    facts.isLocal
      ? "বিক্রেতা আপনার পণ্য প্যাক করছেন।"
      : "জাপানে আপনার পণ্য কেনা হয়েছে। যাচাই করে বাংলাদেশের জন্য প্যাক করছি।",
    facts.dueBdt > 0 && `${money(facts)}।`,
  ],
  arrived_japan: ({ photoUrl }) => [
    "আপনার পণ্য জাপানে আমাদের অফিসে এসেছে। যাচাই করে বাংলাদেশের জন্য প্যাক করছি।",
    photoUrl && `ছবি: ${photoUrl}`,
  ],
  weigh_extra: (facts) => [
    `${weighed(facts)} হিসাবের চেয়ে বেশি, তাই ডেলিভারি চার্জ আরও ${taka(facts.extraBdt ?? 0)}।`,
    facts.reportedExtraTrxId
      ? lookingFor(facts.reportedExtraTrxId)
      : `অর্ডারের পেজে ${taka(facts.extraBdt ?? 0)} পেমেন্ট করুন। টাকা পেলেই বাংলাদেশে পাঠাব।`,
  ],
  weigh_credit: (facts) => [
    `${weighed(facts)} হিসাবের চেয়ে কম, তাই ${taka(facts.creditBdt ?? 0)} আপনার Zem Wallet-এ ফেরত পাবেন।`,
  ],
  ready_to_ship: (facts) => [
    facts.isLocal
      ? "আপনার পণ্য প্যাক হয়েছে, কুরিয়ারের অপেক্ষায় আছে।"
      : "আপনার পণ্য প্যাক হয়েছে, জাপান থেকে পাঠানোর জন্য তৈরি।",
    remaining(facts),
  ],
  shipped(facts) {
    // The separator appears only when both parts are known. With neither, the result is an empty
    // string and the courier line is dropped.
    const courier = [facts.carrier, facts.trackingNumber].filter(Boolean).join(" · ");
    return [
      "আপনার পণ্য পাঠানো হয়েছে।",
      courier && `কুরিয়ার: ${courier}`,
      facts.trackingUrl && `কুরিয়ারের ট্র্যাকিং: ${facts.trackingUrl}`,
      remaining(facts),
    ];
  },
  in_transit: (facts) => [
    `আপনার পণ্য ${facts.isLocal ? "" : "বাংলাদেশে পৌঁছেছে, এখন "}আপনার কাছে আসছে।`,
    remaining(facts),
  ],
  delivered: () => ["আপনার অর্ডার ডেলিভারি হয়েছে। আশা করি ভালো লাগবে! কোনো সমস্যা থাকলে এখানেই জানান।"],
  thank_you: ({ page = accountPaths.orders }) => [
    `Zemora থেকে কেনার জন্য ধন্যবাদ! কেমন লাগছে? ২ মিনিটের একটি রিভিউ অন্যদের কাজে লাগবে: ${MAIN_SITE_ORIGIN}${page}`,
    `জাপান থেকে আর কিছু চাইলে যেকোনো জাপানি শপের লিংক দিন: ${MAIN_SITE_ORIGIN}${proxyPaths.request}`,
    `দেশেই স্টকে আছে: ${SERVICE_HOSTS.shop}`,
    FACEBOOK_REVIEWS_PAGE_URL && `ফেসবুকে রিভিউ দিন: ${FACEBOOK_REVIEWS_PAGE_URL}`,
  ],
  cancelled({ cancelNote, paidBdt, refundBy }) {
    // A note of nothing but spaces becomes empty here, so the message shows no empty brackets.
    const note = cutText(cancelNote?.trim() ?? "", 120);
    return [
      `আপনার অর্ডার বাতিল হয়েছে${note ? ` (${note})` : ""}।`,
      paidBdt > 0 &&
        (refundBy
          ? `আপনার ${taka(paidBdt)} ${refundBy} তারিখের মধ্যে ফেরত পাবেন।`
          : `আপনার ${taka(paidBdt)} ফেরতের ব্যাপারে যোগাযোগ করব।`),
    ];
  },
};

function buildBengaliUpdate(key: UpdateTemplateKey, facts: UpdateFacts): string {
  const pieces = facts.quantity > 1 ? ` × ${facts.quantity}` : "";
  // Both 0 and a missing count add nothing.
  const others = facts.otherItems ? ` ও আরও ${facts.otherItems}টি পণ্য` : "";
  // "there" stands for a missing name in English.
  const name = facts.name === "there" ? "" : firstNameOf(facts.name);
  // Only the body's lines are filtered, so the two empty strings around them stay as blank lines.
  // The filter in the greeting avoids a space before the comma when there is no name.
  return [
    `${["আসসালামু আলাইকুম", name].filter(Boolean).join(" ")},`,
    "",
    `Zemora অর্ডার #${facts.ref} — ${cutText(facts.title.trim(), 80)}${pieces}${others}`,
    ...BODIES[key](facts).filter(Boolean),
    "",
    `অর্ডার ট্র্যাক করুন: ${MAIN_SITE_ORIGIN}${sitePaths.trackOrder}?ref=${facts.ref}`,
    `Zemora — WhatsApp ${CONTACT_INFO.bdPhone}`,
  ].join("\n");
}

/** Writes a ready-made message about an order in the customer's language. */
export const buildUpdateIn = (
  language: keyof Bilingual,
  key: UpdateTemplateKey,
  facts: UpdateFacts,
): string =>
  language === "bn" ? buildBengaliUpdate(key, facts) : buildCustomerUpdateMessage(key, facts);
