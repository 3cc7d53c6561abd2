/*
 * Holds an ordered list in which entries test the customer's message and give a reply in English
 * and Bengali. Requests that a person must handle stand near the top: talking to someone, money
 * sent or awaited, changes to an order, then the entries of `TROUBLE`. Prices follow, and the
 * customer's own dues and orders close the list. A message can fit two entries, so moving one may
 * change which reply the customer gets. The two entries that price an item run the question
 * through `withItsLink`, which may add a link from an earlier message.
 */
import { accountPaths } from "../../../src/base/paths";
import { formatTaka } from "../../../src/lib/money";
import { siteOrigin } from "../../site-origin";
import { storedFxRate } from "../../stored-pricing";
import { storedAgentSettings } from "../inbox/settings";
import { wantsNoReminders } from "./farewell";
import { ASKS_PRICE, isAboutPrice } from "./follow-up";
import { lastLink, readYen, requestPage } from "./links";
import { continuesOrder, orderingText } from "./ordering";
import { asksForOwnDue, asksForOwnOrder, dueText, trackText } from "./orders";
import { isFromJapan, priceOf } from "./prices";
import type { Question, Topic } from "./topic";
import { TROUBLE } from "./trouble";

/** "How much?" after a link is about that link, unless the customer has changed the subject. */
function withItsLink(question: Question): Question {
  // The search below relies on `earlier` having the newest message last, with line breaks between
  // messages. A message of several lines is therefore looked at line by line.
  const { text, earlier } = question;
  // Both tests must pass. Otherwise the same object comes back, so that an old link isn't added to
  // a message about something else.
  if (!ASKS_PRICE.test(text) || !isAboutPrice(text)) return question;
  // Price questions in a row are skipped to reach what they refer to. After a link and then "how
  // much?", a new "price please?" passes over the line "how much?" and finds the link's line. If
  // no line qualifies, `before` is empty.
  const before = earlier.split("\n").findLast((line) => !isAboutPrice(line)) ?? "";
  // Only this one line is searched. If the customer asked about delivery after sending the link,
  // `before` is the delivery line, and the older link stays out.
  const link = lastLink(before);
  // The link is added to a copy, so the caller's question keeps its own text. With the link,
  // `asksPriceOf` holds by its first condition, even for a plain "how much?" without an amount.
  return link ? { ...question, text: `${text} ${link}` } : question;
}

/** A short message with a price is about that price; a long one may only mention it. */
const asksPriceOf = ({ text }: Question): boolean =>
  lastLink(text) !== undefined ||
  (readYen(text) !== null && (ASKS_PRICE.test(text) || text.trim().split(/\s+/).length <= 4));

/** An order's number alone, such as "#3YLVWVCA". */
const ORDER_NUMBER = /^\s*(?:#|(?=[a-z]*\d))[a-z\d]{8}\s*$/i;

/** Topics that are checked before the help pages. The first match answers. */
export const TOPICS: readonly Topic[] = [
  {
    // Stands first, so no later entry can take such a message. It reads only the current text, not
    // `earlier`, so an old request doesn't bring up this answer again.
    asks: ({ text }) => wantsNoReminders(text),
    says: {
      en: "All right, we send you no more reminders. You still get answers to your own messages, and news about your orders.",
      bn: "ঠিক আছে, আর কোনো রিমাইন্ডার পাঠাব না। আপনার মেসেজের উত্তর আর অর্ডারের খবর আগের মতোই পাবেন।",
    },
  },
  {
    name: "team/person",
    asks: [
      "talk|speak|chat to|with ... person|human|agent|representative|someone|somebody|team|staff|manager|support|customer_service|customer_care",
      "need|want a|an person|human|agent|representative",
      "real|live|human person|people|agent",
      "^agent|human|person|representative$",
      "call me",
      "প্রতিনিধি*",
      "মানুষের|কারও|কারো সাথে|সঙ্গে",
      "কথা বলতে চাই",
      "protinidhi*",
      "manusher|karo sathe|shathe|songe",
      "kotha bolte chai",
      "kotha bolbo",
    ],
    unless: [
      "they|he|courier call me",
      "your|apnader|apnar|আপনাদের|আপনার ... number|nambar|whatsapp|নম্বর*|নাম্বার*|হোয়াটসঅ্যাপ*",
    ],
    forTeam: "They want to talk to a person.",
    says: {
      en: "Of course. Our team sees this chat and will answer you right here, usually within a few hours. If there is more they should know, just write it down.",
      bn: "অবশ্যই। আমাদের টিম এই চ্যাট দেখে এবং এখানেই উত্তর দেবে, সাধারণত কয়েক ঘণ্টার মধ্যে। আরও কিছু বলার থাকলে এখানেই লিখুন।",
    },
  },
  {
    name: "team/money",
    // Questions about a customer's own money go to the team.
    asks: [
      "i|ive|we|weve|have|already paid|transferred|deposited",
      "i|ive|we|weve|have|already sent ... taka|tk|bdt|money|payment|bkash|nagad|rocket",
      "my|wrong trxid|trx|transaction",
      "trxid|trx|transaction ... wrong|vul|bhul",
      "payment|পেমেন্ট ... failed|hocche_na|hosse_na|hoy_na|hoy_nai|হচ্ছে_না|হয়_না|হয়নি|হয়_নাই",
      "bonus|points|referral|cashback|বোনাস|পয়েন্ট ... didnt|havent|missing|pai_nai|paini|পাইনি|পাই_নাই",
      "wrong|vul|bhul|ভুল number|nambar|nambare|নম্বরে|নাম্বারে",
      "paid|charged|sent ... twice|two_times|double",
      "money|payment|taka ... deducted|cut",
      "charged|took me|us ... more|extra|higher",
      "where|when ... my refund|money|payment",
      "my|the|no|any refund|money|payment ... not|pending|late|yet|missing",
      "still|but no|not|nothing ... refund|money|payment|cashback",
      "payment|পেমেন্ট ... ashe_nai|ase_nai|asheni|paini|pai_nai|আসে_নাই|আসেনি|পাইনি|পাই_নাই",
      "didnt|havent|hasnt|never ... refund|money|cashback",
      "টাকা|পেমেন্ট ... পাঠিয়ে*|পাঠাই*|পাঠাল*|দিয়েছি|দিছি|দিলাম|করেছি|করছি|করলাম",
      "টাকা ... কেটে*|কাটছে|কাটা",
      "টাকা|রিফান্ড ... পাইনি|পাই_নি|পাই_নাই|পাইনাই|পাচ্ছি_না|আসেনি|আসে_নাই",
      "আমার রিফান্ড|টাকা ... কবে|কখন|কোথায়|কই",
      "taka|tk|poisa|money|payment|bkash|nagad ... pathai*|pathal*|pathiy*|pathay*|disi|dichi|dici|diyech*|diyes*|dilam|korsi|korchi|korech*|korlam",
      "taka|tk|poisa|money ... kete*|katse|katche|kata",
      "taka|tk|refund|money ... paini|painai|pai_ni|pai_nai|asheni|ashe_nai|ase_nai",
      "amar refund|taka ... kobe|kokhon|kothay|koi",
    ],
    unless: ["what if", "যদি|পাঠালে|পাঠাইলে|দিলে|করলে", "jodi|pathale|pathaile|dile|korle"],
    forTeam: "It is about money that they have sent or wait for.",
    says: {
      en: "Your own payments and refunds are looked after by our team. They will answer you right here, usually within a few hours. If you have an order number, please write it down here.",
      bn: "আপনার পেমেন্ট আর রিফান্ড আমাদের টিম দেখে। তাঁরা এখানেই উত্তর দেবেন, সাধারণত কয়েক ঘণ্টার মধ্যে। অর্ডার নম্বর থাকলে এখানে লিখে রাখুন।",
    },
  },
  {
    name: "team/change",
    asks: [
      "change|update|correct|wrong ... address",
      "change|update|correct|wrong ... phone|number ... delivery|order|parcel",
      "address ... change|wrong",
      "ঠিকানা* ... বদল*|পরিবর্তন|চেঞ্জ|ভুল",
      "ভুল ঠিকানা*",
      "thikana|address ... bodla*|bodol*|vul|bhul|change",
      "change|edit ... colour|color|quantity|my_order",
      "order ... edit|change|bodla*|bodol*",
      "অর্ডার* ... এডিট|বদল*|পরিবর্তন|চেঞ্জ",
    ],
    unless: ["cancel*|batil*|বাতিল*|ক্যান্সেল*|ক্যানসেল*", "changed my mind"],
    forTeam: "They want to change an order or its address.",
    // A function, so that `siteOrigin()` is called when the answer is needed and not while the
    // module loads. The entry has to stay above `TROUBLE`: "my address is wrong" would fit the
    // phrases of "team/wrong" too, and would then be treated as a complaint.
    says: () => ({
      en: `Write your order number and what is to change, such as the address or phone number: our team does it as long as the parcel has not been sent. The addresses for your next orders are in your account:\n${siteOrigin()}${accountPaths.addresses}`,
      bn: `অর্ডার নম্বর আর কী বদলাতে হবে (যেমন ঠিকানা বা ফোন নম্বর) এখানে লিখুন: পার্সেল পাঠানোর আগে হলে আমাদের টিম বদলে দেবে। পরের অর্ডারের ঠিকানা আপনার অ্যাকাউন্টে বদলান:\n${siteOrigin()}${accountPaths.addresses}`,
    }),
  },
  ...TROUBLE,
  {
    name: "team/problem",
    asks: [
      "problem|problems|issue|trouble|wrong with|in my|the|an order|orders|parcel|package|item|product",
      "my order|parcel|package|item|product has|have a|an|some problem|issue",
      "অর্ডার*|পার্সেল*|পণ্য*|প্রোডাক্ট* ... সমস্যা|প্রবলেম|ঝামেলা",
      "সমস্যা|প্রবলেম|ঝামেলা ... অর্ডার*|পার্সেল*|পণ্য*|প্রোডাক্ট*",
      "অভিযোগ*",
      "complain|complaint",
      "order*|parcel*|product* ... somossa|shomossa|somosa|jhamela|problem",
    ],
    forTeam: "Something is wrong with an order.",
    isComplaint: true,
    says: {
      en: "I'm sorry. Please write what is wrong, with the order number if you have it. Our team will answer you right here.",
      bn: "দুঃখিত। কী সমস্যা হয়েছে লিখুন, অর্ডার নম্বর থাকলে সেটিও দিন। আমাদের টিম এখানেই উত্তর দেবে।",
    },
  },
  {
    // Has to stand before the next entry, whose test is the first part of this one and would
    // otherwise take these messages. While `priceHelp` is on, or if the item isn't from Japan, the
    // next entry answers with `priceOf` instead.
    asks(question) {
      // Extended once for both tests, so that `isFromJapan` can also judge a link from an earlier
      // message. The settings are read last, and only for a price question about something from
      // Japan.
      const asked = withItsLink(question);
      return (
        asksPriceOf(asked) && isFromJapan(asked) && !storedAgentSettings(asked.store).priceHelp
      );
    },
    forTeam: "They ask what something from Japan costs.",
    says: {
      en: "Our team works out the full price and writes it to you here.",
      bn: "আমাদের টিম পুরো দাম হিসাব করে এখানেই জানাবে।",
    },
  },
  {
    // A link is enough here, even without a price word. A Yen amount alone needs a price word or
    // at most four words around it: "3000 yen please" has three and fits, but "my budget is 3000
    // yen" has five and needs a match of `ASKS_PRICE`.
    asks: (question) => asksPriceOf(withItsLink(question)),
    // The link has to be added again, because `says` gets the question as it was asked, not the
    // copy made in `asks`. Otherwise `priceOf` would get "how much?" without the item.
    says: (question) => priceOf(withItsLink(question)),
  },
  {
    asks: [
      "yen|jpy|todays|today ... rate",
      "yen|jpy ... today|todays|ajker|ajke",
      "ajker|ajke ... rate",
      "ইয়েন*|আজকের|আজকে ... রেট|দর",
    ],
    unless: ["why|keno|কেন"],
    // Reads the rate from the store for each answer; a fixed text would keep the rate from when
    // the module was loaded. Both languages share one formatted amount, so they can't differ.
    says: ({ store }) => {
      const rate = formatTaka(storedFxRate(store).effectiveRate);
      return {
        en: `In our prices ¥1 is ${rate} today. Delivery and our fee come on top. Send a product's link for its full price:\n${requestPage()}`,
        bn: `আজ আমাদের দামে ¥1 = ${rate}। ডেলিভারি আর আমাদের ফি আলাদা। পুরো দাম জানতে পণ্যের লিংক দিন:\n${requestPage()}`,
      };
    },
  },
  {
    asks: [
      "price|cost|quote ... link*",
      "link* ... price|dam|koto",
      "লিংক* ... দাম",
      "দাম ... লিংক*",
    ],
    unless: ["affiliate*|অ্যাফিলিয়েট*"],
    // Messages that contain a link never get this far, because the entry with `priceOf` takes
    // them. This one is for customers who speak of a link without sending it, so it asks for the
    // link.
    says: () => ({
      en: `Paste the product's link here, with its price in Yen if you can, and I tell you what it comes to in Taka. Or get the full price on this page:\n${requestPage()}`,
      bn: `পণ্যের লিংকটি এখানে দিন, সাথে দাম কত ইয়েন লিখলে টাকায় কত হবে বলে দেব। অথবা এই পেজে পুরো দাম জেনে নিন:\n${requestPage()}`,
    }),
  },
  { asks: asksForOwnDue, says: dueText },
  { asks: asksForOwnOrder, says: trackText },
  { asks: ({ text }) => ORDER_NUMBER.test(text), says: trackText },
  { asks: continuesOrder, says: orderingText },
];
