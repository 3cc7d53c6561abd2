import {
  accountPaths,
  auctionPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  sitePaths,
} from "../../../src/base/paths";
import { toBengaliDigits } from "../../../src/lib/numbers";
import { FIGURES } from "../../../src/site/pages/figures";
import { OFFICE_QUESTION, OFFICE_TEXT } from "./office";
import type { HelpTopic } from "./topic";

const { affiliate, auction, contact, delivery, returns, selling, wallet, zemBid } = FIGURES;
const bn = toBengaliDigits;

/** The most common questions. Specific topics come first. */
export const COMMON_QUESTIONS: readonly HelpTopic[] = [
  {
    asks: [
      "otp|pin|password|ওটিপি|পিন|পাসওয়ার্ড ... ask*|want*|chai*|chay*|চাই*|চায়*|চেয়েছে",
      "call|message|sms|email ... real|fake|really|from_zemora",
    ],
    unless: ["review*"],
    help: "How do I know that a message really comes from Zemora?",
    page: sitePaths.contact,
  },
  {
    asks: ["what ... zem shop", "zem|জেম shop|শপ ki|mane|কি|কী|মানে"],
    help: "What is Zem Shop?",
    page: shopPaths.home,
  },
  {
    asks: ["what ... zem auction", "zem|জেম auction|অকশন ki|mane|কি|কী|মানে"],
    help: "What is Zem Auction?",
    page: auctionPaths.home,
  },
  {
    asks: ["what ... zem bid", "zem|জেম bid|বিড ki|mane|কি|কী|মানে"],
    help: "What is Zem Bid?",
  },
  {
    asks: [
      "what ... zem proxy",
      "zem|জেম proxy|প্রক্সি ki|mane|কি|কী|মানে",
      "what ... do|does you|zemora do",
      "about your_company|zemora|you_guys",
      "apnara|apnader|zemora ki koren|kaj|kore",
      "আপনারা|আপনাদের কী|কি করেন|কাজ",
      "আপনাদের কাজ*",
    ],
    unless: ["your_company license|licence", "have|sell|need"],
    help: "How does Zem Proxy buying work?",
    page: sitePaths.howItWorks,
  },
  {
    asks: [
      "lost|lose|insured|harai*|harie*|হারা*|হারি* ... parcel|package|order|product|পার্সেল*|পণ্য*|অর্ডার*",
    ],
    help: "What if my parcel is lost or damaged on the way?",
  },
  {
    asks: ["notify|tell|inform|janaben|জানাবেন|জানাবে ... stock|স্টক*", "back in stock"],
    help: "Why do you show items that are sold out?",
    page: accountPaths.wishlist,
  },
  {
    asks: [
      "plane|flight|air|train|bus|concert ticket*",
      "visa ... japan*|apply|process*|kore|korte|lagbe",
      "japan*|student|tourist|work visa",
      "hotel|loan|loans",
      "exchange|convert|send|transfer ... yen|currency|money|taka ... yen|japan|taka",
      "ভিসা*|টিকেট*|টিকিট*|হোটেল*|লোন",
      "টাকা ... ভাঙ*|বদলে ইয়েন",
      "ticket* ... kat*",
    ],
    unless: ["visa card|debit|credit", "debit|credit card", "ভিসা কার্ড*"],
    help: "What is inside a Zem Proxy price?",
    says: {
      en: "Sorry, we don't offer that. Zemora buys goods in Japan and delivers them in Bangladesh.",
      bn: "দুঃখিত, এই সেবা আমাদের নেই। Zemora জাপান থেকে পণ্য কিনে বাংলাদেশে পৌঁছে দেয়।",
    },
  },
  {
    asks: [
      "china|chinese|india|indian|korea|korean|thailand|taiwan|pakistan|turkey ... theke|buy|order|bring|get|ship|deliver",
      "from|in|to|at china|india|korea|thailand|taiwan|pakistan|turkey",
      "চীন|চায়না|ভারত|ইন্ডিয়া|কোরিয়া|থাইল্যান্ড|পাকিস্তান|তুরস্ক থেকে",
      "আমেরিকা|লন্ডন|দুবাই theke|থেকে আনেন|আনবেন|আনা|anen|anben|ana",
      "america|usa|london|dubai theke anen|anben|ana",
      "bring|buy|import|order from usa|america|uk|europe|dubai",
      "ship|deliver|send to ... london|uk|usa|america|dubai|malaysia|qatar|abroad|overseas",
      "bangladesh|bd to japan",
      "bangladesh|dhaka theke japan*",
      "বাংলাদেশ|ঢাকা থেকে জাপানে",
      "চীনের|চায়নার|ভারতের|ইন্ডিয়ার|কোরিয়ার|কোরিয়ান পণ্য|জিনিস|মাল",
    ],
    help: "Which marketplaces can I order from?",
    says: {
      en: "No, only from Japan, and we deliver only in Bangladesh. If a Japanese shop has it, send us the link:",
      bn: "না, আমরা শুধু জাপান থেকে আনি আর শুধু বাংলাদেশে ডেলিভারি দিই। জাপানের কোনো শপে থাকলে লিংক দিন:",
    },
    page: proxyPaths.request,
  },
  {
    asks: [
      "add|put|load|deposit|recharge|top_up|topup ... wallet",
      "wallet ... add|top_up|topup|recharge|load",
      "ওয়ালেট* ... টাকা ঢুকা*|ঢোকা*|রাখ*|ভর*|যোগ|অ্যাড|এড|জমা",
      "wallet* ... taka|tk dhuka*|rakh*|vor*|joma|add",
    ],
    help: "What is Zem Wallet?",
    says: {
      en: "You can't pay money into your wallet. It fills with refunds, points and rewards, and you pay for orders with bKash, Nagad or a bank transfer:",
      bn: "Wallet-এ নিজে টাকা জমা দেওয়া যায় না। রিফান্ড, পয়েন্ট আর পুরস্কার সেখানে আসে। অর্ডারের টাকা বিকাশ, নগদ বা ব্যাংক ট্রান্সফারে দেবেন:",
    },
    page: accountPaths.wallet,
  },
  {
    asks: [
      "which|what|my|right|find|know|choose ... size",
      "size ... chart|guide|table|know|choose|japanese|japan",
      "will ... fit me",
      "fit me",
      "সাইজ*|মাপ* ... বুঝ*|জান*|কীভাবে|কিভাবে|কোন|চার্ট",
      "কোন সাইজ*|মাপ*",
      "size*|map ... bujh*|jan*|kivabe|kon|chart",
      "kon size*|map",
    ],
    help: "The Amazon Japan page is in Japanese, so how do I choose?",
    says: {
      en: "Japanese sizes run small: an L there is close to an M here. Measure something that fits you and compare the centimetres with the table on the product's page. Or write us the numbers with the product's link, and our team compares them before you pay.",
      bn: "জাপানি সাইজ একটু ছোট হয়: সেখানকার L এখানকার M-এর কাছাকাছি। গায়ে ঠিক হয় এমন একটি মেপে পণ্যের পেজের চার্টের সাথে সেন্টিমিটার মেলান। অথবা পণ্যের লিংকসহ মাপ লিখে দিন, টাকা দেওয়ার আগে আমাদের টিম মিলিয়ে দেখবে।",
    },
  },
  {
    asks: [
      "ডিপোজিট*|জামানত*",
      "deposit*",
      "বিড*|নিলাম* ... হার*|হের*|না_জিত*|না_পেলে|না_পাই",
      "bid|auction|nilam* ... lose|losing|lost|hare|harle|harai|here|na_jit*|na_pele|na_pai",
    ],
    help: "What happens to my deposit if I don't win?",
    says: {
      bn: `না জিতলে ${bn(zemBid.depositBackHours)} ঘণ্টার মধ্যে ডিপোজিট ফেরত পাবেন। চাইলে Wallet-এ ক্রেডিট হিসেবে রাখতে পারেন, পরের বিডে সাথে সাথে কাজে লাগবে।`,
    },
  },
  {
    asks: ["lite|লাইট ... পাঠা*|দেব*|দিব*", "lite ... patha*|dibo|debo", "send|give ... lite"],
    help: "Can I send Zem Lite to a friend?",
    says: {
      bn: `হ্যাঁ, ${bn(wallet.leastGift)} থেকে, দিনে ${bn(wallet.mostGifts)} পর্যন্ত। Wallet-এ বন্ধুর ইমেইল বা Wallet ID লিখুন। আইডি দেখতে এমন: ZEM-XXXXXX।`,
    },
    page: accountPaths.wallet,
  },
  {
    asks: [
      "how long|when|koto ... confirm|confirmed|confirmation",
      "কত|কখন ... কনফার্ম*",
      "confirm hote|hoite ... koto",
    ],
    help: "How long does it take to confirm my payment?",
  },
  {
    asks: [
      "see|find|check|view ... my|old|past orders|history",
      "order history",
      "আগের অর্ডার*",
      "ager order*",
    ],
    help: "Where do I find my orders, bids and wishlist?",
    page: accountPaths.orders,
  },
  {
    asks: [
      "message|contact|ask|write|question|talk ... seller",
      "বিক্রেতা*|সেলার* ... মেসেজ|প্রশ্ন|কথা|জিজ্ঞেস",
      "seller|bikreta* ... message|proshno|kotha|jiggesh",
    ],
    help: "Can I ask the seller something before I buy?",
  },
  {
    asks: [
      "account ... free|open|create|make|need",
      "অ্যাকাউন্ট*|একাউন্ট* ... খুল*|লাগ*",
      "account* ... khul*|lagbe|lage",
    ],
    unless: ["seller*|সেলার*|বিক্রেতা*", "delete|close|ডিলিট*|বন্ধ"],
    help: "Do I need an account?",
  },
  {
    asks: [
      "why|compare* ... price|prices|cost|expensive|high",
      "too expensive|high|costly",
      "why|price* ... different|changed|increased|went_up|higher",
      "দাম* বেশি|এত",
      "dam* besi|beshi|eto",
      "দাম* ... বাড়*|বেড়ে*",
      "dam* ... bare|barse|barche|barlo|bereche|bere",
    ],
    help: "What is inside a Zem Proxy price?",
  },
  {
    asks: [
      "what ... zem lite|money|wallet",
      "zem lite|money|wallet ki|কী|কি",
      "lite ... money|মানি",
      "money|মানি ... lite|লাইট",
    ],
    help: "What is Zem Wallet?",
    page: accountPaths.wallet,
  },
  {
    asks: [
      "customs ... refund|back",
      "refund|money ... customs",
      "কাস্টম* ... ফেরত",
      "টাকা ... কাস্টম*",
      "custom|customs|customse ... ferot",
    ],
    help: "Do you refund items that customs holds or takes away?",
  },
  {
    asks: [
      "customs ... hold|holds|held|seize|seizes|seized|take|takes|took|keep|keeps|confiscat*|stuck|stop|stops|stopped|problem",
      "stuck|held|stopped ... customs",
      "কাস্টম* ... আটক*|আটকা*|জব্দ*|ধর*|সমস্যা|ঝামেলা",
      "custom|customs|customse ... atka*|atke|jobdo|dhor*|niye|somossa|jhamela",
    ],
    help: "Who is responsible if customs holds my parcel?",
  },
  {
    asks: [
      "trade|business|company license|licence|registration|licences",
      "registered|real company|business",
      "ট্রেড|ব্যবসার লাইসেন্স",
      "লাইসেন্স|রেজিস্ট্রেশন|রেজিস্টার্ড|নিবন্ধিত",
      "license|licence|registration ache|achhe|ase",
    ],
    help: "How do I know that a message really comes from Zemora?",
    says: {
      en: "Everything about the company behind Zemora is here:",
      bn: "Zemora কোন প্রতিষ্ঠানের, সব তথ্য এখানে:",
    },
    page: sitePaths.company,
  },
  {
    asks: [
      "advance|upfront|installment*|instalment*|emi|half|partial*",
      "pay|money|payment ... before|first|later|after|full",
      "before|first|later|after ... pay",
      "when ... pay",
      "কিস্তি*|ইএমআই|অগ্রিম|অ্যাডভান্স|এডভান্স|অর্ধেক",
      "আগে|পরে টাকা|পেমেন্ট",
      "টাকা|পেমেন্ট আগে|পরে|কখন|কবে",
      "age|agei|pore taka|tk|payment|pay",
      "taka|tk|payment|pay age|agei|pore|kokhon|kobe",
      "kisti*|ogrim|agam|ordhek",
    ],
    unless: [
      "refund*|return*|ferot*|ফেরত*|pabo|paba|পাব|পাবো",
      "win|winning|won|jit*|জিত*",
      "hand|door|delivery|arriv*|home|cash|safe|bid*|হাতে|ক্যাশ|বিড*|নিলাম*|hate|nilam*",
    ],
    help: "When do I pay for a Zem Proxy order?",
    says: {
      en: "For something from Japan you see the full price first. Then you pay at least half of it, we buy the item, and you pay the rest before delivery. Monthly instalments aren't possible. Zem Shop orders are paid right after you place them, some of them in cash on delivery.",
      bn: "জাপানের পণ্যে আগে পুরো দাম দেখবেন। এরপর অন্তত অর্ধেক টাকা দিলে আমরা কিনি, বাকিটা ডেলিভারির আগে। মাসিক কিস্তি নেই। Zem Shop-এর অর্ডারে অর্ডার করেই পেমেন্ট করতে হয়, কিছু অর্ডারে ক্যাশ অন ডেলিভারি আছে।",
    },
  },
  {
    asks: [
      "medicine*|medication*|vitamin*|supplement*|tablets|pills|collagen",
      "ওষুধ*|ঔষধ*|ভিটামিন*|সাপ্লিমেন্ট*|কোলাজেন",
      "oshudh*|osudh*|oushodh|ousud",
    ],
    help: "Can I order supplements or medicine?",
  },
  {
    asks: [
      "weapon*|gun|guns|knife|knives|sword|explosive*|drone|drones|alcohol|whisky|wine|cigarette*|tobacco|vape*|battery|batteries|perfume*|lighter|fireworks|walkie*|gold|jewellery|jewelry",
      "অস্ত্র*|ছুরি*|ড্রোন*|মদ|সিগারেট*|ব্যাটারি*|পারফিউম*|আতর|আতশবাজি|সোনা|সোনার|স্বর্ণ*",
      "ostro|churi|sigaret*|parfium|atorbaji",
      "নিষিদ্ধ|নিষেধ",
      "nishiddho|prohibited|forbidden|banned|illegal|allowed",
      "cant|not ... import|bring|ship",
    ],
    unless: ["do you have|sell", "আছে", "ache|achhe|ase", "battery health|life|backup"],
    help: "What items are prohibited?",
    says: {
      en: "Some things can't be brought at all: weapons, explosives, drugs, toxic chemicals and counterfeits. Others, such as alcohol, perfume, batteries, drones and blades, have limits or need papers. Send us the item's link: we check it and tell you before you pay anything. The full list:",
      bn: "অস্ত্র, বিস্ফোরক, মাদক, বিষাক্ত রাসায়নিক ও নকল পণ্য আনা যায় না। মদ, পারফিউম, ব্যাটারি, ড্রোন বা ছুরির মতো কিছু জিনিসে সীমা আছে বা কাগজ লাগে। পণ্যের লিংক দিন, টাকা দেওয়ার আগেই আমরা দেখে জানাব। পুরো তালিকা:",
    },
    page: sitePaths.prohibited,
  },
  {
    asks: [
      "by|through|via air|sea|ship|plane|flight|cargo",
      "প্লেনে|বিমানে|জাহাজে|এয়ারে|শিপে",
      "plane|air|jahaj|jahaje|bimane e|naki|diye",
      "air|plane ... ship|sea|jahaj*",
    ],
    help: "How does an item travel from Japan to Bangladesh?",
  },
  {
    asks: [
      "live|living|am|stay|staying|from abroad|overseas|usa|uk|dubai|saudi|malaysia|canada|australia|italy",
      "বিদেশ*|প্রবাসী*|প্রবাস*|দুবাই*|সৌদি*|মালয়েশিয়া*|কাতার*|ওমান*|আমেরিকা*|লন্ডন*|ইতালি*|কানাডা*",
      "dubai|soudi|saudi|malaysia|qatar|oman|america|london|italy ... thaki|theke",
      "bidesh|bideshe|probashi*|probash*",
    ],
    unless: ["tax|vat|customs|duty|ট্যাক্স*|ভ্যাট*|কাস্টম*|শুল্ক*"],
    help: "Is the service useful for students and people living abroad?",
  },
  {
    asks: [
      "password*",
      "cant|cannot|unable log|login|sign",
      "পাসওয়ার্ড*|লগইন|লগ_ইন|সাইন_ইন",
      "login|log_in|sign_in ... pari_na|parchi_na|hocche_na|hoy_na",
    ],
    help: "Do I need an account?",
    says: {
      en: "Type your email address on the sign-in page and tap “Forgot your password?”. We send you a link to choose a new one:",
      bn: "সাইন ইন পেজে আপনার ইমেইল লিখে “পাসওয়ার্ড ভুলে গেছেন?” চাপুন। নতুন পাসওয়ার্ড দেওয়ার লিংক পাঠাব:",
    },
    page: accountPaths.signIn,
  },
  {
    asks: ["warranty|warrenty|guarantee*", "ওয়ারেন্টি*|গ্যারান্টি*|গ্যারেন্টি*", "waranti|garanti|guaranty"],
    unless: ["money back"],
    help: "What about returns and warranty for Amazon Japan items?",
    says: {
      en: "Makers' warranties of things from Japan usually hold in Japan only, so ask us before you buy expensive electronics. If an item arrives damaged or wrong, you get your money back. Our team in Japan opens and checks every item before it leaves, and we buy no counterfeits.",
      bn: "জাপানের পণ্যে কোম্পানির ওয়ারেন্টি সাধারণত শুধু জাপানেই চলে, তাই দামি ইলেকট্রনিকস কেনার আগে আমাদের জিজ্ঞেস করুন। পণ্য নষ্ট বা ভুল এলে টাকা ফেরত পাবেন। জাপান থেকে পাঠানোর আগে আমাদের টিম প্রতিটি পণ্য খুলে দেখে, নকল পণ্য আমরা কিনি না।",
    },
  },
  {
    asks: [
      "how much|balance ... wallet",
      "wallet ... balance",
      "ওয়ালেট* কত",
      "ওয়ালেট* ... ব্যালান্স|ব্যালেন্স|কত",
      "wallet* ... koto",
    ],
    unless: ["koto din", "কত দিন|সময়", "how long", "tul*|তুল*|withdraw*|উইথড্র*"],
    help: "What is Zem Wallet?",
    says: {
      en: "Your wallet shows how much Zem Money and Zem Lite you have, with every payment:",
      bn: "আপনার Wallet-এ কত Zem Money আর Zem Lite আছে, এখানে দেখুন:",
    },
    page: accountPaths.wallet,
  },
  {
    asks: [
      "pay|use|spend|buy with|from|using my|the|zem wallet",
      "ওয়ালেট* ... দিয়ে|থেকে ... কিন*|পেমেন্ট|পে|অর্ডার",
      "wallet* ... diye|theke ... kin*|pay|payment|order",
    ],
    help: "Can I pay with my wallet?",
  },
  {
    asks: [
      "exchange|swap",
      "too tight|small|big|large|loose|short|long",
      "size ... fit|small|big|large|change",
      "changed my mind",
      "dont|didnt like",
      "সাইজ*|মাপ* ... ছোট|বড়|বদল*|পাল্ট*|মিল*",
      "বদলে|পাল্টে নিতে|দিতে|নেওয়া|দেবেন|দিবেন|দেন",
      "পছন্দ ... না",
      "size*|map ... choto|boro|bodla*|bodle|palta*|palte|na_mil*|mile_na",
      "bodle|palte nite|dite|diben|den|neya",
      "বদলানো|পাল্টানো|বদলাতে|পাল্টাতে যাবে|যায়|পারব|চাই",
      "bodlano|paltano|bodlate|paltate jabe|jay|parbo|chai",
      "pochondo ... na|nai",
      "পছন্দ ... হয়নি|নাই|হয়_নাই",
    ],
    unless: ["cancel*|বাতিল*|batil*|ক্যান্সেল*"],
    help: "Can I return something from Zem Shop or Zem Auction?",
    says: {
      en: "Sorry, a wrong size or a change of mind can't be returned. If the item is damaged, wrong or not as described, ask for a return within 7 days of delivery, on the order's page:",
      bn: "দুঃখিত, সাইজ না মিললে বা পছন্দ না হলে ফেরত নেওয়া যায় না। পণ্য নষ্ট, ভুল বা বর্ণনার সাথে না মিললে ডেলিভারির ৭ দিনের মধ্যে অর্ডারের পেজ থেকে রিটার্ন চান:",
    },
    page: accountPaths.orders,
  },
  {
    asks: [
      "not|wont|away ... home",
      "miss|missed ... delivery|courier|call",
      "বাসায়|বাড়িতে ... থাকব_না|না_থাক*",
      "basay|barite ... thakbo_na|na_thak*",
    ],
    help: "What if I am not at home when the courier comes?",
  },
  {
    asks: [
      "hidden fee|fees|charge|charges|cost|costs",
      "দাম* ... আগে_জান*|আগে_দেখ*|পরে_বাড়*|লুকানো",
      "dam* ... age_jan*|age_dekh*|pore_bar*",
      "price|cost ... increase_later|change_later|before_i_pay|beforehand",
    ],
    help: "Are there any hidden fees?",
  },
  {
    asks: [
      "deliver*|send|parcel ... my office|workplace|hostel|university|college|shop",
      "অফিসে|হোস্টেলে ... ডেলিভারি|পাঠা*",
      "office_e|officee|hostel_e ... delivery|patha*",
      "another|different|other|friends|elses|someones address|name|person",
      "অন্য|অন্যের|কারও|কারো ঠিকানা*|নাম*|জন*",
      "onno|onner|karo thikana*|address|name|nam|name|jon*",
      "onno karo nam|name|thikana*",
    ],
    help: "Can I send it to another address than my own?",
  },
  {
    asks: [
      "together|combine|one_box|one_parcel",
      "একসাথে|একসঙ্গে|এক_সাথে ... পাঠা*|আন*|অর্ডার|লিংক",
      "লিংক|পণ্য|জিনিস ... একসাথে|একসঙ্গে|এক_সাথে",
      "eksathe|ek_sathe ... patha*|an*|order|link",
      "link|product|jinis ... eksathe|ek_sathe",
      "several|multiple|many|more items|products|links|things",
      "কয়েকটা|কয়েকটি|একাধিক|অনেকগুলো লিংক|পণ্য|জিনিস",
      "koyekta|onekgula|onekgulo link|product|jinis",
    ],
    help: "Can I order several items at once?",
    page: proxyPaths.request,
  },
  {
    asks: [
      "app|apps ... have|download|install|android|iphone|ache|ase",
      "have ... app",
      "অ্যাপ ... আছে|ডাউনলোড",
    ],
    help: "How do I turn on notifications on my phone or computer?",
    says: { en: "You get our apps here:", bn: "আমাদের অ্যাপ এখানে পাবেন:" },
    page: sitePaths.download,
  },
  {
    asks: [
      "reschedule",
      "deliver*|delivery ... another|other|later day|date|time",
      "ডেলিভারি* ... অন্য_দিন|পরে|তারিখ",
    ],
    help: "Can I reschedule my delivery?",
  },
  {
    asks: [
      "discount*|offer|offers|sale",
      "ছাড়|ডিসকাউন্ট*|অফার*",
      "discount|offer|char",
      "negotiable|negotiate|bargain*|last_price",
      "কম রাখ*|নেন|নেবেন|হবে_না",
      "কমানো|কমাবেন|কমান",
      "kom rakh*|nen|neben|hobe_na",
      "komano|komaben|koman",
    ],
    unless: ["how do you|price offer", "do|can you offer", "affiliate*"],
    help: "How do I use a coupon?",
    says: {
      en: "Reduced products carry their old price beside the new one, and coupons are shown at the checkout. What is on offer now:",
      bn: "ছাড়ের পণ্যে আগের দামও দেখা যায়, আর কুপন চেকআউটে দেখানো হয়। এখনকার অফার দেখুন:",
    },
    page: shopPaths.home,
  },
  {
    asks: ["1|one|per kg|kilo|kilogram", "kg|kilo|weight", "কেজি*|ওজন*", "ojon|kgte"],
    help: "Are there limits on weight and size?",
    says: {
      en: "The flight from Japan is priced by the kind of item and its weight, and it is already in the price that we show you. The charges for each kind are on this page:",
      bn: "জাপান থেকে আনার চার্জ পণ্যের ধরন আর ওজন অনুযায়ী, আমাদের দেখানো দামের মধ্যেই থাকে। কোন ধরনের পণ্যে কত, এখানে দেখুন:",
    },
    page: sitePaths.pricing,
  },
  {
    asks: [
      "service|zemora|your fee|fees|charge|charges|commission",
      "সার্ভিস চার্জ*|ফি*",
      "service charge|fee",
    ],
    help: "How is the price calculated?",
  },
  {
    asks: [
      "কোন কোন",
      "কোন শপ*|সাইট*|দোকান*",
      "which|what shops|sites|stores|websites|platforms",
      "kon kon",
      "kon shop|site*",
    ],
    help: "Which marketplaces can I order from?",
    says: {
      bn: "Amazon Japan, Rakuten, Mercari, Yahoo! Auctions, UNIQLO, MUJI-সহ জাপানের প্রায় সব অনলাইন শপ থেকে কিনতে পারেন। লিংক থাকলে সাধারণত আমরা কিনে দিতে পারি।",
    },
  },
  {
    asks: [
      "send|give|paste|share|submit ... link",
      "link* ... send|dibo|debo|dite|pathabo|kothay",
      "লিংক* ... দেব|দিব|পাঠাব|কোথায়",
      "buy|bring|order|get|find|purchase ... for me|us",
      "can|could|will|do you buy|bring|order|get|import",
      "can|could i buy|order|import|get ... from|in japan",
      "possible to buy|order|import|bring|get",
      "from japan|japanese ... possible",
      "want|wants|need|needs ... from japan|tokyo|osaka|japanese",
      "জাপান থেকে ... আনেন|আনান",
      "japan theke ... anen|ano|anan",
      "এনে|আনিয়ে|কিনে দিতে|দেন|দিবেন|দেবেন|দেওয়া|দিবা",
      "আনা যাবে|যায়|সম্ভব",
      "আনতে পার*",
      "আনতে|আনাতে|আনাইতে চাই",
      "ante|anate|anaite|anaite chai",
      "আনবেন|anben",
      "ene|ane|aniye|kine dite|diben|deben|den|dao|daw|dewa",
      "ana jabe|jay|jai|somvob",
      "ante parb*|parv*|pari",
    ],
    unless: [
      "how long|many",
      "কত দিন|কতদিন",
      "koto din",
      "buy old|my|our|from_me|from_us",
      "affiliate*|অ্যাফিলিয়েট*|এফিলিয়েট*",
      "site|sites|shops|websites|other sellers|negotiate|resell|digital|several",
    ],
    help: "Can you buy from a Japanese shop that is not on your list?",
    says: {
      en: "Yes, we buy almost anything that is sold in a Japanese online shop. Paste its link here, and you see the full price in Taka. We check before you pay whether it may be brought to Bangladesh:",
      bn: "জি, জাপানের অনলাইন শপে যা বিক্রি হয় তার প্রায় সবই কিনে এনে দিই। পণ্যের লিংক এখানে দিন, পুরো দাম টাকায় দেখবেন। বাংলাদেশে আনা যাবে কি না, টাকা দেওয়ার আগেই দেখে জানাই:",
    },
    page: proxyPaths.request,
  },
  {
    asks: [
      "how long|many|soon ... stock|shop|inside|dhaka",
      "how long|many|soon ... zem shop",
      "কত দিন*|কতদিন ... স্টক*|ঢাকার_ভিতরে",
      "koto din|dine ... stock*|dhakar_vitore",
    ],
    unless: ["japan|জাপান*"],
    help: "How long does a Zem Shop order take?",
  },
  {
    asks: [
      "pick|collect ... up|myself|order|parcel",
      "কীভাবে|কিভাবে পাব|পাবো",
      "kivabe|kemne pabo",
      "নিজে|গিয়ে ... নিতে|নেব|নিব",
      "nije|giye ... nite|nibo|nebo",
    ],
    help: "How can I receive my order in Bangladesh?",
  },
  {
    asks: [
      "অফিস*|শোরুম*|আউটলেট*",
      "আপনাদের|তোমাদের|দোকানের|শপের ... ঠিকানা*",
      "ঠিকানা|ঠিকানাটা কি|কী|কোথায়|কই|দেন|দিন|দাও|বলুন|বলেন",
      "^ঠিকানা|address|thikana$",
      "office|location|showroom|outlet",
      "physical|offline shop|store",
      "visit|come_to ... store|shop|you",
      "store|shop ... visit",
      "your|apnader|tomader|shop|shoper|company ... address|thikana",
      "address|thikana ki|koi|kothay|den|din|dao|bolen|please|pls",
      "where ... shop|store|located|you",
      "দোকান*|শোরুম* ... কোথায়|কই",
      "shop|dokan|store ... kothay|kothai|koi",
    ],
    unless: ["web|website*|ওয়েবসাইট*|email|ইমেইল", "invoice*|receipt*|bill", "ইনভয়েস*|রসিদ*|বিল"],
    help: OFFICE_QUESTION,
    says: { en: OFFICE_TEXT, bn: OFFICE_TEXT },
  },
  {
    asks: [
      "অ্যাকাউন্ট|একাউন্ট|আইডি ... ডিলিট*|মুছ*|বন্ধ",
      "delete|close|remove ... account|data",
      "account|id delete|bondho|muche*",
    ],
    help: "How do I delete my account?",
    says: {
      bn: `চ্যাটে বা ইমেইলে লিখুন “delete my data”। আপনিই লিখেছেন কি না মিলিয়ে দেখে ${bn(contact.dataDeletionDays)} দিনের মধ্যে আপনার মেসেজ, প্রোফাইল আর ব্যক্তিগত তথ্য মুছে দেব। আইন অনুযায়ী যা রাখতে হয়, যেমন পেমেন্টের হিসাব, শুধু তা থাকবে।`,
    },
  },
  {
    asks: [
      "টাকা|ব্যালান্স|মানি ... তুল*|তোলা*|উত্তোলন*|উঠাব*|উঠাতে|উঠানো|ওঠাব*|ওঠানো",
      "উইথড্র*",
      "taka|tk|balance|money|wallet* ... tulbo|tulte|tola|tolbo|uthabo|uthate|uthano|nibo|nebo|nite",
      "ওয়ালেট* ... নেব|নিব|নিতে|তুল*|তোলা*|বিকাশে",
      "wallet ... to|into bkash|bank|nagad",
      "withdraw*",
    ],
    help: "How do I withdraw money from my wallet?",
    says: {
      bn: `Wallet খুলে Zem Money তুলতে পারেন, একবারে ${bn(wallet.leastWithdrawal)} থেকে ${bn(wallet.mostWithdrawal)}। একটি রিকোয়েস্ট শেষ হলে আরেকটি দেওয়া যায়। ${bn(wallet.withdrawalWorkingDays)} কর্মদিবসের মধ্যে পাঠিয়ে দিই, কোনো চার্জ নেই।`,
    },
    page: accountPaths.wallet,
  },
  {
    asks: [
      "রেফার*|আমন্ত্রণ*",
      "refer|referral*|invite|inviting",
      "বন্ধু* ... কোড*",
      "bondhu*|friend* ... code",
    ],
    help: "What do I get for inviting a friend?",
    says: {
      bn: `বন্ধুর প্রথম অর্ডার ডেলিভারি হলে আপনি পাবেন ${bn(wallet.referral)} Zem Money। আপনার কোড ব্যবহার করলে বন্ধু সাথে সাথে পাবেন ${bn(wallet.welcome)} Zem Lite। কোডটি আপনার Wallet-এ আছে।`,
    },
    page: accountPaths.wallet,
  },
  {
    asks: ["পয়েন্ট*", "point|points"],
    help: "How do I earn points?",
    says: {
      bn: `অর্ডার ডেলিভারি হলে যত টাকা দিয়েছেন তার ${bn(wallet.points)} Zem Lite হয়ে ফেরত আসে। সব মিলিয়ে ${bn(wallet.pointsTier)} কেনাকাটার পরে ${bn(wallet.laterPoints)}।`,
    },
  },
  {
    asks: ["কুপন*|প্রোমো*", "coupon*|promo*|voucher*"],
    help: "How do I use a coupon?",
    says: {
      bn: "চেকআউটে কুপনের কোড লিখুন, অথবা সেখানে দেখানো কুপন বেছে নিন। এক অর্ডারে Zemora-র একটি কুপন, আর প্রত্যেক বিক্রেতার একটি করে কুপন চলে।",
    },
  },
  {
    asks: [
      "অ্যাফিলিয়েট*|এফিলিয়েট*|প্রমোট*|ইনফ্লুয়েন্সার*",
      "affiliate*|promote|promoting|influencer*",
      "earn|commission ... link|links|followers|share|sharing",
    ],
    help: "What is Zem Affiliate?",
    says: {
      bn: `আপনার লিংক থেকে কেউ ${bn(affiliate.clickDays)} দিনের মধ্যে কিনলে পণ্যের দামের একটি অংশ আপনি পাবেন। কত শতাংশ, তা ক্যাটাগরি অনুযায়ী। ডেলিভারির ${bn(affiliate.holdDays)} দিন পরে টাকা তুলতে পারবেন, ${bn(affiliate.leastPayout)} থেকে।`,
    },
    page: accountPaths.affiliate,
  },
  {
    asks: [
      "sell|selling|seller|sellers|sale ... commission|percent*",
      "commission ... sell|selling|seller|sellers|sale|kat*",
      "বিক্রি*|সেল*|বিক্রেতা* ... কমিশন",
      "কমিশন ... বিক্রি*|সেল*|বিক্রেতা*|কাট*",
      "bikri*|bikreta* ... commission",
    ],
    help: "How high is the commission?",
    page: sellerPaths.welcome,
  },
  {
    asks: [
      "seller|sellers ... paid|payout|payouts",
      "বিক্রেতা*|সেলার* ... টাকা|পেমেন্ট ... পায়|পাব|পাবো|পান|দেন|দেয়|কবে",
      "seller|bikreta* ... taka|tk|payment ... pay|pabo|pan|den|dey|kobe",
      "bikri* ... taka|tk|payment ... pabo|kobe",
      "বিক্রি* ... টাকা|পেমেন্ট ... পাব|পাবো|কবে",
    ],
    help: "How do I get paid as a seller?",
    page: sellerPaths.finance,
  },
  {
    asks: [
      "how much|fee|fees|cost|free ... sell|selling|seller",
      "sell|selling|seller ... how_much|fee|fees|cost|free",
      "বিক্রেতা*|সেলার*|বিক্রি* ... কত|খরচ|ফি|ফ্রি|টাকা_লাগ*",
      "seller|bikreta*|bikri* ... koto|khoroch|fee|free|taka_lag*",
    ],
    unless: ["কত দিন|সময়", "koto din", "product*"],
    help: "What do sellers pay?",
    page: sellerPaths.apply,
  },
  {
    asks: [
      "seller* ... approve*|approval|apply|application|documents|papers",
      "সেলার*|বিক্রেতা* ... অ্যাপ্রুভ*|এপ্রুভ*|আবেদন|কাগজ*",
      "do you buy old|used|my|from_me|from_us",
      "বিক্রি|সেল করতে|করব*|করা|করি",
      "বিক্রেতা|সেলার হতে|হব*",
      "bikri|sell korbo|korte|kora|kori",
      "seller|bikreta hote|hobo",
      "start selling",
      "sell my|our|something|things",
      "become a_seller|seller",
      "sell on|here|with",
    ],
    help: "How do I start selling?",
    says: {
      bn: `Seller Center-এ আবেদন করুন: জাতীয় পরিচয়পত্র, ফোন নম্বর আর পণ্য যেখানে রাখেন সেই ঠিকানা লাগবে। প্রথম ${bn(selling.freeMonths)} মাস কোনো কমিশন নেই, তারপর শুধু বিক্রি হলে।`,
    },
    page: sellerPaths.apply,
  },
  {
    asks: ["ইনভয়েস*|রসিদ*|বিল", "invoice*|receipt*|roshid|bill"],
    help: "How do I download an invoice?",
    says: { bn: "অ্যাকাউন্টে অর্ডারটি খুলে “ইনভয়েস” চাপুন। সেখান থেকে প্রিন্ট করতে বা PDF ডাউনলোড করতে পারবেন।" },
    page: accountPaths.orders,
  },
  {
    asks: [
      "won|winning|win|auction ... cancel|dont_want|not_want|changed_my_mind",
      "cancel ... won|winning|win",
      "জিতে*|জিতার|জেতার ... বাতিল*|ক্যান্সেল*|ক্যানসেল*|নিব_না|নেব_না",
      "jite|jitar|jetar|jitsi ... cancel|batil|nibo_na|nebo_na",
    ],
    help: "Can I change my mind after winning?",
  },
  {
    asks: [
      "জিত*",
      "jitle|jitsi|jitechi|jitlam|jitar|jite",
      "win|won|winner auction|lot|bid",
      "auction|lot|bid ... won",
      "after|when|once winning|won|i_win",
    ],
    help: "What do I do when I have won?",
    says: {
      bn: `আপনার বিডের তালিকা থেকে লটটি খুলুন, ডেলিভারি ঠিকানা দিন আর ${bn(auction.payDays)} দিনের মধ্যে পেমেন্ট করুন। পার্সেল Zem Logistics পৌঁছে দেবে।`,
    },
    page: accountPaths.bids,
  },
  {
    asks: [
      "ভাঙা|ভাংগা|নষ্ট|ক্ষতি*",
      "ভুল পণ্য|প্রোডাক্ট",
      "damage*|broken|vanga|bhanga|nosto",
      "wrong|vul|bhul item|product|jinis",
      "money_back",
      "মানি ব্যাক",
    ],
    unless: ["by mistake", "felsi|felechi|ফেলছি|ফেলেছি"],
    help: "What if the item arrives damaged?",
    says: {
      bn: `ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে পণ্য ও প্যাকেটের ছবিসহ অর্ডারের পেজ থেকে জানান। সমস্যাটি মিলিয়ে দেখে পুরো টাকা ফেরত দেব।`,
    },
    page: accountPaths.orders,
  },
  {
    asks: [
      "japan*|জাপান* ... seller|shop|সেলার|শপ|দোকান ... cancel*|ক্যান্সেল*|ক্যানসেল*|বাতিল*|batil*",
      "seller|shop cancel|cancels|cancelled|cancel_kor*",
      "sold|sells out",
      "out of stock",
      "স্টক* ... শেষ",
      "stock* ... sesh|shesh",
    ],
    help: "What happens if an item sells out before you can buy it?",
  },
  {
    asks: [
      "বাতিল*|ক্যান্সেল*|ক্যানসেল*|ক্যানসিল*",
      "cancel*|batil*|kensel*",
      "order* ... by_mistake|felsi|felechi",
      "অর্ডার* ... ফেলছি|ফেলেছি|ভুল_হয়েছে|ভুল_হইছে",
      "order* ... vul_hoise|bhul_hoise|vul_hoyeche",
    ],
    help: "Can I cancel an order after I have placed it?",
    says: {
      bn: "পেমেন্টের আগে যেকোনো সময় বাতিল করতে পারেন। পেমেন্টের পরে Zem Shop-এ বিক্রেতা পাঠানোর আগে, আর Zem Proxy-তে জাপানে কেনার আগে বাতিল করলে পুরো টাকা ফেরত। Zem Auction-এর বিড বাতিল হয় না। Zem Bid-এর বিড Zemora জাপানে বিড করার আগে পর্যন্ত বাতিল করা যায়।",
    },
    page: accountPaths.orders,
  },
  {
    asks: [
      "refund*",
      "রিফান্ড*",
      "টাকা* ফেরত*",
      "টাকা কবে|কখন পাব|পাবো",
      "taka|tk ... ferot*|feroth",
      "taka|tk kobe|kokhon pabo",
    ],
    help: "How do I get a refund?",
    page: accountPaths.orders,
  },
  {
    asks: ["ফেরত*|রিটার্ন*|রিফান্ড*", "ferot|feroth|return*|refund*"],
    help: "Can I return something from Zem Shop or Zem Auction?",
    says: {
      bn: `Zem Shop ও Zem Auction-এর পণ্যে সমস্যা থাকলে ডেলিভারির ${bn(returns.askDays)} দিনের মধ্যে রিটার্ন চাইতে পারেন। রিটার্ন মেনে নেওয়ার পর ${bn(returns.refundBusinessDays)} কর্মদিবসের মধ্যে টাকা ফেরত দেওয়া হয়।`,
    },
    page: accountPaths.orders,
  },
  {
    asks: [
      "ভুয়া|ভূয়া|প্রতার*|ঠকা*|ঠকব*|বিশ্বাস*|ভরসা",
      "scam*|fraud*|legit*|trust*|safe|secure",
      "নিরাপদ",
      "vua|vuya|bhua|bhuya|protar*|bissas*|bishwas*",
    ],
    unless: ["id|nid|data|passport|আইডি|এনআইডি"],
    help: "Who do I pay?",
    says: {
      en: "You pay Zemora, never a seller, and the seller gets the money only after you have received your order. If something goes wrong, we refund you. Some Zem Shop orders can also be paid in cash on delivery.",
      bn: "টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়। বিক্রেতা টাকা পান আপনি পণ্য হাতে পাওয়ার পরে, তাই কোনো সমস্যা হলে টাকা আমরাই ফেরত দিই। Zem Shop-এর কিছু অর্ডারে পণ্য হাতে পেয়েও টাকা দিতে পারেন।",
    },
  },
  {
    asks: [
      "আসল|নকল|অরিজিনাল|রেপ্লিকা",
      "original|genuine|authentic*|fake|counterfeit*|replica|real|asol|nokol",
      "photo|photos|picture|pictures|video ... before|send|dibe*|diben|deben|pathaben",
      "send|give ... photo|photos|picture|pictures|video",
      "ছবি*|ভিডিও ... দেবেন|দিবেন|দেন|পাঠাবেন",
      "check|test|inspect ... before|works|working|condition",
      "চেক করে ... পাঠা*|দেন|দিবেন",
      "check kore ... patha*|den|diben",
    ],
    unless: ["find|khuj*|খুঁজ*", "price|dam|koto|দাম|কত"],
    help: "Do you check items before they leave Japan?",
    says: {
      en: "We bring no counterfeits. Our team in Japan opens every item from Japan, compares it with what you ordered and takes photos before it leaves. Tell us if you want a branded item looked at more closely.",
      bn: "জাপান থেকে আনা প্রতিটি পণ্য আমাদের টিম জাপানেই খুলে দেখে, অর্ডারের সাথে মিলিয়ে ছবি তোলে, তারপর পাঠায়। নকল পণ্য আমরা আনি না।",
    },
  },
  {
    asks: ["কাস্টম*|শুল্ক*|ট্যাক্স*|ভ্যাট*", "custom|customs|tax|taxes|duty|vat|shulko"],
    help: "Do I pay import duty on top of my price?",
    says: {
      bn: "জাপান থেকে আনা পণ্যের কাস্টমসের কাগজপত্র আমরাই করি। দামের বাইরে কোনো শুল্ক লাগলে ডেলিভারির আগেই জানাই।",
    },
  },
  {
    asks: ["বিড*|নিলাম*", "bid|bids|bidding|auction|auctions|nilam*"],
    help: "How does bidding on Yahoo! Auctions work?",
    says: {
      bn: "Zem Bid পেজে নিলামের লিংক দিন, সর্বোচ্চ কত দিতে চান লিখুন আর ফেরতযোগ্য ডিপোজিট দিন। জাপানে আমাদের টিম আপনার হয়ে বিড করবে। না জিতলে ডিপোজিট ফেরত।",
    },
    page: auctionPaths.japan,
  },
  {
    asks: ["friday|fridays|weekend|weekends|holiday|holidays", "শুক্রবার*", "shukrobar*|sukrobar*"],
    unless: ["open|খোলা|khola", "before|by|next|আগে|age"],
    help: "When will my Zem Shop order arrive?",
  },
  {
    asks: [
      "কত দিন*|সময়*",
      "কতদিন*|কবে|কখন",
      "সময় লাগ*",
      "how long|soon",
      "how many days",
      "when will",
      "express|urgent*|faster|quickly|quicker",
      "get|arrive|come|reach|receive ... before|by",
      "আগে|মধ্যে পাব|পাবো|পাওয়া|আসবে|পৌঁছাবে|পৌঁছবে",
      "age|moddhe pabo|paowa|pawa|asbe|pouchabe",
      "এক্সপ্রেস|জরুরি|জরুরী|তাড়াতাড়ি|দ্রুত",
      "taratari|joruri|druto",
      "koto din*|time|somoy",
      "kotodin|kobe|kokhon|somoy",
    ],
    unless: ["expir*|meyad|মেয়াদ*"],
    help: "How long does a Zem Proxy order take?",
    says: {
      en: `Usually ${delivery.japanDays} days from Japan, once your payment is confirmed. Zem Shop goods are in Bangladesh already and take ${delivery.shopDays} days.`,
      bn: `Zem Proxy অর্ডার পেমেন্ট কনফার্ম হওয়ার পর সাধারণত ${bn(delivery.japanDays)} দিনে পৌঁছায়। Zem Shop-এর পণ্য দেশেই থাকে, তাই সাধারণত ${bn(delivery.shopDays)} দিন।`,
    },
  },
  {
    asks: ["ওয়ালেট*", "wallet"],
    help: "What is Zem Wallet?",
    says: {
      bn: "Zemora-তে আপনার টাকা, দুই ভাগে। Zem Money আসল টাকা, যেমন রিফান্ড: খরচ করতে বা তুলে নিতে পারেন। Zem Lite শপ ক্রেডিট, যেমন পয়েন্ট: খরচ করতে বা বন্ধুকে পাঠাতে পারেন।",
    },
  },
  {
    asks: [
      "বিকাশ*|নগদ*|রকেট*|পেমেন্ট*|কিস্তি*",
      "টাকা দেব*|দিব*|পাঠাব*",
      "পে করব*|করা|করতে",
      "ক্যাশ অন",
      "দেখে|খুলে ... টাকা",
      "dekhe|khule ... taka|tk|pay",
      "হাতে পেয়ে|পেলে|পাওয়ার",
      "bkash|bikash|nagad|nogod|rocket|pay|payment|payments|cod|visa|mastercard|paypal|amex",
      "credit|debit|bank card|cards",
      "cash on",
      "hate peye|pele|paoar",
      "taka|tk dibo|debo|pathabo",
    ],
    help: "What payment methods are accepted?",
    says: {
      bn: "বিকাশ, নগদ (সেন্ড মানি), ব্যাংক ট্রান্সফার ও Zem Wallet-এ পেমেন্ট করতে পারেন। Zem Shop-এর কিছু অর্ডারে ক্যাশ অন ডেলিভারিও আছে। টাকা সবসময় Zemora-কে দেবেন, বিক্রেতাকে নয়।",
    },
  },
  {
    asks: [
      "which|what|who ... courier|couriers|delivers|carries|brings",
      "কোন কুরিয়ার*|কুরিয়ারে",
      "kon courier*",
    ],
    help: "Who delivers my parcel inside Bangladesh?",
  },
  {
    asks: [
      "ডেলিভারি*|কুরিয়ার*",
      "delivery|deliver|shipping|courier",
      "outside|anywhere|across|all_over ... dhaka|bangladesh|country",
      "ship|send to|outside|inside",
      "charge koto|kemon",
      "চার্জ কত|কেমন",
    ],
    help: "What does delivery inside Bangladesh cost?",
    says: {
      en: `We deliver everywhere in Bangladesh. For what comes from Japan, that is in your price. Zem Shop orders usually cost ${delivery.insideDhaka} inside Dhaka and ${delivery.outsideDhaka} outside; the checkout shows it.`,
      bn: `সারা বাংলাদেশে ডেলিভারি দিই। জাপান থেকে আনা পণ্যে আলাদা কিছু লাগে না, দামের মধ্যেই আছে। Zem Shop-এর অর্ডারে সাধারণত ঢাকার ভিতরে ${bn(delivery.insideDhaka)}, ঢাকার বাইরে ${bn(delivery.outsideDhaka)}; চেকআউটে দেখানো হয়।`,
    },
  },
  {
    asks: ["দাম*|খরচ*|চার্জ*|ফি", "dam|price|prices|cost|costs|fee|fees|charge|charges|khoroch"],
    help: "How is the price calculated?",
    says: {
      bn: "দামের মধ্যে থাকে পণ্যের দাম, জাপানের ভিতরের শিপিং, জাপান থেকে বাংলাদেশে শিপিং, আমাদের সার্ভিস ফি আর দেশের ভিতরে ডেলিভারি। টাকা দেওয়ার আগেই পুরো দাম টাকায় দেখতে পাবেন।",
    },
    page: proxyPaths.request,
  },
  {
    asks: ["অর্ডার ... কর*|দেব*|দিব*|দিতে", "order ... kor*|dibo|debo|dite"],
    help: "How does Zem Proxy buying work?",
    says: {
      bn: "Zem Shop-এর পণ্য কার্টে নিয়ে আপনার ঠিকানা দিলেই অর্ডার হয়ে যাবে, সারা বাংলাদেশে পৌঁছে দিই। অন্য কিছু চাইলে যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখে তারপর অর্ডার করবেন।",
    },
    page: proxyPaths.request,
  },
  {
    asks: [
      "কীভাবে|কিভাবে|কেমনে ... কিন*|কেনা*|অর্ডার|কাজ",
      "কিন*|কেনা*|অর্ডার|কাজ ... কীভাবে|কিভাবে|কেমনে",
      "how do|can|to i_order|i_buy|order|buy",
      "kivabe|kibhabe|kemne ... kin*|kena*|order|kaj",
      "kin*|kena*|order|kaj ... kivabe|kibhabe|kemne",
      "^কীভাবে|কিভাবে|kivabe$",
    ],
    help: "How does Zem Proxy buying work?",
    says: {
      bn: "যেকোনো জাপানি শপের পণ্যের লিংক দিন, পুরো দাম টাকায় দেখতে পাবেন। রাজি হয়ে পেমেন্ট করলে জাপানে আমাদের টিম পণ্যটি কিনে, দেখে, প্যাক করে আপনার কাছে পাঠায়।",
    },
    page: proxyPaths.request,
  },
];
