/*
 * Builds the questions and answers as finished strings in one language. It takes the translate
 * function as a parameter, which keeps it free of hooks and callable from plain code. Amounts are
 * formatted once at the top and then woven into both languages.
 */
import { formatTakaRounded } from "../../lib/money";
import type { AffiliateConfig } from "../affiliate-config";

/** Frequent questions, answered with the programme's current settings. */
export function affiliateQuestions(
  config: AffiliateConfig,
  t: (en: string, bn: string) => string,
): { q: string; a: string }[] {
  const { windowDays, holdDays } = config;
  // The names on the left depend on the order of the array, so both must change together. Because
  // map also passes the index and the array, the formatter must not take a second parameter that
  // would misread them.
  const [cap, bonus, least] = [
    config.capPerItemBdt,
    config.newCustomerBonusBdt,
    config.minPayoutBdt,
  ].map(formatTakaRounded);
  // The optional clauses test the raw numbers, because a formatted zero can still be non-empty
  // text. With cap and bonus both 0, the English earnings answer ends at "delivery, fees or
  // customs."; with a cap above 0, "up to … per item" comes before that full stop, and a bonus
  // adds a sentence that brings its own leading space. Both translations are built before t
  // chooses one, so a change to a condition belongs in both.
  return [
    {
      q: t("Who can join?", "কারা যোগ দিতে পারবেন?"),
      a: t(
        "Anyone with a Zemora account: page owners, group admins, video makers, shop owners, students. You don’t need a website.",
        "Zemora অ্যাকাউন্ট থাকলে যে কেউ: পেজের মালিক, গ্রুপ অ্যাডমিন, ভিডিও নির্মাতা, দোকানদার, ছাত্রছাত্রী। ওয়েবসাইট লাগবে না।",
      ),
    },
    {
      q: t("How much do I earn?", "কত আয় হবে?"),
      a: t(
        `A % for each category (the table above); some products have their own %. When you are signed in, every product page shows it. The % is of the item price, not of delivery, fees or customs${config.capPerItemBdt ? `, up to ${cap} per item` : ""}.${config.newCustomerBonusBdt ? ` Plus ${bonus} when someone you bring places their first order.` : ""}`,
        `ক্যাটাগরি অনুযায়ী % (উপরের তালিকা দেখুন); কিছু পণ্যের আলাদা % আছে। সাইন ইন থাকলে প্রতিটি পণ্যের পেজেই দেখবেন। হিসাব হয় পণ্যের দামের উপর, ডেলিভারি, ফি বা কাস্টমসের উপর নয়${config.capPerItemBdt ? `; প্রতি পণ্যে সর্বোচ্চ ${cap}` : ""}।${config.newCustomerBonusBdt ? ` আপনার আনা কেউ প্রথম অর্ডার করলে আরও ${bonus} পাবেন।` : ""}`,
      ),
    },
    {
      q: t("Which orders count?", "কোন কোন অর্ডার ধরা হয়?"),
      a: t(
        `Everything the customer orders within ${windowDays} days after clicking your link — not only the product you shared. If they click another affiliate’s link later, the last link counts. Your own orders don’t count.`,
        `আপনার লিংকে ক্লিকের ${windowDays} দিনের মধ্যে কাস্টমার যা অর্ডার করবেন, সব; শুধু শেয়ার করা পণ্যটি নয়। পরে অন্য কারও লিংকে ক্লিক করলে শেষ লিংকটি ধরা হবে। আপনার নিজের অর্ডার ধরা হয় না।`,
      ),
    },
    {
      q: t("When can I withdraw?", "কখন টাকা তুলতে পারব?"),
      a: t(
        `${holdDays} days after the order is delivered (so returns are settled). From ${least} — to Zem Wallet at once, or to bKash sent by Zemora.`,
        `অর্ডার ডেলিভারির ${holdDays} দিন পর, রিটার্নের সময় পার হলে। কমপক্ষে ${least} হলে তোলা যায়: Zem Wallet-এ সাথে সাথে, অথবা Zemora বিকাশে পাঠিয়ে দেবে।`,
      ),
    },
    {
      q: t("What if an order is cancelled or returned?", "অর্ডার বাতিল বা রিটার্ন হলে?"),
      a: t(
        "Then it earns nothing. Your dashboard shows every order with its status.",
        "তাহলে সেই অর্ডার থেকে আয় হবে না। কোন অর্ডারের কী অবস্থা, ড্যাশবোর্ডে দেখবেন।",
      ),
    },
  ];
}
