/*
 * Recognises messages that a person has to handle and supplies what the customer reads in the
 * meantime. Most entries work by phrases, some of them multiplied from the word lists at the top
 * when the module loads; business orders are found by `buysInBulk`, which also counts pieces. Each
 * entry tells the team its reason in `forTeam`, and those for wrong goods, late parcels and anger
 * are complaints as well. `TOPICS` takes the list over in this order, ahead of its price entries,
 * so an entry's place decides who gets a message that fits two. `SUPPOSED` keeps questions such as
 * "what if it is broken?" out of the first two complaints.
 */
import { sitePaths } from "../../../src/base/paths";
import { latinDigits } from "../../../src/lib/numbers";
import { siteOrigin } from "../../site-origin";
import { ordersText } from "./orders";
import { anyPhrase, plainText } from "./phrases";
import type { Topic } from "./topic";

/** Words for a parcel that has come, in three spellings. */
const CAME = [
  "got|received|recieved|arrived|came|sent|gave|delivered|was",
  "পেয়েছি*|পাইছি|পেলাম|পাইলাম|এসেছে|আসছে|আইছে|এলো|আসলো|পাঠিয়েছেন|পাঠিয়েছে|পাঠাইছেন|পাঠাইছে|পাঠাইসেন|পাঠালেন|দিয়েছেন|দিয়েছে|দিছেন|দিছে|দিসেন|দিলেন|ছিল",
  "asche|ashche|ashse|aslo|ashlo|ailo|eseche|esheche|esechey|peyechi*|peyesi*|paisi|paichi|pelam|pailam|disen|dise|dichen|diche|diyechen|diyeche|diyesen|diyese|dilen|dilo|pathaisen|pathaise|pathaichen|pathiyechen|pathiyesen|pathalen|silo|chilo",
];

/** Words for what is wrong with it. */
const BAD = [
  "broken|damaged|defective|faulty|cracked|torn|leaking|leaked|scratched|fake|copy|replica|counterfeit|wrong|incorrect|missing|expired|empty|rusty|smashed",
  "ভাঙা|ভাংগা|ভাঙ্গা|ভেঙে|ভেঙ্গে|ফাটা|নষ্ট|ভুল|নকল|ছেঁড়া|ছেড়া|খালি|ডুপ্লিকেট|কপি|মেয়াদোত্তীর্ণ",
  "vanga|bhanga|vangga|venge|bhenge|fata|nosto|noshto|vul|bhul|nokol|nakol|duplicate|copy|fake|chera|chhera|khali",
];
/**
 * The added words are harmless on their own, so they count only after a word for "came" or after
 * "is", "are", "was" or "were". The phrases that begin with "my" or "our" use `BAD` instead: "my
 * brother wants a different colour" must not become a complaint through them. With three entries
 * in `CAME` and four here, `CAME_WRONG` has twelve phrases. A word added to `BAD` reaches all of
 * these places, one added here only the first two.
 */
const WRONG = [...BAD, "different|opened|অন্য|আলাদা|খোলা|onno|alada|khola"];

/** "It came broken" and "a broken one came", with any mixture of the spellings. */
const CAME_WRONG = CAME.flatMap((came) => WRONG.map((wrong) => `${came} ... ${wrong}`));

/** Questions about what would happen, and about the goods in general. */
const SUPPOSED = [
  "what if",
  "if it|the|my|an|a|i|something|anything",
  "^is|are|do|does|can|will|how",
  "in case",
  "যদি",
  "jodi",
  "হলে|এলে|আসলে|পেলে ... কী|কি",
  "hole|ele|asle|pele ... ki",
];

/** From this number of pieces, a customer buys for a business. */
const BULK = 20;

/**
 * Group 1 is the count, commas included, with at most one space before the unit. The lookahead
 * refuses a unit that goes on as a longer word: in "500 taka", "ta" is followed by "k", so an
 * amount of money isn't taken for 500 pieces. It names marks as well as letters, because Bengali
 * vowel signs are marks. `matchAll` needs the `g` flag and works on a copy of the pattern, so this
 * shared constant keeps no position between messages.
 */
const AMOUNTS =
  /(\d[\d,]*) ?(?:pcs?|pieces?|units?|bottles?|box(?:es)?|sets?|packs?|cartons?|pis|ta|ti|পিস|পিছ|টা|টি|খানা|বোতল|বক্স|কার্টন)(?![\p{L}\p{M}])/gu;

/**
 * Words such as "wholesale" are enough alone. Words such as "shop" or "company" need others with
 * them, as in "for my shop", since customers also use them when they speak of a seller. Built once
 * when the module loads and then used for each message.
 */
const BUSINESS = anyPhrase([
  "wholesale|wholesaler|bulk|reseller|resell|reselling|distributor|dealership|dealer",
  "for|run|own|have my|our|a|the shop|store|business|company|office|salon|parlour|school|restaurant",
  "we are a|an ... need|want|order|looking",
  "i|we run|own|have a|an|our ... shop|store|business|company|salon|restaurant",
  "পাইকারি*|হোলসেল*|ডিলার*",
  "দোকানের|ব্যবসার|ব্যাবসার|অফিসের|পার্লারের জন্য",
  "ব্যবসা*|রিসেল* করতে|করব|করি",
  "রিসেলার*",
  "paikari|holsel|dilar",
  "dokan|shop|office|parlour|salon|restaurant|company er_jonno|er_jonne",
  "dokaner|dukaner|bebshar|bebsar|babsar|officer|parlourer jonno|jonne",
  "bebsha|bebsa|babsa|business korte|korbo|kori",
]);

/**
 * Someone who needs an invoice for their company isn't necessarily buying in bulk. These words
 * therefore cancel a match of `BUSINESS`, though not a large number of pieces.
 */
const PAPERS = anyPhrase(["invoice*|receipt*|bill", "ইনভয়েস*|রসিদ*|বিল", "roshid"]);

/**
 * Either sign is enough: a large count, or business words without a word for an invoice or
 * receipt. Only the text passed in is judged, so a count from an earlier message has no effect.
 */
const buysInBulk = (text: string): boolean => {
  // `\d` matches only the digits 0 to 9, so `latinDigits` has to run before the search; a count in
  // Bengali digits would otherwise be passed over.
  const amounts = latinDigits(plainText(text)).matchAll(AMOUNTS);
  // Commas must go first, because `Number("1,200")` is NaN, and NaN is never at least `BULK`. Each
  // count is compared by itself and they aren't added up: "20 pcs" is large, while "12 pcs and 10
  // boxes" is not, although it makes 22.
  const isLarge = [...amounts].some(([, count = ""]) => Number(count.replaceAll(",", "")) >= BULK);
  // The invoice words weaken only the second sign. "An invoice for my company" gives false, but
  // "an invoice for 50 pcs" gives true, because `isLarge` is already decided.
  return isLarge || (BUSINESS.test(plainText(text)) && !PAPERS.test(plainText(text)));
};

/**
 * The opening of the reply to angry customers, who are then asked for the order number and what
 * happened. It says that the team has been told, so it suits only topics with `forTeam`.
 */
const SORRY = {
  en: "I'm very sorry about this. Our team has been told and answers you right here, usually within a few hours.",
  bn: "খুবই দুঃখিত। আমাদের টিমকে জানিয়েছি, তাঁরা এখানেই উত্তর দেবেন, সাধারণত কয়েক ঘণ্টার মধ্যে।",
};

/** What always reaches a person: complaints, business orders and jobs. */
export const TROUBLE: readonly Topic[] = [
  {
    name: "team/site",
    asks: [
      "website|site|app|ওয়েবসাইট*|সাইট*|অ্যাপ* ... dhukte|khule_na|crash*|slow|freez*|hang*|স্লো|খুলছে_না|খুলে_না|ঢুকতে",
      "coupon|code|website|site|app|page|button|checkout|cart|link ... not|doesnt|isnt|wont|cant|error|problem",
      "কুপন*|কোড*|ওয়েবসাইট*|সাইট*|অ্যাপ*|পেজ*|চেকআউট*|কার্ট* ... কাজ_করছে_না|কাজ_করে_না|হচ্ছে_না|সমস্যা|এরর",
      "coupon|code|website|site|app|page|checkout|cart ... kaj_kore_na|kaj_korche_na|kaj_korse_na|kaj_kortese_na|hocche_na|hoy_na|somossa|error",
    ],
    forTeam: "Something on the site doesn't work for them.",
    says: {
      en: "I'm sorry! Our team looks at it and answers you right here. Please write what you see on the page, such as the exact words.",
      bn: "দুঃখিত! আমাদের টিম দেখে এখানেই উত্তর দেবে। পেজে কী লেখা দেখাচ্ছে, হুবহু লিখে দিন।",
    },
  },
  {
    name: "team/job",
    asks: [
      "job|jobs|hiring|vacancy|vacancies|career|careers|recruit*|internship|intern|cv|resume",
      "work for|with you|zemora",
      "part|full time",
      "designer|developer|editor|moderator|ডিজাইনার|এডিটর ... need|hire|lagbe|niben|লাগবে|নেবেন|নিবেন",
      "lok|driver|delivery_man|rider ... niben|neben|nicchen|lagbe",
      "লোক|ড্রাইভার|ডেলিভারি_ম্যান|রাইডার ... নিবেন|নেবেন|নিচ্ছেন|লাগবে",
      "চাকরি*|চাকুরি*|নিয়োগ*|ইন্টার্ন*|ভ্যাকেন্সি",
      "chakri*|chakuri*|chakori*|niyog",
    ],
    unless: ["jobs tears"],
    forTeam: "They look for a job.",
    says: {
      en: "Thank you for asking! Our team answers you right here. Please write what you would like to do, and how we reach you.",
      bn: "আগ্রহের জন্য ধন্যবাদ! আমাদের টিম এখানেই উত্তর দেবে। কী কাজ করতে চান আর কীভাবে যোগাযোগ করব, লিখে রাখুন।",
    },
  },
  {
    name: "team/wrong",
    asks: [
      ...CAME_WRONG,
      ...WRONG.map((wrong) => `is|are|was|were ... ${wrong}`),
      ...BAD.map((bad) => `my|our|amar|amader|আমার|আমাদের ... ${bad}`),
      "ভেঙে|ভেঙ্গে গেছে|গেসে|গেল|গিয়েছে",
      "venge|bhenge gese|geche|gelo",
      "leaked|melted|shattered|smashed|exploded",
      "nothing|empty|nobody inside",
      "ভিতরে|ভেতরে ... নাই|নেই",
      "vitore|bhitore|vetore ... nai|nei",
      "instead of",
      "but|not ... ordered|asked_for",
      "doesnt|dont|not|wont|isnt|cant|never|stopped work|working|turn|switch|switching|start|starting|open|charge|charging|fit",
      "কাজ|চালু|অন|চার্জ করছে_না|করে_না|করতেছে_না|হচ্ছে_না|হয়_না|হইতেছে_না",
      "চলছে|চলে|চলতেছে|খুলছে না",
      "kaj|chalu|on|charge kore_na|korche_na|korse_na|kortese_na|hoy_na|hocche_na|hosse_na",
      "chole|cholche|choltese na",
      "অর্ডার করিনি|করি_নাই|করি_নি",
      "order kori_nai|korini|kori_ni",
      "ordered ... got|received|came|arrived|sent",
      "only|just got|received",
      "order*|অর্ডার* ... korsi|korchi|korlam|korechi|disi|dichi|dilam|করছি|করেছি|করলাম|দিছি|দিয়েছি|দিলাম ... paisi|paichi|pelam|pailam|aslo|asche|ashche|পাইছি|পেয়েছি|পেলাম|আসছে|এসেছে",
    ],
    unless: [
      ...SUPPOSED,
      "passport|nid|name|spelling|পাসপোর্ট*|এনআইডি*|নাম|নামের|নামটা|বানান*|nam|namer|banan",
      "price*|cost*|charge*|rate|dam|দাম*|খরচ* ... different|alada|onno|আলাদা|অন্য",
      "different price*|cost*|rate",
      "thanks|thank|great|perfect|love|happy|ধন্যবাদ|dhonnobad",
    ],
    forTeam: "Something is wrong with what they got.",
    isComplaint: true,
    says: {
      en: "I'm sorry about that! Our team looks at it right away and answers you here. A photo of the item and its packaging helps them, and your order number.",
      bn: "খুবই দুঃখিত! আমাদের টিম এখনই দেখছে এবং এখানেই উত্তর দেবে। পণ্য ও প্যাকেটের একটি ছবি আর অর্ডার নম্বর দিলে সুবিধা হয়।",
    },
  },
  {
    name: "team/late",
    asks: [
      "havent|hasnt|didnt|not|never|nobody|nothing|no_one|none ... got|get|received|receive|recieved|arrived|arrive|come|came|reached|reach|delivered",
      "says|shows|marked|status delivered ... not|never|nobody|nothing|but|havent|didnt",
      "order|parcel|package|delivery ... late|delayed|lost|stuck",
      "late|delayed|lost|stuck order|parcel|package|delivery",
      "still waiting",
      "someone|somebody else ... received|took|got ... parcel|package|order|item",
      "customs ... my|our order|parcel|package|item",
      "my|our order|parcel|package|item ... customs",
      "amar|আমার ... কাস্টমসে|customs|customse ... atka*|atke|আটক*|আটকে|আটকা*",
      "no|any news|update|updates",
      "খবর|আপডেট নাই|নেই|পাচ্ছি_না|পাইনি",
      "khobor|update nai|nei|pacchi_na|paina",
      "waiting|waited for|since ... days|weeks|months|long",
      "been ... days|weeks|months",
      "month|months ago",
      "days|weeks|months ... already|passed|still|now|gone|over",
      "পার্সেল*|অর্ডার*|পণ্য*|জিনিস*|প্রোডাক্ট*|ডেলিভারি* ... পাইনি|পাই_নি|পাই_নাই|পাইনাই|আসেনি|আসে_নি|আসে_নাই|আসলো_না|এলো_না|পেলাম_না|পাইলাম_না",
      "এখনো|এখনও|এখনও_পর্যন্ত ... পাইনি|পাই_নি|পাই_নাই|পাইনাই|আসেনি|আসে_নি|আসে_নাই|পেলাম_না",
      "দিন|সপ্তাহ|মাস ... হয়ে_গেল*|হয়ে_গেছে|হয়ে_গেসে|হইছে|হইলো|ধরে|পার",
      "parcel*|order*|product*|jinis*|delivery* ... paini|pai_ni|painai|pai_nai|asheni|aseni|ashe_ni|ase_ni|ashe_nai|ase_nai|elo_na|aslo_na|pelam_na|pailam_na",
      "ekhono|akhono|ekhno ... paini|pai_ni|painai|pai_nai|asheni|aseni|ashe_nai|ase_nai|pelam_na|pailam_na",
      "din|soptaho|shoptaho|week|mash|mas ... hoye_gelo|hoye_gese|hoye_geche|hoise|hoilo|dhore|dhoira|par",
    ],
    unless: [
      ...SUPPOSED,
      "taka|money|refund|payment|টাকা*|রিফান্ড*|পেমেন্ট*",
      "seller|application|সেলার*|আবেদন*|abedon",
      "kinte|nite|কিনতে|নিতে chai|চাই",
    ],
    forTeam: "They still wait for a parcel.",
    isComplaint: true,
    // Needs the question, unlike the fixed replies around it, because it can include the state of
    // the customer's orders. The apology and the promise of an answer come first in either case,
    // and only the second paragraph varies.
    says: (question) => {
      // May yield nothing. Then `?.` gives undefined, and `??` puts in the request for an order
      // number with the tracking page, separately for each language. An empty string would not
      // trigger this, so `ordersText` has to return no object when it has nothing to tell.
      const orders = ordersText(question);
      // Built once for both languages, and shown only where the text about the orders is absent.
      const page = `${siteOrigin()}${sitePaths.trackOrder}`;
      return {
        en: `I'm sorry that you are still waiting. Our team looks into it and answers you right here.\n\n${orders?.en ?? `If you have an order number, write it here, or see how far it is:\n${page}`}`,
        bn: `দুঃখিত, এখনো অপেক্ষা করতে হচ্ছে। আমাদের টিম দেখে এখানেই উত্তর দেবে।\n\n${orders?.bn ?? `অর্ডার নম্বর থাকলে এখানে লিখুন, অথবা কতদূর এসেছে দেখুন:\n${page}`}`,
      };
    },
  },
  {
    name: "team/angry",
    asks: [
      "scammer|scammers|thief|thieves|liar|liars|cheater|cheaters|crooks|robbers",
      "scammed|cheated|fooled|robbed me|us|people",
      "worst|terrible|horrible|pathetic|disgusting|useless|shameless",
      "bad|poor|baje|kharap service|support|experience|company|shop",
      "service|support ... garbage|trash|rubbish|slow|worst|bad|poor|baje|kharap|valo_na|bhalo_na|faltu",
      "police|lawyer|court|legal_action|consumer_rights",
      "taka|tk|টাকা niye|nia|nie|নিয়ে bose|boshe|বসে|pala*|পালা*",
      "extra|more money|taka|charge|cash ... asked|asks|wanted|wants|demand*",
      "asked|asks|wanted|wants|demand* ... extra|more money|taka|charge|cash",
      "বাড়তি|অতিরিক্ত|বেশি ... টাকা ... চাইছে|চায়|চেয়েছে|চাইতেছে|নিছে|নিয়েছে|নিল",
      "barti|extra|beshi ... taka|tk ... chaise|chay|chaiche|chaitese|nise|niyeche|nilo",
      "disappointed|frustrated|fed_up|angry|rude",
      "you|they|people ... slow|late|careless",
      "fuck*|shit*|bitch*|bastard*|idiot*|stupid",
      "want|give|need|return my|the|a money|taka|refund",
      "money|taka back now|please|immediately",
      "টাকা ফেরত চাই|দিন|দেন|দাও|লাগবে",
      "taka|tk ferot|ferat|feroth chai|den|din|dao|lagbe",
      "nobody|no_one ... answers|answer|replies|helps|picks|cares",
      "no|nobody|never|not|none reply|replies|replying|response|answer|answers|responds",
      "ফোন*|কল* ... ধরে_না|ধরেন_না|ধরেনা|ধরছে_না|ধরেন_নাই",
      "বাল|বালের|শালা|হারাম*|কুত্তা*|মাদার*",
      "দেরি|লেট করেন|করছেন|করে",
      "চোর|চোরের|প্রতারক*|বাটপার*|চিটার*|ধান্দাবাজ*|জোচ্চোর|ফালতু",
      "মেরে|মাইরা|খেয়ে দি*|দেয়*|দেছ*|ফেল*",
      "ঠকিয়ে*|ঠকাই*|ঠকাল*|ঠকলাম",
      "পুলিশ*|মামলা*|ভোক্তা*",
      "সার্ভিস*|সেবা*|ব্যবহার* ... খারাপ|বাজে|ভালো_না|জঘন্য",
      "খারাপ|বাজে|জঘন্য সার্ভিস|সেবা|অভিজ্ঞতা|ব্যবহার",
      "উত্তর|রিপ্লাই|জবাব|সাড়া ... নাই|নেই|পাচ্ছি_না|পাইনি|পাই_না|দিচ্ছেন_না|দেন_না|দেয়_না",
      "phone|fone|call ... dhore_na|dhoren_na|dhorena|dhore_nai",
      "bal|baler|shala|haram*|kutta*|madar*",
      "late|deri koren|korchen|korsen|kore",
      "chor|protarok|batpar|cheater|dhandabaj|dhandabaz|faltu",
      "mere|maira dis*|dich*|diy*|khais*",
      "thokai*|thokay*|thokaise",
      "mamla|vokta",
      "valo|bhalo na|nai ... service",
      "reply|response|uttor|answer ... nai|pai_na|paina|den_na|dey_na|dicchen_na|dissen_na",
    ],
    unless: ["^are|is|r you|u|it|this|they|zemora|apnara", "কি না|নাকি", "হারলে|harle"],
    forTeam: "They are angry.",
    isComplaint: true,
    says: {
      en: `${SORRY.en} Please write your order number and what happened.`,
      bn: `${SORRY.bn} অর্ডার নম্বর আর কী হয়েছে, লিখে রাখুন।`,
    },
  },
  {
    name: "team/seller",
    forTeam: "It is about their own shop or products.",
    says: {
      en: "Our team looks at your shop and answers you right here. Please write its name, and which product or payout it is about.",
      bn: "আমাদের টিম আপনার শপটি দেখে এখানেই উত্তর দেবে। শপের নাম আর কোন পণ্য বা পেমেন্টের কথা, লিখে দিন।",
    },
  },
  {
    name: "team/business",
    // Stands after the complaints, so "25 pcs arrived broken" is handled as wrong goods and not as
    // a new order. It still comes before the price entries of `TOPICS`, so "how much for 50 pcs?"
    // goes to the business team instead of getting the price of an item. It needs no `unless`,
    // because `buysInBulk` already makes the exception for invoices.
    asks: ({ text }) => buysInBulk(text),
    forTeam: "They want to buy for a business, or many pieces.",
    // Names no price, since the team works it out for the whole lot, and asks for what they need
    // to do so: products, amounts and a way to reach the customer. As a function, it calls
    // `siteOrigin()` only when the answer is needed.
    says: () => ({
      en: `Our business team works out a price for the whole lot and writes it to you here. Which products do you need, how many, and how do we reach you? More about business orders:\n${siteOrigin()}${sitePaths.consult}`,
      bn: `আমাদের বিজনেস টিম পুরো লটের দাম হিসাব করে এখানেই জানাবে। কোন পণ্য কতটি লাগবে আর কীভাবে যোগাযোগ করব, লিখুন। ব্যবসার অর্ডার নিয়ে আরও জানুন:\n${siteOrigin()}${sitePaths.consult}`,
    }),
  },
];
