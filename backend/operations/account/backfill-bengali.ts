/*
 * Adds Bengali texts to notices and wallet entries that were stored in English only. Titles and
 * wallet notes are looked up as a whole or changed by a few replacements. Bodies are built from
 * several sentences, so each English template becomes a pattern, and a body is translated from its
 * start, one template after the other, with the values carried over. Whatever matches nothing
 * stays in English. backfillBengali reads all entries first and then writes the missing fields in
 * one batch, leaving existing Bengali as it is.
 */
import { NOTIFICATION } from "../../../src/account/notification";
import { NOTIFICATION_KINDS } from "../../../src/account/notification-kinds";
import { LEDGER_ENTRY } from "../../../src/account/wallet-ledger";
import { formatBstDateTime, formatDayMonth } from "../../../src/lib/dhaka-dates";
import { ownValue } from "../../../src/lib/records";
import { CANCEL_REASON_TEXTS } from "../../../src/order/cancel-reasons";
import { WITHDRAW_METHODS } from "../../../src/order/payment-methods";
import type { Store } from "../../store";

/** Titles that older releases stored in English only. */
const TITLES = [
  { en: "Order confirmed", bn: "অর্ডার কনফার্ম হয়েছে" },
  { en: "Bought in Japan", bn: "জাপানে কেনা হয়েছে" },
  { en: "Ready to leave Japan", bn: "জাপান থেকে পাঠানোর জন্য তৈরি" },
  { en: "On its way from Japan", bn: "জাপান থেকে পাঠানো হয়েছে" },
  { en: "Arrived in Bangladesh", bn: "বাংলাদেশে পৌঁছেছে" },
  { en: "Arrived at our office in Japan", bn: "জাপানে আমাদের অফিসে এসেছে" },
  { en: "We could not find your payment", bn: "আপনার পেমেন্ট খুঁজে পাইনি" },
  { en: "Part of your money is back", bn: "কিছু টাকা ফেরত দেওয়া হয়েছে" },
  { en: "Your Zem Proxy quote is ready", bn: "আপনার Zem Proxy কোটেশন এসেছে" },
  { en: "Deposit received", bn: "ডিপোজিট পেয়েছি" },
  { en: "Zemora is bidding for you", bn: "Zemora আপনার জন্য বিড করছে" },
  { en: "You've been outbid in Japan", bn: "জাপানে আপনার চেয়ে বেশি বিড এসেছে" },
  { en: "You won in Japan!", bn: "জাপানের নিলামে আপনি জিতেছেন!" },
  { en: "Not won this time", bn: "এবার জেতা হয়নি" },
  { en: "Your bid was cancelled", bn: "আপনার বিড বাতিল হয়েছে" },
  { en: "Your deposit is on its way back", bn: "আপনার ডিপোজিট ফেরত আসছে" },
  { en: "You are not leading any more", bn: "আপনি আর এগিয়ে নেই" },
  ...Object.values(NOTIFICATION_KINDS),
];

/**
 * Texts that older releases stored in English only. "{}" stands for a value. Of two texts with the
 * same beginning, the longer one comes first.
 */
const BODIES: [en: string, bn: string][] = [
  ...Object.values(CANCEL_REASON_TEXTS).map(({ en, bn }): [string, string] => [en, bn]),
  [
    "Order #{}. Pay for it now, so that the seller can ship it.",
    "অর্ডার #{}। এখন পেমেন্ট করুন, তাহলেই বিক্রেতা পাঠাতে পারবেন।",
  ],
  [
    "Order #{}. Pay for it now, so that we can buy it in Japan.",
    "অর্ডার #{}। এখন পেমেন্ট করুন, তাহলেই আমরা জাপানে কিনতে পারব।",
  ],
  ["Order #{}. Zemora calls you to confirm it.", "অর্ডার #{}। কনফার্ম করতে Zemora ফোন করবে।"],
  [
    "Order #{}. We check first whether it may be brought to Bangladesh. Please don't pay yet.",
    "অর্ডার #{}। পণ্যটি বাংলাদেশে আনা যাবে কি না, আগে দেখে নিচ্ছি। এখনই পেমেন্ট করবেন না।",
  ],
  ["Order #{}: The seller prepares it now.", "অর্ডার #{}: বিক্রেতা এখন প্যাক করছেন।"],
  ["Order #{}: Zemora is buying it in Japan now.", "অর্ডার #{}: Zemora এখন জাপানে কিনছে।"],
  ["Order #{}: Now tell us where to deliver it.", "অর্ডার #{}: এবার জানান, কোন ঠিকানায় পাঠাব।"],
  ["Order #{} was cancelled.", "অর্ডার #{} বাতিল হয়েছে।"],
  ["Write to us if you have a question.", "প্রশ্ন থাকলে আমাদের লিখুন।"],
  ["{} comes back to you by {}.", "{} ফেরত পাবেন {} তারিখের মধ্যে।"],
  ["Order #{}: {} has arrived that was not due any more.", "অর্ডার #{}: {} এসেছে, যা আর দিতে হতো না।"],
  [
    "Order #{}: no money has come with the transaction ID {}. Please compare it with your payment message, and type it again on the order's page.",
    "অর্ডার #{}: ট্রানজেকশন আইডি {} দিয়ে কোনো টাকা পাইনি। পেমেন্টের মেসেজের সাথে মিলিয়ে অর্ডারের পেজে আবার লিখুন।",
  ],
  [
    "Order #{}: the customs are {}. You can pay now. To be paid: {}.",
    "অর্ডার #{}: কাস্টমস চার্জ {}। এখন পেমেন্ট করতে পারেন। বাকি আছে {}।",
  ],
  [
    "Order #{}: there are no customs to pay. You can pay now. To be paid: {}.",
    "অর্ডার #{}: কাস্টমস চার্জ লাগবে না। এখন পেমেন্ট করতে পারেন। বাকি আছে {}।",
  ],
  ["Order #{}: the new total is {}. To be paid: {}.", "অর্ডার #{}: নতুন সর্বমোট {}। বাকি আছে {}।"],
  [
    "Order #{}: We weighed your parcel in Japan: {} kg, more than estimated. Please pay {} more on the order's page. It goes to Bangladesh as soon as this is paid.",
    "অর্ডার #{}: জাপানে আপনার পার্সেলের ওজন {} কেজি হয়েছে, হিসাবের চেয়ে বেশি। অর্ডারের পেজে আরও {} পেমেন্ট করুন। পেমেন্ট হলেই পার্সেল বাংলাদেশে আসবে।",
  ],
  [
    "Order #{}: We weighed your parcel in Japan: {} kg. There is nothing more to pay.",
    "অর্ডার #{}: জাপানে আপনার পার্সেলের ওজন {} কেজি হয়েছে। আর কিছু দিতে হবে না।",
  ],
  [
    "Order #{}: We weighed your parcel in Japan: {} kg, less than estimated. {} is in your Zem Wallet.",
    "অর্ডার #{}: জাপানে আপনার পার্সেলের ওজন {} কেজি হয়েছে, হিসাবের চেয়ে কম। {} আপনার Zem Wallet-এ আছে।",
  ],
  [
    "Order #{}: We weighed your parcel in Japan: {} kg, less than estimated. We send {} back to you by bKash.",
    "অর্ডার #{}: জাপানে আপনার পার্সেলের ওজন {} কেজি হয়েছে, হিসাবের চেয়ে কম। {} বিকাশে ফেরত পাঠাব।",
  ],
  [
    "Order #{}: We received the {} for the real weight. Thank you! Your parcel can go to Bangladesh now.",
    "অর্ডার #{}: বাড়তি ওজনের {} পেয়েছি, ধন্যবাদ! পার্সেল এখন বাংলাদেশে আসতে পারবে।",
  ],
  [
    "Order #{}: You don't have to pay the {} for the real weight. Your parcel can go to Bangladesh now.",
    "অর্ডার #{}: বাড়তি ওজনের {} দিতে হবে না। পার্সেল এখন বাংলাদেশে আসতে পারবে।",
  ],
  [
    "Order #{}: we found {}, and {} is still missing. Please send the rest and report it on the order's page.",
    "অর্ডার #{}: {} পেয়েছি, আরও {} বাকি আছে। বাকি টাকা পাঠিয়ে অর্ডারের পেজে জানান।",
  ],
  [
    "{} has arrived. We weigh it and pack it for Bangladesh next.",
    "{}: এসে গেছে। এবার ওজন করে বাংলাদেশের জন্য প্যাক করব।",
  ],
  ["{} is being prepared.", "{}: প্যাক করা হচ্ছে।"],
  ["{} is packed and waits for the courier.", "{}: প্যাক হয়েছে, কুরিয়ারের অপেক্ষায় আছে।"],
  ["{} is packed for the trip to Bangladesh.", "{}: বাংলাদেশে পাঠানোর জন্য প্যাক হয়েছে।"],
  ["{} is on its way.", "{}: পাঠানো হয়েছে।"],
  [
    "{} is on its way to our office in Japan, which checks it and sends it to you.",
    "{}: জাপানে আমাদের অফিসে আসছে। সেখানে যাচাই করে আপনাকে পাঠাব।",
  ],
  ["{} has reached Bangladesh and is on the way to you.", "{}: বাংলাদেশে পৌঁছেছে, এখন আপনার কাছে আসছে।"],
  ["{} is on the way to you.", "{}: আপনার কাছে আসছে।"],
  ["{} was delivered. We hope you love it!", "{}: ডেলিভারি হয়েছে। আশা করি আপনার ভালো লাগবে!"],
  [
    "{} was bought and comes to our office in Japan first.",
    "{}: কেনা হয়েছে, আগে জাপানে আমাদের অফিসে আসবে।",
  ],
  ["{} has left Japan for Bangladesh.", "{}: জাপান থেকে বাংলাদেশে রওনা হয়েছে।"],
  ["Still to pay before delivery: {}.", "ডেলিভারির আগে বাকি আছে {}।"],
  ["{}: We have sent {} back to you (TrxID {}).", "{}: {} ফেরত পাঠিয়েছি (TrxID {})।"],
  ["{}: We have sent {} back to you.", "{}: {} ফেরত পাঠিয়েছি।"],
  ["{}: {} is in your Zem Wallet.", "{}: {} আপনার Zem Wallet-এ আছে।"],
  ["Zemora checks your photos of {} and decides soon.", "Zemora আপনার ছবি দেখে শিগগির জানাবে: {}"],
  ["Zemora will contact you to collect {}.", "পণ্যটি নিতে Zemora যোগাযোগ করবে: {}"],
  [
    "Zemora sent a quote for {}. Review it to accept, ask a question, or decline.",
    "{}: Zemora কোটেশন পাঠিয়েছে। দেখে কনফার্ম করুন, প্রশ্ন করুন বা বাদ দিন।",
  ],
  [
    "{} is now at {}. Bid again with a higher maximum to take the lead.",
    "{}: এখন {}। এগিয়ে যেতে আরও বেশি ম্যাক্স বিড দিন।",
  ],
  [
    "{} is yours for {}. Enter your delivery details and pay within 3 days.",
    "{}: {}-তে আপনি জিতেছেন। ডেলিভারি ঠিকানা দিয়ে ৩ দিনের মধ্যে পেমেন্ট করুন।",
  ],
  ["{} went to another bidder for {}.", "{}: {}-তে অন্য একজন জিতেছেন।"],
  [
    "{} ended below the seller's reserve price, so it was not sold.",
    "{}: বিক্রেতার রিজার্ভ দামের নিচে শেষ হয়েছে, তাই বিক্রি হয়নি।",
  ],
  ["Please pay {} for {} by {}.", "{} পেমেন্ট করুন: {}। শেষ সময় {}।"],
  [
    "The time to pay for {} is over. Pay now, or Zemora may offer it to the next bidder.",
    "{}: পেমেন্টের সময় শেষ। এখনই পেমেন্ট করুন, নইলে Zemora পরের বিডারকে দিতে পারে।",
  ],
  ["Zemora will bid up to {} for {}.", "Zemora আপনার জন্য {} পর্যন্ত বিড করবে: {}"],
  ["We have placed your bid on {}, up to {}.", "{}: আপনার বিড করেছি, সর্বোচ্চ {}।"],
  [
    "Somebody bid more than your {} for {}. Raise your max to stay in.",
    "আপনার {}-এর চেয়ে বেশি বিড এসেছে: {}। টিকে থাকতে ম্যাক্স বিড বাড়ান।",
  ],
  [
    "{} is yours for {}. With your deposit taken off, {} is left to pay.",
    "{}: {}-তে আপনি জিতেছেন। ডিপোজিট বাদে বাকি আছে {}।",
  ],
  ["{} went to somebody else.", "{}: এবার অন্য একজন জিতেছেন।"],
  ["Zemora does not bid for {} any more.", "Zemora আর বিড করছে না: {}"],
  ["Zemora did not bid for {}.", "Zemora বিড করতে পারেনি: {}"],
  [
    "Your {} deposit comes back within 24 hours, or at once into your Zem Wallet.",
    "আপনার {} ডিপোজিট ২৪ ঘণ্টার মধ্যে ফেরত পাবেন, চাইলে এখনই Zem Wallet-এ নিতে পারেন।",
  ],
  ["Your {} deposit is in your Zem Wallet.", "আপনার {} ডিপোজিট Zem Wallet-এ আছে।"],
  ["We have sent your {} deposit for {} back to you.", "আপনার {} ডিপোজিট ফেরত পাঠিয়েছি: {}"],
  [
    "Another Zemora customer has a higher max for {}. Raise yours to lead again.",
    "Zemora-র আরেকজন কাস্টমারের ম্যাক্স বিড বেশি: {}। এগিয়ে যেতে আপনারটি বাড়ান।",
  ],
  [
    "{} Zem Money: the first order of a friend you invited was delivered.",
    "{} Zem Money: আপনার বন্ধুর প্রথম অর্ডার ডেলিভারি হয়েছে।",
  ],
  ["{} Zem Lite from {}.", "{} Zem Lite পাঠিয়েছেন {}।"],
  ["{} was sent to your {}. TrxID {}", "{} আপনার {} অ্যাকাউন্টে পাঠানো হয়েছে। TrxID {}"],
  ["{} is back in your Zem Money: {}", "{} আপনার Zem Money-তে ফেরত এসেছে: {}"],
  ["{} is back in your balance: {}", "{} আপনার Zem Affiliate ব্যালান্সে ফেরত এসেছে: {}"],
  ["Welcome, {}! Your code is {}.", "স্বাগতম, {}! আপনার কোড {}।"],
  [
    "Share any page of Zemora with your link, and earn on what people order.",
    "Zemora-র যেকোনো পেজ আপনার লিংক দিয়ে শেয়ার করুন, কেউ অর্ডার করলে আয় পাবেন।",
  ],
  ["{} You can change your details and apply again.", "{} তথ্য বদলে আবার রিকোয়েস্ট পাঠাতে পারেন।"],
  [
    "You can make a key on your dashboard now, and show Zemora’s products on your own website or app.",
    "এখন ড্যাশবোর্ডে API key তৈরি করে নিজের ওয়েবসাইট বা অ্যাপে Zemora-র পণ্য দেখাতে পারেন।",
  ],
];

/**
 * The keys must equal the whole note, including the curly apostrophe: a note with a straight one
 * would not be found and would stay in English.
 */
const WALLET_NOTES: Record<string, string> = {
  "Your friend’s first order was delivered": "আপনার বন্ধুর প্রথম অর্ডার ডেলিভারি হয়েছে",
  "Not sent": "পাঠানো যায়নি",
  Cancelled: "বাতিল",
};

/** Matches a sentence at the start of a text, and the rest of the text. */
const asPattern = (en: string): RegExp => {
  // Splits at "{}" before escaping, as escaping would change the braces as well. The escaped parts
  // match literally, so the "." in "Order #{}." stands for a full stop only.
  const fixed = en.split("{}").map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, "\\$&"));
  // Each value takes as few characters as possible, but at least one. After the sentence, the text
  // must end or go on with a space and the rest. A value at the very end of a template therefore
  // stops at the first space: in "৳500 is back in your Zem Money: Not sent", the value is "Not"
  // and the rest is "sent". The "s" flag lets values and the rest contain line breaks.
  return new RegExp(`^${fixed.join("(.+?)")}(?: (?<rest>.+))?$`, "s");
};

/**
 * Keeps the order of BODIES, because the first match wins. If "{} comes back to you by {}." came
 * before "Order #{} was cancelled.", its first value would swallow the beginning of a cancellation
 * notice, and that part would stay in English.
 */
const PATTERNS = BODIES.map(([en, bn]) => [asPattern(en), bn] as const);

/** "12 Mar", or "Sun, 3 Jan 2027, 12:36 AM (Bangladesh time)" */
const DATE = /^(?:\w+, )?(\d+ [A-Z][a-z]{2}t?)(?: (\d{4}), (\d+:\d+ [AP]M) \(Bangladesh time\))?$/;

/** Translates dates and payout methods, and keeps all other values. */
function valueInBengali(value: string): string {
  // A value that isn't a date leaves day undefined. A date without a year gets 2000, a leap year,
  // so that "29 Feb" exists too.
  const [, day, year = "2000", clock] = DATE.exec(value) ?? [];
  // Without a time, noon in Bangladesh is used. That is 6:00 in UTC, so the day is the same in
  // both.
  const at = Date.parse(`${day} ${year} ${clock ?? "12:00 PM"} GMT+0600`);
  // Both checks are needed: day tells that the value had the form of a date, and at is NaN if it
  // could not be read as one. "12 Mar" has no clock and becomes "১২ মার্চ".
  if (day && at) return clock ? formatBstDateTime(at, true) : formatDayMonth(at, true);
  // A payout method is found by its English label, as "bKash" for "বিকাশ". Amounts, product names
  // and transaction IDs come back unchanged.
  return WITHDRAW_METHODS.find(({ label }) => label.en === value)?.label.bn ?? value;
}

/**
 * Translates the sentence at the start, then calls itself with the rest. "Order #AB12CD34 was
 * cancelled. Payment was not received in time. ৳962 comes back to you by 12 Mar." takes three
 * rounds. The rest gets shorter each time, so this ends.
 */
function bodyInBengali(text: string): string {
  for (const [pattern, bengali] of PATTERNS) {
    const found = pattern.exec(text);
    if (!found) continue;
    // The first item is the whole match and the last one is the rest, which is there even when
    // undefined. Between them are the values, in the order of the English text.
    const values = found.slice(1, -1).map(valueInBengali);
    // Fills the places from left to right, so a Bengali template must name its values in the same
    // order as the English one. The replacement is a function because a "$" in a plain replacement
    // string could have a special meaning.
    const translated = bengali.replaceAll("{}", () => values.shift() ?? "");
    const rest = found.groups?.rest;
    return rest ? `${translated} ${bodyInBengali(rest)}` : translated;
  }
  // From the first unknown sentence on, the text stays in English, so nothing of it is lost.
  return text;
}

/**
 * A fixed title must match exactly. Otherwise only a known beginning is replaced and the name
 * after it stays: "New message from Akiba" becomes "নতুন মেসেজ: Akiba".
 */
const titleInBengali = (title: string): string =>
  TITLES.find(({ en }) => en === title)?.bn ??
  title.replace(/^New message from /, "নতুন মেসেজ: ").replace(/^New in Japan:/, "জাপানে নতুন:");

/**
 * Tries the fixed notes first. Then it drops an English word before a code or an order number, so
 * "Order #AB12CD34" becomes "#AB12CD34". The lookahead keeps the "#" or "ZEM-" and leaves other
 * notes that begin with such a word alone.
 */
const noteInBengali = (note: string): string =>
  ownValue(WALLET_NOTES, note) ??
  note
    .replace(/^(?:To|From|Code|Order) (?=ZEM-|#)/, "")
    .replace(/^(\d+) orders? through your links$/, "আপনার লিংক থেকে $1টি অর্ডার");

/** Adds the Bengali texts to older notifications and wallet entries. */
export function backfillBengali(store: Store): void {
  const notices = store.find({ collection: "v4Notifications" });
  // Each wallet has its own ledger collection below its path, so this makes one query per wallet.
  const entries = store
    .find({ collection: "v4Wallets" })
    .flatMap(({ path }) => store.find({ collection: `${path}/ledger` }));
  store.write((batch) => {
    for (const { path, data } of notices) {
      const { type, title, titleBn, body, bodyBn } = NOTIFICATION(data);
      // One Bengali field is enough to skip a notice, even if the other is missing. This also lets
      // a second run pass over the notices that the first one filled.
      if (titleBn || bodyBn) continue;
      // A person wrote the body of a message, so it is copied as it is, even if it happens to fit
      // a template. Its title is still translated. A type without a known kind counts as not
      // written by a person.
      const isWritten = ownValue(NOTIFICATION_KINDS, type)?.group === "message";
      batch.update(path, {
        titleBn: titleInBengali(title),
        bodyBn: isWritten ? body : bodyInBengali(body),
      });
    }
    for (const { path, data } of entries) {
      const { note, noteBn } = LEDGER_ENTRY(data);
      // An entry without a note gets no noteBn. A note that matches nothing is stored unchanged as
      // noteBn, so the next run skips it.
      if (note && !noteBn) batch.update(path, { noteBn: noteInBengali(note) });
    }
  });
}
