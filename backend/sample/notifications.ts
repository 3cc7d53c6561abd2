/*
 * Builds notification documents for three sample people, keyed by storage path. Each person has a
 * table from notice kind to its text, age and link, and `documentsFor` turns a table into path and
 * data pairs that are merged at the end. The two customer tables use `satisfies`, which checks
 * them but keeps their exact keys; the seller table's type is computed from those keys, so a kind
 * that no table covers is a compile error. Ages are relative to the moment the module loads, and
 * they also decide whether a notice counts as read.
 */
import { noticeTexts } from "../../src/account/notification";
import { NOTIFICATION_KINDS, type NotificationKind } from "../../src/account/notification-kinds";
import {
  accountPaths,
  auctionPaths,
  proxyPaths,
  sellerPaths,
  shopPaths,
  withQuery,
} from "../../src/base/paths";
import { directChatId } from "../../src/chat/direct/direct-chat";
import { type Bilingual, untranslated } from "../../src/lib/sentence";
import { DAY_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { sampleLotId } from "./auction";
import { sampleId, sampleOrderId } from "./order-progress";
import { PEOPLE } from "./people";

/**
 * `daysAgo` may be a fraction: 0.1 is 2 hours 24 minutes before now. It sets both the time and the
 * read state, so moving a notice can also flip it between unread and read. Some ages tell a story
 * across entries and must keep their order: the bid of ৳11,800 is 1.2 days old and the higher one
 * of ৳12,300 is 0.96, and a withdrawal is requested at 120 and sent at 119. Without a `title`, the
 * notice takes the general one of its kind; `body` has no such fallback and must be given.
 */
type News = { daysAgo: number; body: Bilingual; link: string; title?: Bilingual };

/**
 * The buyer's page of an order. The argument is the descriptive key of a sample checkout, such as
 * "half paid", and has to be spelled exactly as in the order data, because the id is derived from
 * it and a typing error isn't caught by the compiler. The second argument is fixed at 0, so a
 * checkout that spans several sellers still gives one link. Several notices may share an order:
 * "sent back" is used for the review at 65 days, the approval at 64 and the refund at 62.6, which
 * together follow one return.
 */
const order = (checkout: string) => accountPaths.order(sampleOrderId(checkout, 0));
/**
 * The seller's page for the same order id that `order` computes. With "to pay, of two sellers",
 * the buyer's `shop_order_created` and the seller's `shop_new_order` therefore lead to one order
 * from two sides, and both are 0.1 days old. Change the key or the age in both places, or the two
 * people will see different stories. The won and sold notices of the paper lamp are paired in the
 * same way, by hand: both say ৳5,600 and 0.83 days.
 */
const sold = (checkout: string) => sellerPaths.order(sampleOrderId(checkout, 0));
/**
 * Takes the key of a lot, which need not resemble its title: the notices about the Rangefinder
 * Film Camera pass "folding-camera". Look the key up in the auction data before changing a text or
 * a link. Three seller notices share "field-watch" and follow its course by age: approved at 4.97
 * days, a bid at 0.83 and a question at 0.375. Notices that name no single lot page link to a list
 * instead, such as the buyer's bids or the seller's own sales.
 */
const lot = (name: string) => auctionPaths.lot(sampleLotId(name));
/**
 * Adds the `sample-` prefix itself, so callers pass the bare name: "sunscreen" becomes the product
 * id `sample-sunscreen`. Passing an id that already has the prefix would double it. The part after
 * # makes the browser jump to the element with that id, which brings the reader to the answered
 * question and not to the top of the page. A fragment has to stay at the end of an address, so a
 * query would have to be put in before it.
 */
const product = (name: string) => `${shopPaths.product(`sample-${name}`)}#product-questions`;
/**
 * Uses `sampleId`, not `sampleOrderId`, because these links go to quote pages and not to shop
 * orders. Mixing up the two helpers still compiles, as both take a plain string, but gives a link
 * built from the wrong kind of id. The name has to match the sample request exactly, as in
 * "hario-v60-wood". Notices such as `quotation_new` or `order_cancelled` don't use this helper and
 * open the whole list of quotes.
 */
const quote = (name: string) => accountPaths.quote(sampleId(name));

/** Notices to the sample customer. Their times and sums are those of the other sample data. */
const TO_CUSTOMER = {
  chat_message: {
    daysAgo: 0.114,
    title: { en: "New message from Akiba Point", bn: "নতুন মেসেজ: Akiba Point" },
    body: untranslated("It would be the same price."),
    link: withQuery(accountPaths.messages, {
      chat: directChatId(PEOPLE.customer.uid, PEOPLE.seller.uid),
    }),
  },
  shop_order_created: {
    daysAgo: 0.1,
    body: {
      en: "Wireless Noise-Cancelling Headphones and one more. Pay for it now, so that the sellers can ship it.",
      bn: "Wireless Noise-Cancelling Headphones ও আরও একটি। এখন পেমেন্ট করুন, তাহলেই বিক্রেতারা পাঠাতে পারবেন।",
    },
    link: order("to pay, of two sellers"),
  },
  proxy_quote_ready: {
    daysAgo: 0.4,
    title: { en: "Your Zem Proxy quote is ready", bn: "আপনার Zem Proxy কোটেশন এসেছে" },
    body: {
      en: 'Zemora sent a quote for "Hario V60 Olive Wood Stand & Glass Dripper Set". Review it to accept, ask a question, or decline.',
      bn: '"Hario V60 Olive Wood Stand & Glass Dripper Set": Zemora কোটেশন পাঠিয়েছে। দেখে কনফার্ম করুন, প্রশ্ন করুন বা বাদ দিন।',
    },
    link: quote("hario-v60-wood"),
  },
  auction_outbid: {
    daysAgo: 0.96,
    body: {
      en: "Somebody bid ৳12,300 for the Rangefinder Film Camera. You can still bid more.",
      bn: "Rangefinder Film Camera: ৳12,300 বিড এসেছে। এখনও বেশি বিড করতে পারবেন।",
    },
    link: lot("folding-camera"),
  },
  shop_payment_confirmed: {
    daysAgo: 0.117,
    body: {
      en: "Silent Wireless Mouse: the seller prepares it now.",
      bn: "Silent Wireless Mouse: বিক্রেতা এখন প্যাক করছেন।",
    },
    link: order("paid"),
  },
  payment_incomplete: {
    daysAgo: 0.5,
    body: {
      en: "We found ৳6,200 for your fountain pen, and ৳6,250 is still missing. Please send the rest.",
      bn: "ফাউন্টেন পেনের জন্য ৳6,200 পেয়েছি, আরও ৳6,250 বাকি আছে। বাকি টাকা পাঠিয়ে দিন।",
    },
    link: order("half paid"),
  },
  shop_order_processing: {
    daysAgo: 0.69,
    body: { en: "Your lipstick is being prepared.", bn: "আপনার লিপস্টিক প্যাক করা হচ্ছে।" },
    link: order("packing"),
  },
  shop_ready_to_ship: {
    daysAgo: 0.08,
    body: {
      en: "Your bento boxes are packed and wait for the courier.",
      bn: "আপনার বেন্টো বক্স প্যাক হয়েছে, কুরিয়ারের অপেক্ষায় আছে।",
    },
    link: order("packed"),
  },
  shop_shipped: {
    daysAgo: 0.217,
    body: {
      en: "Wireless Game Controller is on its way. Zem Logistics: ZL-4471-2086.",
      bn: "Wireless Game Controller: পাঠানো হয়েছে। Zem Logistics: ZL-4471-2086.",
    },
    link: order("shipped"),
  },
  return_requested: {
    daysAgo: 0.5,
    body: {
      en: "We have told the seller that you want to return the fountain pen.",
      bn: "আপনি ফাউন্টেন পেন ফেরত দিতে চান, বিক্রেতাকে জানিয়েছি।",
    },
    link: order("to return"),
  },
  shop_in_transit: {
    daysAgo: 0.58,
    body: { en: "Your backpack is on the way to you.", bn: "আপনার ব্যাকপ্যাক আপনার কাছে আসছে।" },
    link: order("near"),
  },
  auction_bid_confirmation: {
    daysAgo: 1.2,
    body: {
      en: "You bid ৳11,800 for the Rangefinder Film Camera.",
      bn: "Rangefinder Film Camera: আপনি ৳11,800 বিড করেছেন।",
    },
    link: lot("folding-camera"),
  },
  product_question: {
    daysAgo: 7,
    title: {
      en: "Your question about Sunscreen was answered",
      bn: "Sunscreen নিয়ে আপনার প্রশ্নের উত্তর এসেছে",
    },
    body: untranslated("Yes, it also holds in the rain."),
    link: product("sunscreen"),
  },
  deal_alert: {
    daysAgo: 8,
    body: {
      en: "A film camera that you look for is ৳2,300 cheaper than usual.",
      bn: "আপনি যে ফিল্ম ক্যামেরা খুঁজছেন, সেটি এখন ৳2,300 কমে পাওয়া যাচ্ছে।",
    },
    link: auctionPaths.dealAlerts,
  },
  shop_delivered: {
    daysAgo: 2.58,
    body: {
      en: "Your teapot was delivered. We hope you love it!",
      bn: "আপনার টিপট ডেলিভারি হয়েছে। আশা করি ভালো লাগবে!",
    },
    link: order("delivered"),
  },
  order_updated: {
    daysAgo: 7,
    body: { en: "Your shoes from Japan have left Tokyo.", bn: "জাপান থেকে আপনার জুতা টোকিও ছেড়েছে।" },
    link: quote("onitsuka-mexico-66"),
  },
  wallet_received: {
    daysAgo: 59,
    body: {
      en: "Rafiqul Islam sent you ৳200 of Zem Lite.",
      bn: "Rafiqul Islam আপনাকে ৳200 Zem Lite পাঠিয়েছেন।",
    },
    link: accountPaths.wallet,
  },
  bid_request: {
    daysAgo: 0.05,
    body: {
      en: "We have placed your bid in Japan. We tell you as soon as the auction has ended.",
      bn: "জাপানে আপনার বিড করেছি। নিলাম শেষ হলেই জানাব।",
    },
    link: auctionPaths.japan,
  },
  order_confirmed: {
    daysAgo: 8.9,
    body: {
      en: "Your watch: Zemora is buying it in Japan now.",
      bn: "আপনার ঘড়ি: Zemora এখন জাপানে কিনছে।",
    },
    link: quote("casio-gshock-gwm5610u"),
  },
  quotation_new: {
    daysAgo: 75,
    body: {
      en: "A quotation for three things from Rakuten waits for you.",
      bn: "Rakuten-এর তিনটি পণ্যের কোটেশন এসেছে।",
    },
    link: accountPaths.quotes,
  },
  proxy_request_unavailable: {
    daysAgo: 66,
    body: {
      en: "The green speaker was sold before we could buy it. You have paid nothing.",
      bn: "আমরা কেনার আগেই সবুজ স্পিকারটি বিক্রি হয়ে গেছে। আপনার কোনো টাকা কাটা হয়নি।",
    },
    link: accountPaths.quotes,
  },
  auction_won: {
    daysAgo: 0.83,
    body: {
      en: "The paper lamp is yours for ৳5,600. Please send us your delivery details.",
      bn: "কাগজের ল্যাম্পটি ৳5,600 দামে আপনি জিতেছেন। ডেলিভারি ঠিকানা জানান।",
    },
    link: accountPaths.bids,
  },
  auction_payment_reminder: {
    daysAgo: 30,
    body: {
      en: "Your solar watch waits for its payment until tomorrow.",
      bn: "সোলার ঘড়ির পেমেন্ট আগামীকালের মধ্যে করুন।",
    },
    link: accountPaths.bids,
  },
  auction_payment_overdue: {
    daysAgo: 81,
    body: {
      en: "The time to pay for the mantel clock is over.",
      bn: "ম্যান্টেল ঘড়ির পেমেন্টের সময় শেষ।",
    },
    link: accountPaths.bids,
  },
  auction_second_chance: {
    daysAgo: 0.21,
    body: {
      en: "The winner didn't pay: the green speaker can be yours for ৳3,400.",
      bn: "বিজয়ী পেমেন্ট করেননি: সবুজ স্পিকারটি এখন ৳3,400 দামে কিনতে পারেন।",
    },
    link: accountPaths.bids,
  },
  withdrawal_requested: {
    daysAgo: 120,
    body: { en: "We send ৳5,000 to your bank account.", bn: "৳5,000 আপনার ব্যাংক অ্যাকাউন্টে পাঠাব।" },
    link: accountPaths.wallet,
  },
  withdrawal_sent: {
    daysAgo: 119,
    body: {
      en: "৳5,000 is on its way to your bank account.",
      bn: "৳5,000 আপনার ব্যাংক অ্যাকাউন্টে পাঠানো হয়েছে।",
    },
    link: accountPaths.wallet,
  },
  withdrawal_returned: {
    daysAgo: 220,
    body: {
      en: "Nagad says that this number has no account. Your ৳3,000 is back in Zem Money.",
      bn: "নগদ জানিয়েছে, এই নম্বরে অ্যাকাউন্ট নেই। আপনার ৳3,000 Zem Money-তে ফেরত এসেছে।",
    },
    link: accountPaths.wallet,
  },
  auction_lost: {
    daysAgo: 22,
    body: {
      en: "The cabin suitcase went for ৳4,050.",
      bn: "কেবিন স্যুটকেসটি ৳4,050 দামে বিক্রি হয়েছে।",
    },
    link: auctionPaths.home,
  },
  auction_cancelled: {
    daysAgo: 38,
    body: {
      en: "The seller has taken the tin robot off. Your bid has ended.",
      bn: "বিক্রেতা টিনের রোবটটি তুলে নিয়েছেন। আপনার বিড আর নেই।",
    },
    link: auctionPaths.home,
  },
  auction_max_shown: {
    daysAgo: 40,
    body: {
      en: 'The seller cancelled a bid on "Tin robot" that had shown how much you would pay. You lead at ৳2,100, and we bid no more for you until you enter your maximum again.',
      bn: '"Tin robot": বিক্রেতা একটি বিড বাতিল করেছেন, যেটি থেকে আপনার ম্যাক্স বিড বোঝা যাচ্ছিল। আপনি ৳2,100 দিয়ে এগিয়ে আছেন। ম্যাক্স বিড আবার না দিলে আপনার হয়ে আর বিড করব না।',
    },
    link: auctionPaths.home,
  },
  buyer_rated: {
    daysAgo: 21,
    body: {
      en: "A seller rated the deal with you: Good.",
      bn: "একজন বিক্রেতা আপনাকে রেটিং দিয়েছেন: ভালো।",
    },
    link: accountPaths.bids,
  },
  shop_order_cancelled: {
    daysAgo: 29,
    body: {
      en: "Your kitchen knife: the payment was not received within 48 hours.",
      bn: "আপনার কিচেন নাইফ: ৪৮ ঘণ্টার মধ্যে পেমেন্ট পাইনি।",
    },
    link: order("forgotten"),
  },
  shop_completed: {
    daysAgo: 37,
    body: {
      en: "Thank you for telling us that the teddy bear came.",
      bn: "টেডি বিয়ার পৌঁছেছে জানানোর জন্য ধন্যবাদ।",
    },
    link: order("happy"),
  },
  refund_due: {
    daysAgo: 95,
    body: {
      en: "The ৳1,950 for your raincoat came after the order was cancelled.",
      bn: "রেইনকোটের ৳1,950 অর্ডার বাতিল হওয়ার পরে এসেছে।",
    },
    link: accountPaths.orders,
  },
  return_zemora_review: {
    daysAgo: 65,
    body: { en: "Zemora looks into your return.", bn: "Zemora আপনার রিটার্ন দেখছে।" },
    link: order("sent back"),
  },
  return_approved: {
    daysAgo: 64,
    body: {
      en: "The seller takes the T-shirt back. Send it within 7 days.",
      bn: "বিক্রেতা টি-শার্টটি ফেরত নেবেন। ৭ দিনের মধ্যে পাঠিয়ে দিন।",
    },
    link: order("sent back"),
  },
  shop_order_refunded: {
    daysAgo: 62.6,
    body: {
      en: "The money for your T-shirt was returned.",
      bn: "আপনার টি-শার্টের টাকা ফেরত দেওয়া হয়েছে।",
    },
    link: order("sent back"),
  },
  return_denied: {
    daysAgo: 85,
    body: {
      en: "The seller can't take opened soap back.",
      bn: "দুঃখিত, খোলা সাবান বিক্রেতা ফেরত নিতে পারেন না।",
    },
    link: accountPaths.orders,
  },
  order_cancelled: {
    daysAgo: 101,
    body: {
      en: "The shop in Japan has cancelled the order for your umbrella.",
      bn: "জাপানি শপ আপনার ছাতার অর্ডার বাতিল করেছে।",
    },
    link: accountPaths.quotes,
  },
  order_refunded: {
    daysAgo: 100,
    body: { en: "The money for the umbrella was returned.", bn: "ছাতার টাকা ফেরত দেওয়া হয়েছে।" },
    link: accountPaths.wallet,
  },
  affiliate_api: {
    daysAgo: 20,
    body: {
      en: "You can make a key on your dashboard now, and show Zemora’s products on your own website or app.",
      bn: "এখন ড্যাশবোর্ডে API key তৈরি করে নিজের ওয়েবসাইট বা অ্যাপে Zemora-র পণ্য দেখাতে পারেন।",
    },
    link: accountPaths.affiliate,
  },
  affiliate_approved: {
    daysAgo: 339,
    body: {
      en: "Welcome, Nusrat Jahan! Your code is NUSRAT.",
      bn: "স্বাগতম, Nusrat Jahan! আপনার কোড NUSRAT।",
    },
    link: accountPaths.affiliate,
  },
  affiliate_rejected: {
    daysAgo: 339.6,
    body: {
      en: "Your page link doesn't open. You can change your details and apply again.",
      bn: "আপনার পেজের লিংক খুলছে না। তথ্য বদলে আবার রিকোয়েস্ট পাঠাতে পারেন।",
    },
    link: accountPaths.affiliate,
  },
  system: {
    daysAgo: 18,
    title: { en: "Our Dhaka office is closed tomorrow", bn: "আগামীকাল আমাদের ঢাকা অফিস বন্ধ" },
    body: {
      en: "Parcels are delivered again from the day after. You can order and pay as always.",
      bn: "পরশু থেকে আবার পার্সেল ডেলিভারি হবে। অর্ডার আর পেমেন্ট আগের মতোই করতে পারবেন।",
    },
    link: "",
  },
} satisfies Partial<Record<NotificationKind, News>>;

/** The other affiliate is paid by bKash. */
const TO_OTHER_CUSTOMER = {
  affiliate_payout_sent: {
    daysAgo: 52,
    body: {
      en: "Your earnings were sent to your bKash. TrxID 9JH2M66KXB",
      bn: "আপনার আয় আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে। TrxID 9JH2M66KXB",
    },
    link: accountPaths.affiliate,
  },
  affiliate_payout_returned: {
    daysAgo: 60.7,
    body: {
      en: "Your earnings are back in your balance: bKash says this number is closed.",
      bn: "আপনার আয় Zem Affiliate ব্যালান্সে ফেরত এসেছে: বিকাশ জানিয়েছে, নম্বরটি বন্ধ।",
    },
    link: accountPaths.affiliate,
  },
} satisfies Partial<Record<NotificationKind, News>>;

/** The other kinds of notice go to sellers. */
const TO_SELLER: Record<
  Exclude<NotificationKind, keyof typeof TO_CUSTOMER | keyof typeof TO_OTHER_CUSTOMER>,
  News
> = {
  shop_new_order: {
    daysAgo: 0.1,
    body: {
      en: "Wireless Noise-Cancelling Headphones, 1 pcs. Wait with the parcel until Zemora confirms it.",
      bn: "Wireless Noise-Cancelling Headphones, 1টি। Zemora কনফার্ম না করা পর্যন্ত পাঠাবেন না।",
    },
    link: sold("to pay, of two sellers"),
  },
  auction_question: {
    daysAgo: 0.375,
    body: untranslated("Does the field watch come with its box?"),
    link: lot("field-watch"),
  },
  auction_bid_placed: {
    daysAgo: 0.83,
    body: { en: "৳18,900 for the Automatic Field Watch.", bn: "Automatic Field Watch: ৳18,900।" },
    link: lot("field-watch"),
  },
  low_stock: {
    daysAgo: 1.4,
    body: { en: "One 35 mm film camera is left.", bn: "৩৫ মিমি ফিল্ম ক্যামেরা আর ১টি আছে।" },
    link: sellerPaths.inventory,
  },
  sold_out: {
    daysAgo: 3,
    body: { en: "The studio microphone is sold out.", bn: "স্টুডিও মাইক্রোফোনের স্টক শেষ।" },
    link: sellerPaths.inventory,
  },
  order_received: {
    daysAgo: 42.8,
    body: untranslated("Wireless Game Controller"),
    link: sellerPaths.orders,
  },
  payout_recorded: {
    daysAgo: 6,
    body: {
      en: "Your earnings were sent to your bKash account.",
      bn: "আপনার আয় আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে।",
    },
    link: sellerPaths.finance,
  },
  auction_approved: {
    daysAgo: 4.97,
    body: {
      en: "The field watch is open for bidding.",
      bn: "ফিল্ড ওয়াচে এখন বিড করা যাবে।",
    },
    link: lot("field-watch"),
  },
  auction_changes_needed: {
    daysAgo: 0.13,
    body: untranslated("Please take the word “whisky” out of the title."),
    link: accountPaths.selling,
  },
  auction_buyer_details_submitted: {
    daysAgo: 6,
    body: { en: "You can pack the headphones now.", bn: "এখন হেডফোনটি প্যাক করতে পারেন।" },
    link: accountPaths.selling,
  },
  auction_sold: {
    daysAgo: 0.83,
    body: { en: "The paper lamp went for ৳5,600.", bn: "কাগজের ল্যাম্পটি ৳5,600 দামে বিক্রি হয়েছে।" },
    link: accountPaths.selling,
  },
  auction_ended: {
    daysAgo: 3,
    body: { en: "Nobody bid for the clay pot.", bn: "মাটির হাঁড়িতে কেউ বিড করেননি।" },
    link: accountPaths.selling,
  },
  return_approved_seller: {
    daysAgo: 48,
    body: {
      en: "The charger comes back to you within a week.",
      bn: "চার্জারটি এক সপ্তাহের মধ্যে আপনার কাছে ফেরত আসবে।",
    },
    link: sellerPaths.returns,
  },
  return_denied_seller: {
    daysAgo: 55,
    body: { en: "The buyer keeps the earbuds.", bn: "ক্রেতা ইয়ারবাডগুলো রাখছেন।" },
    link: sellerPaths.returns,
  },
  proxy_request_new: {
    daysAgo: 33,
    body: { en: "Somebody asks for a fountain pen.", bn: "একজন ফাউন্টেন পেন চেয়েছেন।" },
    link: proxyPaths.home,
  },
  product_approved: {
    daysAgo: 70,
    body: {
      en: '"Full-Face Motorcycle Helmet" is in Zem Shop now.',
      bn: '"Full-Face Motorcycle Helmet": এখন Zem Shop-এ আছে।',
    },
    link: sellerPaths.products,
  },
  product_checked: {
    daysAgo: 71,
    body: {
      en: 'The Zemora team takes a closer look at "Instant Camera with Selfie Mirror", usually within 24 hours.',
      bn: '"Instant Camera with Selfie Mirror": Zemora টিম আরেকটু দেখে নিচ্ছে, সাধারণত ২৪ ঘণ্টার মধ্যে।',
    },
    link: sellerPaths.products,
  },
  product_rejected: {
    daysAgo: 24,
    body: {
      en: '"Bluetooth Speaker, Sand" was not approved for Zem Shop. Change it and submit it again.',
      bn: '"Bluetooth Speaker, Sand": Zem Shop-এর জন্য কনফার্ম হয়নি। বদলে আবার জমা দিন।',
    },
    link: sellerPaths.products,
  },
  store_published: {
    daysAgo: 90,
    body: { en: "Everybody can see your store now.", bn: "আপনার স্টোর এখন সবাই দেখতে পাচ্ছেন।" },
    link: sellerPaths.store,
  },
  store_rejected: {
    daysAgo: 91,
    body: untranslated("Please choose a banner without a phone number."),
    link: sellerPaths.store,
  },
  seller_approved: {
    daysAgo: 292,
    body: {
      en: "Welcome! You can sell on Zem Shop now.",
      bn: "স্বাগতম! এখন Zem Shop-এ বিক্রি করতে পারবেন।",
    },
    link: sellerPaths.home,
  },
  seller_rejected: {
    daysAgo: 293,
    body: untranslated("We could not read your trade licence. Please apply again."),
    link: sellerPaths.apply,
  },
  seller_application_submitted: {
    daysAgo: 294,
    body: { en: "We look at it within two working days.", bn: "২ কর্মদিবসের মধ্যে দেখে জানাব।" },
    link: sellerPaths.apply,
  },
};

/** Older notices have been read. */
const UNREAD_DAYS = 0.15;

/**
 * `Object.entries` loses the key types, so the cast restores them; it checks nothing itself and
 * relies on the tables being checked where they are declared. `??` picks the general title of the
 * kind only when an entry has none. The fields written after the spread of `noticeTexts` win over
 * equal names in it. The read test is strict, with a limit of 0.15 days, or 3 hours 36 minutes:
 * the chat message at 0.114 is unread, while the second chance at 0.21 is read. The clock is read
 * anew for each entry, so two equal ages, such as 0.5, have no dependable order.
 */
const documentsFor = ({ uid }: { uid: string }, news: object): [string, Plain][] =>
  (Object.entries(news) as [NotificationKind, News][]).map(
    ([type, { daysAgo, title, body, link }]) => {
      // Serves as the last part of the path and as the `id` field, so the two can't drift apart:
      // `shop_shipped` gives `sample-notice-shop_shipped` in both. The id depends on the kind
      // alone, so it stays the same on every run. It doesn't contain the person either, so a kind
      // may stand in just one of the three tables. If both customer tables had it, the compiler
      // would accept that, but the later entry would replace the earlier one in the merged record,
      // and the first person would lose the notice.
      const id = `sample-notice-${type}`;
      return [
        `v4Notifications/${id}`,
        {
          id,
          userId: uid,
          type,
          ...noticeTexts(title ?? NOTIFICATION_KINDS[type], body),
          link,
          read: daysAgo > UNREAD_DAYS,
          createdAt: new Time(Date.now() - daysAgo * DAY_MS),
        },
      ];
    },
  );

/** One notice of every kind. */
export const notificationDocuments: Record<string, Plain> = Object.fromEntries([
  ...documentsFor(PEOPLE.customer, TO_CUSTOMER),
  ...documentsFor(PEOPLE.otherCustomer, TO_OTHER_CUSTOMER),
  ...documentsFor(PEOPLE.seller, TO_SELLER),
]);
