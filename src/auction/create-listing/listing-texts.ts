/*
 * Holds the fixed sentences of the listing form in English and Bengali. They contain no logic:
 * amounts and times are written out by hand, so a changed rule needs a change in both languages.
 */
import type { Bilingual } from "../../lib/sentence";

/**
 * The promise that a draft can wait holds because toNewLot accepts unfinished values.
 */
export const LISTING_SUBMIT_NOTE: Bilingual = {
  en: "Save a draft to finish later, or submit your listing for review. Zemora checks every listing before it goes live, and bidding starts the moment it is approved.",
  bn: "ড্রাফট সেভ করে পরে শেষ করতে পারেন, অথবা এখনই লট জমা দিন। প্রতিটি লট আগে Zemora দেখে নেয়। অনুমোদন হলেই বিড শুরু হয়।",
};

/**
 * The steps depend on the current price: from ৳999 the next bid is at least ৳1,009, from ৳1,000 it
 * is ৳1,050.
 */
export const STARTING_BID_HINT: Bilingual = {
  en: "Bidding opens at this price. Each new bid must beat the current price by one step: ৳10 below ৳1,000, ৳50 up to ৳4,999, ৳100 up to ৳9,999, ৳500 up to ৳49,999 and ৳1,000 from ৳50,000.",
  bn: "এই দাম থেকে বিড শুরু হবে। প্রতিটি নতুন বিডে দাম অন্তত এক ধাপ বাড়ে: ৳1,000-এর নিচে ৳10, ৳4,999 পর্যন্ত ৳50, ৳9,999 পর্যন্ত ৳100, ৳49,999 পর্যন্ত ৳500, আর ৳50,000 থেকে ৳1,000।",
};

/**
 * The review row for this price also says that it wins instantly, so the two belong together.
 */
export const BUY_NOW_HINT: Bilingual = {
  en: "Optional. A bidder who enters this price (or more) wins the lot immediately at this price and the auction ends. Leave blank for no buy-it-now.",
  bn: "না দিলেও চলে। কেউ এই দাম বা তার বেশি বিড করলে এই দামেই লট জিতে যাবেন, নিলামও শেষ হবে।",
};

/**
 * "Below" excludes the reserve itself: a final bid equal to it sells the lot.
 */
export const RESERVE_HINT: Bilingual = {
  en: "Optional and hidden from bidders. If bidding ends below this price, the lot does not sell. Bidders only see whether the reserve has been met. Leave blank to sell to the highest bid.",
  bn: "না দিলেও চলে। বিডাররা এই দাম দেখেন না, শুধু দেখেন দাম এতদূর উঠেছে কি না। নিলাম এর নিচে শেষ হলে লট বিক্রি হবে না। খালি রাখলে সবচেয়ে বেশি বিডেই বিক্রি হবে।",
};

/**
 * The five minutes also appear in the hint below and in the review row.
 */
export const AUTO_EXTEND_LABEL: Bilingual = {
  en: "Auto-extend when someone bids in the last 5 minutes",
  bn: "শেষ ৫ মিনিটে বিড হলে সময় বাড়বে",
};

export const AUTO_EXTEND_HINT: Bilingual = {
  en: "If a bid arrives in the final 5 minutes, the end time moves back 5 minutes, so nobody can win by bidding at the last second. Recommended.",
  bn: "শেষ ৫ মিনিটে কেউ বিড করলে নিলাম আরও ৫ মিনিট চলবে, তাই শেষ সেকেন্ডে বিড করে কেউ জিতে যাবেন না। এটি চালু রাখাই ভালো।",
};

export const AUTO_RELIST_HINT: Bilingual = {
  en: "If the lot ends with no bids, Zemora puts it up again automatically with the same length, end hour and prices. No new review is needed.",
  bn: "কোনো বিড না এলে একই দাম ও সময়ে লটটি নিজে থেকেই আবার নিলামে উঠবে। নতুন করে অনুমোদন লাগবে না।",
};

export const DELIVERY_NOTES_HINT: Bilingual = {
  en: "Describe only the delivery or handover options you can offer for this item.",
  bn: "এই পণ্য আপনি যেভাবে পাঠাতে বা হাতে দিতে পারবেন, শুধু সেটুকু লিখুন।",
};

export const ZEM_LOGISTICS_TEXT: Bilingual = {
  en: "Every Zem Auction win is delivered by Zem Logistics, Zemora's own Japan to Bangladesh delivery service. Typical delivery time is 25–30 days after Zemora confirms payment.",
  bn: "Zem Auction-এ জেতা পণ্য জাপান থেকে বাংলাদেশে পৌঁছে দেয় Zemora-র নিজের ডেলিভারি সার্ভিস Zem Logistics। পেমেন্ট কনফার্ম হওয়ার পর সাধারণত ২৫–৩০ দিন লাগে।",
};

/**
 * Stands for a required or free-text value that is blank. Optional prices say "None" instead, as
 * leaving them out is a choice.
 */
export const NOT_ENTERED: Bilingual = { en: "Not entered", bn: "লেখা হয়নি" };
