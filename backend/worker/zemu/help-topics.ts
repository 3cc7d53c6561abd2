/*
 * Maps each help topic of the chat assistant to its answer in English and Bengali. An entry holds
 * fixed texts in `says`, or a function that works them out when a question is answered, and may
 * add a `page` path or the wording of a `help` question. Where fixed texts have no English, or an
 * entry has no `says` at all, a `help` question stands in the entry. Fixed texts are built once,
 * when the module loads, from the shared figures above the table; functions run for each answer
 * and can read the question's `store` and `text`. The keys have to match those of
 * `EXAMPLE_QUESTIONS`, since that is how a topic finds its entry here.
 */
import { CONTACT_INFO } from "../../../src/base/contact-info";
import {
  accountPaths,
  auctionPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../../../src/base/paths";
import { formatTaka } from "../../../src/lib/money";
import { toBengaliDigits } from "../../../src/lib/numbers";
import { readablePhone } from "../../../src/lib/phone";
import { SUPPORT_WHATSAPP_BD } from "../../../src/order/support-numbers";
import { MIN_WEIGHT_DIFFERENCE_BDT } from "../../../src/order/weigh-in";
import { FIGURES } from "../../../src/site/pages/figures";
import { howToPay } from "../../operations/order/how-to-pay";
import { siteOrigin } from "../../site-origin";
import { storedPricing } from "../../stored-pricing";
import { officeText } from "./office";
import { dueText, trackText } from "./orders";
import type { HelpTopic } from "./topic";

/**
 * Figures are put into the sentences as they stand, so each must arrive in the form that its
 * sentence needs. `delivery.insideDhaka`, `proxy.fee` and `wallet.points` have no currency or
 * percent sign beside them in the text and must bring their own, while `returns.askDays` or
 * `affiliate.clickDays` must come without a unit, because "days" or "দিন" follows. Both languages
 * of an entry draw on the same figure, so a change in `FIGURES` reaches them together. The texts
 * are template strings that are filled in on loading, which is why these names must be declared
 * before the table.
 */
const { affiliate, auction, contact, delivery, proxy, returns, selling, wallet, zemBid } = FIGURES;
/**
 * Short name for use inside the Bengali texts, where 24 becomes ২৪. In the entries `bn:` is the
 * key of the Bengali text and `bn(...)` is this function; the two don't clash, because an object's
 * key declares no variable. Wrap only the figure, never a whole sentence with an address in it, as
 * changed digits would break the link. `\d` doesn't match Bengali digits, even with the `u` flag:
 * `TIMES` in follow-up.ts recognises a Bengali duration by its unit, such as দিন or ঘণ্টা, so a
 * text that gives a time should keep that word.
 */
const bn = toBengaliDigits;
/**
 * The smallest extra delivery cost for which a customer is asked to pay more after weighing, as
 * text for "delivery/weight". It is made from the constant of the order code's weigh-in module,
 * not typed into the sentence, so that the chat names the same amount. If that constant were 200,
 * the answer would say that a difference of 200 or more is charged, matching "at least" in the
 * wording. It is formatted once here; the Bengali text then only exchanges the digits.
 */
const moreWeight = formatTaka(MIN_WEIGHT_DIFFERENCE_BDT);

/** The answers to the topics of `EXAMPLE_QUESTIONS`. */
export const HELP_TOPICS: Readonly<Record<string, HelpTopic>> = {
  "company/assistant": {
    says: {
      en: "I'm Zemu, Zemora's AI assistant, not a person. If you would rather have one, write “Talk to a person”.",
      bn: "আমি Zemu, Zemora-র AI সহকারী। টিমের কারও সাথে কথা বলতে চাইলে লিখুন “প্রতিনিধির সাথে কথা বলব”।",
    },
  },
  "account/language": {
    says: {
      en: "Tap “বাংলা” at the top of the page. Some pages are in English only: ask me here about anything on them.",
      bn: "পেজের একেবারে উপরে “বাংলা” চাপুন। কয়েকটি পেজ এখনো শুধু ইংরেজিতে আছে: কিছু না বুঝলে এখানে জিজ্ঞেস করুন।",
    },
  },
  "order/track": { says: trackText },
  "auction/deposit": {
    // A function, unlike most entries, because the deposit rules are read from the question's
    // `store` and not from `FIGURES`. They are looked up when somebody asks, whereas a fixed text
    // would keep the values it had when the module was loaded. `store` is the only part of the
    // question that matters here: the answer is the same however the question is worded, and no
    // amount is read from it. The 24 hours are not looked up but belong to the wording, written in
    // the digits of each language.
    says: ({ store }) => {
      // Both values are needed to state the rule, as the larger of the two results is what a
      // bidder pays. With 20 percent and a minimum of 500, for instance, a maximum bid of 10,000
      // needs 2,000, but one of 2,000 would come to 400 and so needs 500. Nothing is calculated
      // here, since the bid isn't known; the answer gives the rule only. `depositPct` has to be a
      // percentage such as 20, not a fraction such as 0.2, because the texts put "%" straight
      // after it.
      const { depositPct, minDepositBdt } = storedPricing(store).bid;
      // Formatted before the digits are changed: the English text takes this string as it is, and
      // the Bengali one passes the finished string through `bn`. Doing it the other way round
      // would hand `formatTaka` Bengali digits instead of the amount.
      const least = formatTaka(minDepositBdt);
      // The full address, with the origin in front, because it goes into the message text itself.
      // The `page` fields of other entries hold just the path, so an address built like this one
      // doesn't belong there. Origin and path are joined without a slash between them, as
      // `goodsAnswer` in goods.ts does for its product links, so the path has to bring its own.
      // `siteOrigin()` is called for each answer, not on loading.
      const page = `${siteOrigin()}${auctionPaths.japan}`;
      // The address stands last and on a line of its own, with no full stop after it that could be
      // taken for a part of the link. In the Bengali text `bn` is applied to the percentage and
      // the minimum one by one, and the address stays outside it. Because the link is already in
      // both texts, this entry has no `page`; adding one would name the same page a second time.
      // Keep the two languages alike in content when the terms change, as neither is derived from
      // the other.
      return {
        en: `${depositPct}% of your maximum bid, at least ${least}. If you don't win, you get it back within 24 hours:\n${page}`,
        bn: `আপনার ম্যাক্স বিডের ${bn(depositPct)}%, অন্তত ${bn(least)}। না জিতলে ২৪ ঘণ্টার মধ্যে ফেরত পাবেন:\n${page}`,
      };
    },
  },
  "payment/number": {
    // The payment details come from `howToPay` and aren't kept in this table; its result is the
    // answer in both languages. The second argument tells it whether the message speaks of a bank:
    // "Bank account number?" gives true, "bKash number?" gives false, and so does a message that
    // names no method. The pattern has no word boundaries, so Bengali endings are covered too, as
    // in "ব্যাংকের" or "bank-e". A question that `withQuestionBefore` in follow-up.ts has joined
    // with the previous message holds both in `text`, so a bank mentioned in either one counts.
    says: ({ store, text }) => howToPay(store, /bank|ব্যাংক/i.test(text)),
  },
  "company/contact": {
    // Needs nothing from the question, but is a function so that the two optional parts can be
    // prepared before the sentence is put together. The WhatsApp number and the Facebook page may
    // each be empty, and the answer has to read well in all four cases. With neither of them it is
    // simply "You can write to us right here." and still true, since the customer is already in
    // the chat.
    says: () => {
      // Has to be a string, and an empty one if there is no number. It is tested with `&&` inside
      // the template below, which inserts the tested value itself when that is falsy: an empty
      // string leaves no trace, but `undefined` would appear in the message as a word. The Bengali
      // answer shows the number in the same digits as the English one, as it isn't passed through
      // `bn`.
      const number = readablePhone(SUPPORT_WHATSAPP_BD);
      // The line break belongs to the optional part, so that without a page the message doesn't
      // end in an empty line. As with the number, `&&` hands on an empty string unchanged, and the
      // setting must therefore be empty, not `null` or `undefined`, when there is no page. The
      // address is used as it stands, without `siteOrigin()`, because it leads to another site and
      // must be complete in the contact settings.
      const page = CONTACT_INFO.facebook && `\n${CONTACT_INFO.facebook}`;
      // The comma and the words "or on WhatsApp" are inside the inner template and vanish together
      // with the number. The full stop, or "।" in Bengali, is outside it and closes the sentence
      // either way. It comes before `page`, so that the link follows on the next line with nothing
      // attached to its end. With both parts present the result is the sentence with the number, a
      // full stop, a line break and the address; with the page alone it is "You can write to us
      // right here." and the address below.
      return {
        en: `You can write to us right here${number && `, or on WhatsApp: ${number}`}.${page}`,
        bn: `এখানেই আমাদের মেসেজ দিতে পারেন${number && `, অথবা WhatsApp-এ: ${number}`}।${page}`,
      };
    },
  },
  "account/delete": {
    help: "How do I delete my account?",
    says: {
      bn: `চ্যাটে বা ইমেইলে লিখুন “delete my data”। আপনিই লিখেছেন কি না মিলিয়ে দেখে ${bn(contact.dataDeletionDays)} দিনের মধ্যে আপনার মেসেজ, প্রোফাইল আর ব্যক্তিগত তথ্য মুছে দেব। আইন অনুযায়ী যা রাখতে হয়, যেমন পেমেন্টের হিসাব, শুধু তা থাকবে।`,
    },
  },
  "account/need": {
    says: {
      en: "You can look around, work out a price and track an order without an account. To buy, bid or sell, sign in with Google or with your email address.",
      bn: "অ্যাকাউন্ট ছাড়াই ঘুরে দেখা, দাম হিসাব করা আর অর্ডার ট্র্যাক করা যায়। কেনা, বিড করা বা বিক্রির জন্য Google বা ইমেইল দিয়ে সাইন ইন করুন।",
    },
  },
  "account/password": {
    says: {
      en: "Type your email address on the sign-in page and tap “Forgot your password?”. We send you a link to choose a new one:",
      bn: "সাইন ইন পেজে আপনার ইমেইল লিখে “পাসওয়ার্ড ভুলে গেছেন?” চাপুন। নতুন পাসওয়ার্ড দেওয়ার লিংক পাঠাব:",
    },
    page: accountPaths.signIn,
  },
  "affiliate/what": {
    help: "What is Zem Affiliate?",
    says: {
      bn: `আপনার লিংক থেকে কেউ ${bn(affiliate.clickDays)} দিনের মধ্যে কিনলে পণ্যের দামের একটি অংশ আপনি পাবেন। কত শতাংশ, তা ক্যাটাগরি অনুযায়ী। ডেলিভারির ${bn(affiliate.holdDays)} দিন পরে টাকা তুলতে পারবেন, ${bn(affiliate.leastPayout)} থেকে।`,
    },
    page: accountPaths.affiliate,
  },
  "auction/how": {
    help: "How does bidding on Yahoo! Auctions work?",
    says: {
      bn: "Zem Bid পেজে নিলামের লিংক দিন, সর্বোচ্চ কত দিতে চান লিখুন আর ফেরতযোগ্য ডিপোজিট দিন। জাপানে আমাদের টিম আপনার হয়ে বিড করবে। না জিতলে ডিপোজিট ফেরত।",
    },
    page: auctionPaths.japan,
  },
  "auction/lost": {
    says: {
      en: `If you don't win, you pay nothing and get your deposit back within ${zemBid.depositBackHours} hours. Or keep it as wallet credit: that is there at once, for your next bid.`,
      bn: `না জিতলে ${bn(zemBid.depositBackHours)} ঘণ্টার মধ্যে ডিপোজিট ফেরত পাবেন। চাইলে Wallet-এ ক্রেডিট হিসেবে রাখতে পারেন, পরের বিডে সাথে সাথে কাজে লাগবে।`,
    },
  },
  "auction/won": {
    help: "What do I do when I have won?",
    says: {
      bn: `আপনার বিডের তালিকা থেকে লটটি খুলুন, ডেলিভারি ঠিকানা দিন আর ${bn(auction.payDays)} দিনের মধ্যে পেমেন্ট করুন। পার্সেল Zem Logistics পৌঁছে দেবে।`,
    },
    page: accountPaths.bids,
  },
  "company/app": {
    says: { en: "You get our apps here:", bn: "আমাদের অ্যাপ এখানে পাবেন:" },
    page: sitePaths.download,
  },
  "company/licence": {
    says: {
      en: "Everything about the company behind Zemora is here:",
      bn: "Zemora কোন প্রতিষ্ঠানের, সব তথ্য এখানে:",
    },
    page: sitePaths.company,
  },
  "company/office": { says: officeText },
  "company/real-message": {
    help: "How do I know that a message really comes from Zemora?",
    page: sitePaths.contact,
  },
  "company/who": {
    help: "How does Zem Proxy buying work?",
    page: sitePaths.howItWorks,
  },
  "coupon/use": {
    help: "How do I use a coupon?",
    says: {
      bn: "চেকআউটে কুপনের কোড লিখুন, অথবা সেখানে দেখানো কুপন বেছে নিন। এক অর্ডারে Zemora-র একটি কুপন, আর প্রত্যেক বিক্রেতার একটি করে কুপন চলে।",
    },
  },
  "customs/duty": {
    help: "Do I pay import duty on top of my price?",
    says: {
      bn: "জাপান থেকে আনা পণ্যের কাস্টমসের কাগজপত্র আমরাই করি। দামের বাইরে কোনো শুল্ক লাগলে ডেলিভারির আগেই জানাই।",
    },
  },
  "customs/held": {
    help: "Who is responsible if customs holds my parcel?",
  },
  "customs/refund": {
    says: {
      en: "Sorry, we can't refund what customs holds or takes away: that decision is theirs alone. That's why we check every item against the rules before you pay, and send customs the papers it asks for.",
      bn: "দুঃখিত, কাস্টমস কিছু আটকালে বা নিয়ে নিলে টাকা ফেরত দিতে পারি না, ওই সিদ্ধান্ত শুধু তাদের। তাই আপনি টাকা দেওয়ার আগেই প্রতিটি পণ্য নিয়মের সাথে মিলিয়ে দেখি।",
    },
  },
  "delivery/cost": {
    says: {
      en: `We deliver everywhere in Bangladesh. For what comes from Japan, that is in your price. Zem Shop orders usually cost ${delivery.insideDhaka} inside Dhaka and ${delivery.outsideDhaka} outside; the checkout shows it.`,
      bn: `সারা বাংলাদেশে ডেলিভারি দিই। জাপান থেকে আনা পণ্যে আলাদা কিছু লাগে না, দামের মধ্যেই আছে। Zem Shop-এর অর্ডারে সাধারণত ঢাকার ভিতরে ${bn(delivery.insideDhaka)}, ঢাকার বাইরে ${bn(delivery.outsideDhaka)}; চেকআউটে দেখানো হয়।`,
    },
  },
  "delivery/from-abroad": {
    says: {
      en: "People who live abroad can order, too, for example gifts for their family: give an address in Bangladesh.",
      bn: "বিদেশ থেকেও অর্ডার করা যায়, যেমন পরিবারের জন্য উপহার। শুধু বাংলাদেশের একটি ঠিকানা দিতে হবে।",
    },
  },
  "delivery/lost": {
    says: {
      en: `If a parcel gets lost or damaged on the way, you get a full refund. Report it from your order's page within ${returns.askDays} days of delivery, with photos of the item and its packaging.`,
      bn: `পার্সেল পথে হারালে বা নষ্ট হলে পুরো টাকা ফেরত পাবেন। ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে পণ্য ও প্যাকেটের ছবিসহ অর্ডারের পেজ থেকে জানান।`,
    },
  },
  "delivery/not-home": {
    help: "What if I am not at home when the courier comes?",
  },
  "delivery/other-countries": {
    says: {
      en: "We bring things only from Japan, and deliver only in Bangladesh. If a Japanese shop has it, send us the link:",
      bn: "আমরা শুধু জাপান থেকে আনি আর শুধু বাংলাদেশে ডেলিভারি দিই। জাপানের কোনো শপে থাকলে লিংক দিন:",
    },
    page: proxyPaths.request,
  },
  "delivery/pickup": {
    help: "How can I receive my order in Bangladesh?",
  },
  "delivery/reschedule": {
    says: {
      en: "You can choose another day as long as the parcel is not out for delivery yet. Write your order number and the day that suits you here or on WhatsApp.",
      bn: "পার্সেল ডেলিভারিতে বের হওয়ার আগে পর্যন্ত দিন বদলানো যায়। অর্ডার নম্বর আর কোন দিন সুবিধা, এখানে বা WhatsApp-এ লিখুন।",
    },
  },
  "delivery/stock-time": {
    help: "When will my Zem Shop order arrive?",
  },
  "delivery/time": {
    says: {
      en: `Usually ${delivery.japanDays} days from Japan, once your payment is confirmed. Zem Shop goods are in Bangladesh already and take ${delivery.shopDays} days.`,
      bn: `Zem Proxy অর্ডার পেমেন্ট কনফার্ম হওয়ার পর সাধারণত ${bn(delivery.japanDays)} দিনে পৌঁছায়। Zem Shop-এর পণ্য দেশেই থাকে, তাই সাধারণত ${bn(delivery.shopDays)} দিন।`,
    },
  },
  "delivery/travel": {
    help: "How does an item travel from Japan to Bangladesh?",
  },
  "delivery/weight": {
    says: {
      en: `The flight from Japan is priced by the kind of item and its weight, and our price includes it. We weigh every parcel in Japan: if its delivery then costs at least ${moreWeight} more, you pay the difference before it flies. The charges for each kind are on this page:`,
      bn: `জাপান থেকে আনার চার্জ পণ্যের ধরন আর ওজন অনুযায়ী, দামের মধ্যেই থাকে। জাপানে ওজন করার পর ডেলিভারি চার্জ অন্তত ${bn(moreWeight)} বেশি হলে পাঠানোর আগে বাকিটা দেবেন। কোন ধরনের পণ্যে কত, এখানে দেখুন:`,
    },
    page: sitePaths.pricing,
  },
  "delivery/who": {
    says: {
      en: `A courier brings it to your door anywhere in the country, and calls before he comes. Once the parcel is here, that usually takes ${delivery.insideDhakaDays} days inside Dhaka, and ${delivery.outsideDhakaDays} days elsewhere.`,
      bn: `সারা দেশে কুরিয়ার আপনার দরজায় পৌঁছে দেয়, আসার আগে ফোন করে। পার্সেল দেশে আসার পর ঢাকার ভিতরে সাধারণত ${bn(delivery.insideDhakaDays)} দিন লাগে, ঢাকার বাইরে ${bn(delivery.outsideDhakaDays)} দিন।`,
    },
  },
  "goods/medicine": {
    help: "Can I order supplements or medicine?",
  },
  "goods/original": {
    says: {
      en: "We bring no counterfeits. Our team in Japan opens every item from Japan, compares it with what you ordered and takes photos before it leaves. Tell us if you want a branded item looked at more closely.",
      bn: "জাপান থেকে আনা প্রতিটি পণ্য আমাদের টিম জাপানেই খুলে দেখে, অর্ডারের সাথে মিলিয়ে ছবি তোলে, তারপর পাঠায়। নকল পণ্য আমরা আনি না।",
    },
  },
  "goods/prohibited": {
    says: {
      en: "Some things can't be brought at all: weapons, explosives, drugs, toxic chemicals and counterfeits. Others, such as alcohol, perfume, batteries, drones and blades, have limits or need papers. Send us the item's link: we check it and tell you before you pay anything. The full list:",
      bn: "অস্ত্র, বিস্ফোরক, মাদক, বিষাক্ত রাসায়নিক ও নকল পণ্য আনা যায় না। মদ, পারফিউম, ব্যাটারি, ড্রোন বা ছুরির মতো কিছু জিনিসে সীমা আছে বা কাগজ লাগে। পণ্যের লিংক দিন, টাকা দেওয়ার আগেই আমরা দেখে জানাব। পুরো তালিকা:",
    },
    page: sitePaths.prohibited,
  },
  "goods/size": {
    says: {
      en: "Japanese sizes run small: an L there is close to an M here. Measure something that fits you and compare the centimetres with the table on the product's page. Or write us the numbers with the product's link, and our team compares them before you pay.",
      bn: "জাপানি সাইজ একটু ছোট হয়: সেখানকার L এখানকার M-এর কাছাকাছি। গায়ে ঠিক হয় এমন একটি মেপে পণ্যের পেজের চার্টের সাথে সেন্টিমিটার মেলান। অথবা পণ্যের লিংকসহ মাপ লিখে দিন, টাকা দেওয়ার আগে আমাদের টিম মিলিয়ে দেখবে।",
    },
  },
  "goods/warranty": {
    says: {
      en: "Makers' warranties of things from Japan usually hold in Japan only, so ask us before you buy expensive electronics. If an item arrives damaged or wrong, you get your money back. Our team in Japan opens and checks every item before it leaves, and we buy no counterfeits.",
      bn: "জাপানের পণ্যে কোম্পানির ওয়ারেন্টি সাধারণত শুধু জাপানেই চলে, তাই দামি ইলেকট্রনিকস কেনার আগে আমাদের জিজ্ঞেস করুন। পণ্য নষ্ট বা ভুল এলে টাকা ফেরত পাবেন। জাপান থেকে পাঠানোর আগে আমাদের টিম প্রতিটি পণ্য খুলে দেখে, নকল পণ্য আমরা কিনি না।",
    },
  },
  "invoice/how": {
    help: "How do I download an invoice?",
    says: { bn: "অ্যাকাউন্টে অর্ডারটি খুলে “ইনভয়েস” চাপুন। সেখান থেকে প্রিন্ট করতে বা PDF ডাউনলোড করতে পারবেন।" },
    page: accountPaths.orders,
  },
  "order/buy-for-me": {
    says: {
      en: "We buy almost anything that is sold in a Japanese online shop. Paste its link here, and you see the full price in Taka. We check before you pay whether it may be brought to Bangladesh:",
      bn: "জাপানের অনলাইন শপে যা বিক্রি হয় তার প্রায় সবই কিনে এনে দিই। পণ্যের লিংক এখানে দিন, পুরো দাম টাকায় দেখবেন। বাংলাদেশে আনা যাবে কি না, টাকা দেওয়ার আগেই দেখে জানাই:",
    },
    page: proxyPaths.request,
  },
  "order/cancel": {
    says: {
      en: "You can cancel at any time before you pay. After that you still get a full refund as long as the shop seller has not shipped, or, with Zem Proxy, as long as we have not bought the item in Japan. Bids and wins in Zem Auction can't be cancelled. A Zem Bid can be, until Zemora has bid in Japan.",
      bn: "পেমেন্টের আগে যেকোনো সময় বাতিল করতে পারেন। পেমেন্টের পরে Zem Shop-এ বিক্রেতা পাঠানোর আগে, আর Zem Proxy-তে জাপানে কেনার আগে বাতিল করলে পুরো টাকা ফেরত। Zem Auction-এর বিড বাতিল হয় না। Zem Bid-এর বিড Zemora জাপানে বিড করার আগে পর্যন্ত বাতিল করা যায়।",
    },
    page: accountPaths.orders,
  },
  "order/how": {
    help: "How does Zem Proxy buying work?",
    says: {
      bn: "Zem Shop-এর পণ্য কার্টে নিয়ে আপনার ঠিকানা দিলেই অর্ডার হয়ে যাবে, সারা বাংলাদেশে পৌঁছে দিই। অন্য কিছু চাইলে যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখে তারপর অর্ডার করবেন।",
    },
    page: proxyPaths.request,
  },
  "order/old": {
    help: "Where do I find my orders, bids and wishlist?",
    page: accountPaths.orders,
  },
  "order/other-address": {
    says: {
      en: "We deliver to any address in Bangladesh, but not to other countries. When you order, give the name, phone number and address of whoever receives it. The courier calls that number.",
      bn: "বাংলাদেশের যেকোনো ঠিকানায় পাঠাতে পারি, দেশের বাইরে নয়। যিনি নেবেন তাঁর নাম, ফোন নম্বর আর ঠিকানা অর্ডারের সময় দিন। কুরিয়ার ওই নম্বরেই ফোন করবে।",
    },
  },
  "order/restock": {
    help: "Why do you show items that are sold out?",
    page: accountPaths.wishlist,
  },
  "order/several": {
    says: {
      en: `You can put up to ${proxy.items} links into one Zem Proxy request, even from different shops. Bringing them together makes the delivery of each item cheaper.`,
      bn: `একটি Zem Proxy রিকোয়েস্টে ${bn(proxy.items)}টি পর্যন্ত লিংক দিতে পারেন, আলাদা আলাদা শপের হলেও। একসাথে আনলে প্রতিটির ডেলিভারি খরচ কমে।`,
    },
    page: proxyPaths.request,
  },
  "order/shops": {
    help: "Which marketplaces can I order from?",
    says: {
      bn: "Amazon Japan, Rakuten, Mercari, Yahoo! Auctions, UNIQLO, MUJI-সহ জাপানের প্রায় সব অনলাইন শপ থেকে কিনতে পারেন। লিংক থাকলে সাধারণত আমরা কিনে দিতে পারি।",
    },
  },
  "order/sold-out": {
    says: {
      en: "If the shop in Japan can't sell it any more, we tell you at once and refund what you paid for that item in full. If you like, we look for it in another Japanese shop.",
      bn: "জাপানের শপে পণ্যটি আর না পাওয়া গেলে সাথে সাথে জানাব, আর তার পুরো টাকা ফেরত দেব। চাইলে একই পণ্য অন্য জাপানি শপে খুঁজে দেখব।",
    },
  },
  "other/service": {
    says: {
      en: "Sorry, we only buy goods in Japan and deliver them in Bangladesh.",
      bn: "দুঃখিত, আমরা শুধু জাপান থেকে পণ্য কিনে বাংলাদেশে পৌঁছে দিই।",
    },
  },
  "payment/confirm-time": {
    says: {
      en: "We usually confirm a payment within minutes: somebody from our team compares your transaction ID with the money received. You then get an email.",
      bn: "পেমেন্ট কনফার্ম হতে সাধারণত কয়েক মিনিট লাগে: আমাদের টিমের একজন ট্রানজেকশন আইডি জমা হওয়া টাকার সাথে মিলিয়ে দেখেন। এরপর ইমেইল পাবেন।",
    },
  },
  "payment/due": { says: dueText },
  "payment/methods": {
    says: {
      en: "You can pay by bKash or Nagad (Send Money), by bank transfer or from your Zem Wallet. Some Zem Shop orders can also be paid in cash on delivery.",
      bn: "বিকাশ, নগদ (সেন্ড মানি), ব্যাংক ট্রান্সফার ও Zem Wallet-এ পেমেন্ট করতে পারেন। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে। টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়।",
    },
  },
  "payment/safe": {
    says: {
      en: "You pay Zemora, never a seller, and the seller gets the money only after you have received your order. If something goes wrong, we refund you. Some Zem Shop orders can also be paid in cash on delivery.",
      bn: "টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়। বিক্রেতা টাকা পান আপনি পণ্য হাতে পাওয়ার পরে, তাই কোনো সমস্যা হলে টাকা আমরাই ফেরত দিই। Zem Shop-এর কিছু অর্ডারে পণ্য হাতে পেয়েও টাকা দিতে পারেন।",
    },
  },
  "payment/when": {
    says: {
      en: "For something from Japan you see the full price first. Then you pay at least half of it, we buy the item, and you pay the rest before delivery. Monthly instalments aren't possible. Zem Shop orders are paid right after you place them, some of them in cash on delivery.",
      bn: "জাপানের পণ্যে আগে পুরো দাম দেখবেন। এরপর অন্তত অর্ধেক টাকা দিলে আমরা কিনি, বাকিটা ডেলিভারির আগে। মাসিক কিস্তি নেই। Zem Shop-এর অর্ডারে অর্ডার করেই পেমেন্ট করতে হয়, কিছু অর্ডারে ক্যাশ অন ডেলিভারি আছে।",
    },
  },
  "price/discount": {
    says: {
      en: "Reduced products carry their old price beside the new one, and coupons are shown at the checkout. What is on offer now:",
      bn: "ছাড়ের পণ্যে আগের দামও দেখা যায়, আর কুপন চেকআউটে দেখানো হয়। এখনকার অফার দেখুন:",
    },
    page: shopPaths.home,
  },
  "price/hidden": {
    says: {
      en: "There are no hidden fees: the item, our service fee and delivery are shown before you pay. Only a parcel from Japan that is heavier than expected, or a duty that customs asks for, can add something, and we tell you before delivery.",
      bn: "লুকানো কোনো চার্জ নেই: পণ্যের দাম, সার্ভিস ফি আর ডেলিভারি চার্জ পেমেন্টের আগেই দেখানো হয়। শুধু জাপানের পার্সেল হিসাবের চেয়ে ভারী হলে বা কাস্টমস শুল্ক চাইলে কিছু যোগ হতে পারে, ডেলিভারির আগেই জানাব।",
    },
  },
  "price/several": { help: "Is there a discount when I order more?" },
  "price/high": {
    help: "What is inside a Zem Proxy price?",
  },
  "price/how": {
    help: "How is the price calculated?",
    says: {
      bn: `দামের মধ্যে থাকে পণ্যের দাম, জাপানের ভিতরের শিপিং, জাপান থেকে বাংলাদেশে শিপিং, আমাদের ${bn(proxy.fee)} সার্ভিস ফি আর দেশের ভিতরে ডেলিভারি। টাকা দেওয়ার আগেই পুরো দাম টাকায় দেখতে পাবেন।`,
    },
    page: proxyPaths.request,
  },
  "refund/how": {
    help: "How do I get a refund?",
    page: accountPaths.orders,
  },
  "return/damaged": {
    help: "What if the item arrives damaged?",
    says: {
      bn: `ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে পণ্য ও প্যাকেটের ছবিসহ অর্ডারের পেজ থেকে জানান। সমস্যাটি মিলিয়ে দেখে পুরো টাকা ফেরত দেব।`,
    },
    page: accountPaths.orders,
  },
  "return/how": {
    says: {
      en: `You can return something within ${returns.askDays} days of delivery if it arrived damaged, wrong, incomplete or not as described. Ask for the return on the order's page. Once it is approved, we collect the item and send your refund.`,
      bn: `Zem Shop ও Zem Auction-এর পণ্যে সমস্যা থাকলে ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে অর্ডারের পেজ থেকে রিটার্ন চাইতে পারেন। মঞ্জুর হলে আমরাই পণ্যটি নিয়ে আসব, তারপর টাকা ফেরত পাঠাব।`,
    },
    page: accountPaths.orders,
  },
  "return/mind": {
    says: {
      en: "Sorry, a wrong size or a change of mind can't be returned. If the item is damaged, wrong or not as described, ask for a return within 7 days of delivery, on the order's page:",
      bn: "দুঃখিত, সাইজ না মিললে বা পছন্দ না হলে ফেরত নেওয়া যায় না। পণ্য নষ্ট, ভুল বা বর্ণনার সাথে না মিললে ডেলিভারির ৭ দিনের মধ্যে অর্ডারের পেজ থেকে রিটার্ন চান:",
    },
    page: accountPaths.orders,
  },
  "seller/message": {
    says: {
      en: "Write your question on the product's page: you are told when the seller has answered. If that takes too long, write us here which product it is.",
      bn: "পণ্যের পেজে প্রশ্নটি লিখুন, বিক্রেতা উত্তর দিলে জানতে পারবেন। দেরি হলে কোন পণ্য, আমাদের এখানে লিখুন।",
    },
  },
  "selling/fees": {
    says: {
      en: `Selling costs nothing for the first ${selling.freeMonths} months. After that we take a commission when an item sells, and only then. Opening a shop and listing products are always free.`,
      bn: `প্রথম ${bn(selling.freeMonths)} মাস বিক্রি করতে কোনো খরচ নেই। তারপর শুধু পণ্য বিক্রি হলে কমিশন নিই। শপ খোলা আর পণ্য তোলা সবসময় ফ্রি।`,
    },
    page: sellerPaths.apply,
  },
  "selling/paid": {
    help: "How do I get paid as a seller?",
    page: sellerPaths.finance,
  },
  "selling/start": {
    help: "How do I start selling?",
    says: {
      bn: `Seller Center-এ আবেদন করুন: জাতীয় পরিচয়পত্র, ফোন নম্বর আর পণ্য যেখানে রাখেন সেই ঠিকানা লাগবে। প্রথম ${bn(selling.freeMonths)} মাস কোনো কমিশন নেই, তারপর শুধু বিক্রি হলে।`,
    },
    page: sellerPaths.apply,
  },
  "wallet/add": {
    says: {
      en: "You can't pay money into your wallet. It fills with refunds, points and rewards, and you pay for orders with bKash, Nagad or a bank transfer:",
      bn: "Wallet-এ নিজে টাকা জমা দেওয়া যায় না। রিফান্ড, পয়েন্ট আর পুরস্কার সেখানে আসে। অর্ডারের টাকা বিকাশ, নগদ বা ব্যাংক ট্রান্সফারে দেবেন:",
    },
    page: accountPaths.wallet,
  },
  "wallet/balance": {
    says: {
      en: "Your wallet shows how much Zem Money and Zem Lite you have, with every payment:",
      bn: "আপনার Wallet-এ কত Zem Money আর Zem Lite আছে, এখানে দেখুন:",
    },
    page: accountPaths.wallet,
  },
  "wallet/pay": {
    says: {
      en: "Your wallet pays for orders at Zemora: open the unpaid order and choose Zem Wallet. Zem Lite is spent first, then Zem Money. If that is not enough, pay the rest by bKash, Nagad or bank transfer.",
      bn: "Wallet দিয়ে Zemora-র অর্ডারের টাকা দেওয়া যায়: যে অর্ডারের পেমেন্ট বাকি, সেটি খুলে Zem Wallet বেছে নিন। আগে Zem Lite খরচ হয়, তারপর Zem Money। তাতে না হলে বাকিটা বিকাশ, নগদ বা ব্যাংক ট্রান্সফারে দিন।",
    },
  },
  "wallet/points": {
    help: "How do I earn points?",
    says: {
      bn: `অর্ডার ডেলিভারি হলে যত টাকা দিয়েছেন তার ${bn(wallet.points)} Zem Lite হয়ে ফেরত আসে। সব মিলিয়ে ${bn(wallet.pointsTier)} কেনাকাটার পরে ${bn(wallet.laterPoints)}।`,
    },
  },
  "wallet/refer": {
    help: "What do I get for inviting a friend?",
    says: {
      bn: `বন্ধুর প্রথম অর্ডার ডেলিভারি হলে আপনি পাবেন ${bn(wallet.referral)} Zem Money। আপনার কোড ব্যবহার করলে বন্ধু সাথে সাথে পাবেন ${bn(wallet.welcome)} Zem Lite। কোডটি আপনার Wallet-এ আছে।`,
    },
    page: accountPaths.wallet,
  },
  "wallet/send": {
    says: {
      en: `You can send Zem Lite to a friend, from ${wallet.leastGift}, and up to ${wallet.mostGifts} a day. Type your friend's email address or wallet ID, which looks like ZEM-XXXXXX.`,
      bn: `Zem Lite বন্ধুকে পাঠাতে পারেন, ${bn(wallet.leastGift)} থেকে, দিনে ${bn(wallet.mostGifts)} পর্যন্ত। Wallet-এ বন্ধুর ইমেইল বা Wallet ID লিখুন, দেখতে এমন: ZEM-XXXXXX।`,
    },
    page: accountPaths.wallet,
  },
  "wallet/what": {
    help: "What is Zem Wallet?",
    says: {
      bn: "Zemora-তে আপনার টাকা, দুই ভাগে। Zem Money আসল টাকা, যেমন রিফান্ড: খরচ করতে বা তুলে নিতে পারেন। Zem Lite শপ ক্রেডিট, যেমন পয়েন্ট: খরচ করতে বা বন্ধুকে পাঠাতে পারেন।",
    },
  },
  "wallet/withdraw": {
    help: "How do I withdraw money from my wallet?",
    says: {
      bn: `Wallet খুলে Zem Money তুলতে পারেন, একবারে ${bn(wallet.leastWithdrawal)} থেকে ${bn(wallet.mostWithdrawal)}। একটি রিকোয়েস্ট শেষ হলে আরেকটি দেওয়া যায়। ${bn(wallet.withdrawalWorkingDays)} কর্মদিবসের মধ্যে পাঠিয়ে দিই, কোনো চার্জ নেই।`,
    },
    page: accountPaths.wallet,
  },
  "company/data": {
    says: {
      en: "What we store about you, who sees it and how you have it deleted:",
      bn: "আপনার কোন তথ্য আমরা রাখি, কে দেখে আর কীভাবে মুছবেন, এখানে লেখা আছে:",
    },
    page: sitePaths.privacy,
  },
  "order/minimum": { help: "Is there a minimum order, and how much can one request hold?" },
  "order/difference": { help: "How does Zem Shop differ from Zem Proxy?" },
  "goods/voltage": {
    says: {
      en: "Japan has 100 volts, Bangladesh 220. What says “INPUT 100–240V” needs only a plug adapter; “100V” alone needs a step-down converter. Send us the item's link, and our team looks at it before you pay.",
      bn: "জাপানে ১০০ ভোল্ট, বাংলাদেশে ২২০। গায়ে “INPUT 100–240V” লেখা থাকলে শুধু প্লাগ অ্যাডাপ্টার লাগে; শুধু “100V” লেখা থাকলে স্টেপ-ডাউন কনভার্টার লাগবে। পণ্যের লিংক দিন, টাকা দেওয়ার আগে আমাদের টিম দেখে দেবে।",
    },
  },
  "goods/used": {
    says: {
      en: "Both. Each product's page says whether it is new or used. From Japan we bring new things as well as used ones, and our team compares them with their description before the flight.",
      bn: "দুটোই আছে। পণ্যটি নতুন না ব্যবহৃত, তার পেজেই লেখা থাকে। জাপান থেকে নতুন আর ব্যবহৃত দুই রকম জিনিসই আনি, পাঠানোর আগে আমাদের টিম বর্ণনার সাথে মিলিয়ে দেখে।",
    },
  },
  "delivery/faster": {
    says: {
      en: `From Japan it usually takes ${delivery.japanDays} days, and we can't promise less. If you need something sooner, choose from Zem Shop: it is in Bangladesh already and takes ${delivery.shopDays} days.`,
      bn: `জাপান থেকে আসতে সাধারণত ${bn(delivery.japanDays)} দিন লাগে, এর চেয়ে কমের কথা দিতে পারি না। তাড়াতাড়ি লাগলে Zem Shop থেকে নিন: পণ্য দেশেই আছে, ${bn(delivery.shopDays)} দিন লাগে।`,
    },
    page: shopPaths.home,
  },
  "payment/cash": {
    says: {
      en: "Some Zem Shop orders can be paid in cash on delivery: the checkout tells you if yours is one. For something from Japan you pay at least half in advance, and the rest before delivery.",
      bn: "Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারি আছে, চেকআউটে দেখতে পাবেন। জাপান থেকে আনা পণ্যে অন্তত অর্ধেক টাকা আগে দিতে হয়, বাকিটা ডেলিভারির আগে।",
    },
  },
  "price/list": {
    says: {
      en: "All products that we have in Bangladesh now, with their prices:",
      bn: "দেশে এখন যেসব পণ্য আছে, দামসহ এখানে দেখুন:",
    },
    page: shopPaths.home,
  },
  "affiliate/payout": {
    help: "When can I withdraw what I earned as an affiliate?",
    page: accountPaths.affiliate,
  },
  "auction/cancel": {
    says: {
      en: "On Zem Auction every bid is binding, and so is a win. A bid in Japan through Zem Bid can be cancelled until Zemora has placed it there. If you have made a mistake, write us which lot it is.",
      bn: "Zem Auction-এর বিড বা জেতা লট বাতিল করা যায় না। Zem Bid-এর বিড Zemora জাপানে বিড করার আগে পর্যন্ত বাতিল করা যায়। ভুল হয়ে থাকলে কোন লট, লিখে জানান।",
    },
    page: accountPaths.bids,
  },
  "auction/step": { help: "How much higher does the next bid have to be?" },
  "auction/coupon": {
    says: {
      en: "Coupons don't work in Zem Auction: you pay what you have bid, and delivery.",
      bn: "Zem Auction-এ কুপন চলে না। যত বিড করেছেন তা-ই দেবেন, সাথে ডেলিভারি চার্জ।",
    },
  },
  "auction/difference": {
    says: {
      en: "On Zem Auction, sellers in Bangladesh offer things from Japan, and you bid in Taka. With Zem Bid, we bid for you at auctions in Japan, up to the amount that you set:",
      bn: "Zem Auction-এ দেশের বিক্রেতাদের জাপানি পণ্যে টাকায় বিড করেন। Zem Bid-এ জাপানের নিলামে আপনার হয়ে আমরা বিড করি, আপনার ঠিক করা টাকা পর্যন্ত:",
    },
    page: auctionPaths.home,
  },
  "selling/commission": { help: "How high is the commission?", page: sellerPaths.welcome },
  "company/japan": {
    says: {
      en: "Our team in Japan buys your item, has it sent to our address there, checks and packs it, and then it flies to Dhaka.",
      bn: "জাপানে আমাদের টিম আপনার পণ্য কিনে সেখানকার ঠিকানায় আনে, দেখে প্যাক করে, তারপর ঢাকায় পাঠায়।",
    },
  },
  "delivery/neighbour": {
    says: {
      en: "Anybody at your address can take the parcel. Keep your phone within reach, because the courier calls before he comes.",
      bn: "আপনার ঠিকানায় থাকা যে কেউ পার্সেল নিতে পারবেন। ফোনটা কাছে রাখবেন, কুরিয়ার আসার আগে ফোন করে।",
    },
  },
  "auction/unpaid": { help: "What if the winner does not pay?" },
  "auction/winning": {
    says: {
      en: "If somebody bids more than you, we tell you, and you can raise your maximum until the auction ends. If you don't win, you owe nothing.",
      bn: "কেউ আপনার চেয়ে বেশি বিড করলে জানাব। নিলাম শেষ হওয়ার আগে পর্যন্ত ম্যাক্স বিড বাড়াতে পারেন। না জিতলে কোনো টাকা দিতে হবে না।",
    },
  },
  "auction/end": { help: "When does an auction end?" },
  "account/details": {
    says: {
      en: "You change your name and contact details, and sign out, in your account:",
      bn: "নাম আর যোগাযোগের তথ্য বদলানো, লগ আউট করা, সবই আপনার অ্যাকাউন্টে:",
    },
    page: accountPaths.profile,
  },
  "review/read": {
    says: { en: "What our customers say:", bn: "আমাদের কাস্টমাররা যা বলেন:" },
    page: sitePaths.reviews,
  },
  "review/write": {
    says: {
      en: "When your order has been delivered, open it in your account and tap “Leave a review”:",
      bn: "অর্ডার হাতে পাওয়ার পর অ্যাকাউন্টে অর্ডারটি খুলে “রিভিউ দিন” চাপুন:",
    },
    page: accountPaths.orders,
  },
  "goods/digital": { help: "Can I order digital or restricted items from Amazon Japan?" },
  "auction/zem": { help: "How does bidding on Zem Auction work?", page: auctionPaths.home },
  "delivery/packing": {
    says: {
      en: "Our team in Japan opens every item, takes photos and packs it for the flight. If it still arrives damaged, you get your money back.",
      bn: "জাপানে আমাদের টিম প্রতিটি পণ্য খুলে দেখে, ছবি তোলে, তারপর ফ্লাইটের জন্য প্যাক করে। তবু নষ্ট হয়ে এলে টাকা ফেরত পাবেন।",
    },
  },
  "return/refused": {
    says: {
      en: "If the seller doesn't accept your return, our team looks at your photos and decides. You don't have to do anything; you see the decision on the order's page:",
      bn: "বিক্রেতা রিটার্ন না মানলে আমাদের টিম আপনার ছবি দেখে সিদ্ধান্ত নেয়। আপনাকে কিছু করতে হবে না, সিদ্ধান্ত অর্ডারের পেজে দেখবেন:",
    },
    page: accountPaths.orders,
  },
  "account/emails": {
    says: {
      en: "Each email with offers has a link at its end that stops them. You still get the news about your own orders.",
      bn: "অফারের প্রতিটি ইমেইলের শেষে একটি লিংক আছে, তাতে চাপলে আর আসবে না। নিজের অর্ডারের খবর আগের মতোই পাবেন।",
    },
  },
  "account/devices": {
    says: {
      en: "Sign in there with the same account, and your orders, cart, wishlist and wallet are all there.",
      bn: "সেখানে একই অ্যাকাউন্টে সাইন ইন করুন, আপনার অর্ডার, কার্ট, উইশলিস্ট আর Wallet সবই পাবেন।",
    },
  },
  "customs/paperwork": {
    says: {
      en: "You don't have to do anything: we declare what we ship from Japan and do the paperwork. Just tell us the truth about what you order.",
      bn: "আপনাকে কিছু করতে হবে না, জাপান থেকে যা পাঠাই তার সব কাগজপত্র আমরাই করি। শুধু কী অর্ডার করছেন তা ঠিকঠাক জানাবেন।",
    },
  },
  "order/haggle": { help: "Can you negotiate the price with a Mercari seller?" },
  "order/in-japanese": {
    says: {
      en: "Most browsers translate the page for you. Or send us the link with your size, colour or model, and we make sure that the right one is bought:",
      bn: "ব্রাউজারেই পেজটি অনুবাদ করে নিতে পারেন। অথবা লিংকের সাথে সাইজ, রং বা মডেল লিখে দিন, ঠিক জিনিসটি কেনার দায়িত্ব আমাদের:",
    },
    page: proxyPaths.request,
  },
  "order/own-account": {
    says: {
      en: "You don't need an account in Japan. Send us the link, and we buy the item with ours:",
      bn: "জাপানের কোনো শপে আপনার অ্যাকাউন্ট লাগবে না। লিংক দিন, আমাদের অ্যাকাউন্ট থেকে কিনে দেব:",
    },
    page: proxyPaths.request,
  },
  "order/seller-in-japan": {
    says: {
      en: "You pay us, not the shop in Japan. Before we buy, we look at its ratings and reviews, and tell you if it looks risky. Our team there also compares the item with its description.",
      bn: "টাকা দেবেন আমাদের, জাপানের শপকে নয়। কেনার আগে তাদের রেটিং আর রিভিউ দেখি, ঝুঁকি মনে হলে আপনাকে জানাই। পণ্যটিও জাপানেই বর্ণনার সাথে মিলিয়ে দেখি।",
    },
  },
  "payment/by-others": {
    says: {
      en: "Anybody can pay for you with bKash, Nagad or a transfer to our bank in Bangladesh, but not by card. Then type the transaction ID on the order's page:",
      bn: "আপনার হয়ে যে কেউ বিকাশ, নগদ বা বাংলাদেশে আমাদের ব্যাংক অ্যাকাউন্টে টাকা দিতে পারেন, তবে কার্ডে নয়। এরপর অর্ডারের পেজে ট্রানজেকশন আইডি দিন:",
    },
    page: accountPaths.orders,
  },
  "payment/card": {
    says: {
      en: "We don't take cards. You can pay by bKash or Nagad (Send Money), by bank transfer or from your Zem Wallet, and some Zem Shop orders in cash on delivery.",
      bn: "কার্ডে পেমেন্ট নেই। বিকাশ, নগদ (সেন্ড মানি), ব্যাংক ট্রান্সফার বা Zem Wallet-এ দিতে পারেন। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে।",
    },
  },
  "return/proof": { help: "What proof do I need when something is damaged?" },
  "return/shipping": {
    says: {
      en: "You don't have to send it anywhere. Ask for the return on the order's page: once it is approved, we collect the item from you and send your refund.",
      bn: "আপনাকে কোথাও পাঠাতে হবে না। অর্ডারের পেজে রিটার্ন চান: মঞ্জুর হলে আমরাই পণ্যটি নিয়ে আসব, তারপর টাকা ফেরত পাঠাব।",
    },
    page: accountPaths.orders,
  },
  "wallet/bid": {
    says: {
      en: "The deposit of a Zem Bid can be paid from your wallet: choose it on the bid's page. If you don't win, the money comes back.",
      bn: "Zem Bid-এর ডিপোজিট Wallet থেকে দেওয়া যায়, বিডের পেজেই বেছে নিন। না জিতলে টাকা ফেরত পাবেন।",
    },
    page: accountPaths.bids,
  },
  "wallet/refund": {
    says: {
      en: "What you paid from your wallet goes back there when an order is cancelled or refunded: Zem Lite to Zem Lite, Zem Money to Zem Money.",
      bn: "অর্ডার বাতিল বা রিফান্ড হলে Wallet থেকে দেওয়া টাকা Wallet-এই ফেরে: Zem Lite যায় Zem Lite-এ, Zem Money যায় Zem Money-তে।",
    },
  },
};
