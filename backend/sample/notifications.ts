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
import { HOUR_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { sampleLotId } from "./auction";
import { sampleId, sampleOrderId } from "./order-progress";
import { PEOPLE } from "./people";

type News = { body: Bilingual; link: string; title?: Bilingual };

const order = (checkout: string) => accountPaths.order(sampleOrderId(checkout, 0));
const sold = (checkout: string) => sellerPaths.order(sampleOrderId(checkout, 0));
const lot = (name: string) => auctionPaths.lot(sampleLotId(name));
const product = (name: string) => `${shopPaths.product(`sample-${name}`)}#product-questions`;
const quote = (name: string) => accountPaths.quote(sampleId(name));

/** Notices to the sample customer, newest first. */
const TO_CUSTOMER = {
  chat_message: {
    title: { en: "New message from Akiba Point", bn: "নতুন মেসেজ: Akiba Point" },
    body: untranslated("It would be the same price."),
    link: withQuery(accountPaths.messages, {
      chat: directChatId(PEOPLE.customer.uid, PEOPLE.seller.uid),
    }),
  },
  shop_order_created: {
    body: {
      en: "Wireless Noise-Cancelling Headphones and one more. Pay for it now, so that the sellers can ship it.",
      bn: "Wireless Noise-Cancelling Headphones ও আরও একটি। এখন পেমেন্ট করুন, তাহলেই বিক্রেতারা পাঠাতে পারবেন।",
    },
    link: order("to pay, of two sellers"),
  },
  proxy_quote_ready: {
    title: { en: "Your Zem Proxy quote is ready", bn: "আপনার Zem Proxy কোটেশন এসেছে" },
    body: {
      en: 'Zemora sent a quote for "Hario V60 Olive Wood Stand & Glass Dripper Set". Review it to accept, ask a question, or decline.',
      bn: '"Hario V60 Olive Wood Stand & Glass Dripper Set": Zemora কোটেশন পাঠিয়েছে। দেখে কনফার্ম করুন, প্রশ্ন করুন বা বাদ দিন।',
    },
    link: quote("hario-v60-wood"),
  },
  auction_outbid: {
    body: {
      en: "Somebody bid ৳12,400 for the Rangefinder Film Camera. It runs for five more hours.",
      bn: "Rangefinder Film Camera: ৳12,400 বিড এসেছে। আরও ৫ ঘণ্টা বিড করা যাবে।",
    },
    link: lot("folding-camera"),
  },
  shop_payment_confirmed: {
    body: {
      en: "Silent Wireless Mouse: the seller prepares it now.",
      bn: "Silent Wireless Mouse: বিক্রেতা এখন প্যাক করছেন।",
    },
    link: order("paid"),
  },
  payment_incomplete: {
    body: {
      en: "We found ৳6,200 for your fountain pen, and ৳6,180 is still missing. Please send the rest.",
      bn: "ফাউন্টেন পেনের জন্য ৳6,200 পেয়েছি, আরও ৳6,180 বাকি আছে। বাকি টাকা পাঠিয়ে দিন।",
    },
    link: order("half paid"),
  },
  shop_order_processing: {
    body: { en: "Your lipstick is being prepared.", bn: "আপনার লিপস্টিক প্যাক করা হচ্ছে।" },
    link: order("packing"),
  },
  shop_ready_to_ship: {
    body: {
      en: "Your bento boxes are packed and wait for the courier.",
      bn: "আপনার বেন্টো বক্স প্যাক হয়েছে, কুরিয়ারের অপেক্ষায় আছে।",
    },
    link: order("packed"),
  },
  shop_shipped: {
    body: {
      en: "Wireless Game Controller is on its way. Zem Logistics: ZL-4471-2086.",
      bn: "Wireless Game Controller: পাঠানো হয়েছে। Zem Logistics: ZL-4471-2086.",
    },
    link: order("shipped"),
  },
  return_requested: {
    body: {
      en: "We have told the seller that you want to return the fountain pen.",
      bn: "আপনি ফাউন্টেন পেন ফেরত দিতে চান, বিক্রেতাকে জানিয়েছি।",
    },
    link: order("to return"),
  },
  shop_in_transit: {
    body: { en: "Your backpack is on the way to you.", bn: "আপনার ব্যাকপ্যাক আপনার কাছে আসছে।" },
    link: order("near"),
  },
  auction_bid_confirmation: {
    body: {
      en: "You bid ৳11,800 for the Rangefinder Film Camera.",
      bn: "Rangefinder Film Camera: আপনি ৳11,800 বিড করেছেন।",
    },
    link: lot("folding-camera"),
  },
  product_question: {
    title: {
      en: "Your question about Sunscreen was answered",
      bn: "Sunscreen নিয়ে আপনার প্রশ্নের উত্তর এসেছে",
    },
    body: untranslated("Yes, it also holds in the rain."),
    link: product("sunscreen"),
  },
  deal_alert: {
    body: {
      en: "A film camera that you look for is ৳2,300 cheaper than usual.",
      bn: "আপনি যে ফিল্ম ক্যামেরা খুঁজছেন, সেটি এখন ৳2,300 কমে পাওয়া যাচ্ছে।",
    },
    link: auctionPaths.dealAlerts,
  },
  shop_delivered: {
    body: {
      en: "Your teapot was delivered. We hope you love it!",
      bn: "আপনার টিপট ডেলিভারি হয়েছে। আশা করি ভালো লাগবে!",
    },
    link: order("delivered"),
  },
  order_updated: {
    body: { en: "Your shoes from Japan have left Tokyo.", bn: "জাপান থেকে আপনার জুতা টোকিও ছেড়েছে।" },
    link: quote("onitsuka-mexico-66"),
  },
  wallet_received: {
    body: {
      en: "Rafiqul Islam sent you ৳150 of Zem Lite.",
      bn: "Rafiqul Islam আপনাকে ৳150 Zem Lite পাঠিয়েছেন।",
    },
    link: accountPaths.wallet,
  },
  bid_request: {
    body: {
      en: "We have placed your bid in Japan. The auction ends tomorrow at 8 pm.",
      bn: "জাপানে আপনার বিড করেছি। নিলাম শেষ হবে আগামীকাল রাত ৮টায়।",
    },
    link: auctionPaths.japan,
  },
  order_confirmed: {
    body: {
      en: "Your watch: Zemora is buying it in Japan now.",
      bn: "আপনার ঘড়ি: Zemora এখন জাপানে কিনছে।",
    },
    link: quote("casio-gshock-gwm5610u"),
  },
  quotation_new: {
    body: {
      en: "A quotation for three things from Rakuten waits for you.",
      bn: "Rakuten-এর তিনটি পণ্যের কোটেশন এসেছে।",
    },
    link: accountPaths.quotes,
  },
  proxy_request_unavailable: {
    body: {
      en: "The camera lens was sold before we could buy it. You have paid nothing.",
      bn: "আমরা কেনার আগেই ক্যামেরার লেন্সটি বিক্রি হয়ে গেছে। আপনার কোনো টাকা কাটা হয়নি।",
    },
    link: accountPaths.quotes,
  },
  auction_won: {
    body: {
      en: "The paper lamp is yours for ৳5,600. Please send us your delivery details.",
      bn: "কাগজের ল্যাম্পটি ৳5,600 দামে আপনি জিতেছেন। ডেলিভারি ঠিকানা জানান।",
    },
    link: accountPaths.bids,
  },
  auction_payment_reminder: {
    body: {
      en: "Your paper lamp waits for its payment until tomorrow.",
      bn: "কাগজের ল্যাম্পের পেমেন্ট আগামীকালের মধ্যে করুন।",
    },
    link: accountPaths.bids,
  },
  auction_payment_overdue: {
    body: {
      en: "The time to pay for the paper lamp is over.",
      bn: "কাগজের ল্যাম্পের পেমেন্টের সময় শেষ।",
    },
    link: accountPaths.bids,
  },
  auction_second_chance: {
    body: {
      en: "The winner didn't pay: the mantel clock can be yours for ৳7,900.",
      bn: "বিজয়ী পেমেন্ট করেননি: ম্যান্টেল ঘড়িটি এখন ৳7,900 দামে কিনতে পারেন।",
    },
    link: accountPaths.bids,
  },
  withdrawal_requested: {
    body: { en: "We send ৳2,000 to your bKash.", bn: "৳2,000 আপনার বিকাশে পাঠাব।" },
    link: accountPaths.wallet,
  },
  withdrawal_sent: {
    body: { en: "৳2,000 is on its way to your bKash.", bn: "৳2,000 আপনার বিকাশে পাঠানো হয়েছে।" },
    link: accountPaths.wallet,
  },
  withdrawal_returned: {
    body: {
      en: "The account number had a digit too few. Your ৳2,000 is back in Zem Money.",
      bn: "অ্যাকাউন্ট নম্বরে একটি সংখ্যা কম ছিল। আপনার ৳2,000 Zem Money-তে ফেরত এসেছে।",
    },
    link: accountPaths.wallet,
  },
  auction_lost: {
    body: { en: "The wooden radio went for ৳9,100.", bn: "কাঠের রেডিওটি ৳9,100 দামে বিক্রি হয়েছে।" },
    link: auctionPaths.home,
  },
  auction_cancelled: {
    body: {
      en: "The seller has taken the tin robot off. Your bid has ended.",
      bn: "বিক্রেতা টিনের রোবটটি তুলে নিয়েছেন। আপনার বিড আর নেই।",
    },
    link: auctionPaths.home,
  },
  auction_max_shown: {
    body: {
      en: 'The seller cancelled a bid on "Tin robot" that had shown how much you would pay. You lead at ৳2,100, and we bid no more for you until you enter your maximum again.',
      bn: '"Tin robot": বিক্রেতা একটি বিড বাতিল করেছেন, যেটি থেকে আপনার ম্যাক্স বিড বোঝা যাচ্ছিল। আপনি ৳2,100 দিয়ে এগিয়ে আছেন। ম্যাক্স বিড আবার না দিলে আপনার হয়ে আর বিড করব না।',
    },
    link: auctionPaths.home,
  },
  buyer_rated: {
    body: {
      en: "A seller rated the deal with you: Good.",
      bn: "একজন বিক্রেতা আপনাকে রেটিং দিয়েছেন: ভালো।",
    },
    link: accountPaths.bids,
  },
  shop_order_cancelled: {
    body: {
      en: "Your kitchen knife: the payment was not received within 48 hours.",
      bn: "আপনার কিচেন নাইফ: ৪৮ ঘণ্টার মধ্যে পেমেন্ট পাইনি।",
    },
    link: order("forgotten"),
  },
  shop_completed: {
    body: {
      en: "Thank you for telling us that the teddy bear came.",
      bn: "টেডি বিয়ার পৌঁছেছে জানানোর জন্য ধন্যবাদ।",
    },
    link: order("happy"),
  },
  refund_due: {
    body: {
      en: "The ৳1,950 for your kitchen knife came after the order was cancelled.",
      bn: "কিচেন নাইফের ৳1,950 অর্ডার বাতিল হওয়ার পরে এসেছে।",
    },
    link: order("forgotten"),
  },
  return_zemora_review: {
    body: { en: "Zemora looks into your return.", bn: "Zemora আপনার রিটার্ন দেখছে।" },
    link: order("sent back"),
  },
  return_approved: {
    body: {
      en: "The seller takes the T-shirt back. Send it within 7 days.",
      bn: "বিক্রেতা টি-শার্টটি ফেরত নেবেন। ৭ দিনের মধ্যে পাঠিয়ে দিন।",
    },
    link: order("sent back"),
  },
  shop_order_refunded: {
    body: {
      en: "The money for your T-shirt was returned.",
      bn: "আপনার টি-শার্টের টাকা ফেরত দেওয়া হয়েছে।",
    },
    link: order("sent back"),
  },
  return_denied: {
    body: {
      en: "The seller can't take opened soap back.",
      bn: "দুঃখিত, খোলা সাবান বিক্রেতা ফেরত নিতে পারেন না।",
    },
    link: accountPaths.orders,
  },
  order_cancelled: {
    body: {
      en: "The shop in Japan has cancelled the order for your umbrella.",
      bn: "জাপানি শপ আপনার ছাতার অর্ডার বাতিল করেছে।",
    },
    link: accountPaths.quotes,
  },
  order_refunded: {
    body: { en: "The money for the umbrella was returned.", bn: "ছাতার টাকা ফেরত দেওয়া হয়েছে।" },
    link: accountPaths.wallet,
  },
  affiliate_payout_sent: {
    body: {
      en: "৳1,120 was sent to your bKash. TrxID 9AD4K81LWQ",
      bn: "৳1,120 আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে। TrxID 9AD4K81LWQ",
    },
    link: accountPaths.affiliate,
  },
  affiliate_payout_returned: {
    body: {
      en: "৳1,120 is back in your balance: bKash says that the number is closed.",
      bn: "৳1,120 আপনার Zem Affiliate ব্যালান্সে ফেরত এসেছে: বিকাশ জানিয়েছে, নম্বরটি বন্ধ।",
    },
    link: accountPaths.affiliate,
  },
  affiliate_api: {
    body: {
      en: "You can make a key on your dashboard now, and show Zemora’s products on your own website or app.",
      bn: "এখন ড্যাশবোর্ডে API key তৈরি করে নিজের ওয়েবসাইট বা অ্যাপে Zemora-র পণ্য দেখাতে পারেন।",
    },
    link: accountPaths.affiliate,
  },
  affiliate_approved: {
    body: {
      en: "Welcome, Nusrat Jahan! Your code is NUSRAT.",
      bn: "স্বাগতম, Nusrat Jahan! আপনার কোড NUSRAT।",
    },
    link: accountPaths.affiliate,
  },
  affiliate_rejected: {
    body: {
      en: "Your page link doesn't open. You can change your details and apply again.",
      bn: "আপনার পেজের লিংক খুলছে না। তথ্য বদলে আবার রিকোয়েস্ট পাঠাতে পারেন।",
    },
    link: accountPaths.affiliate,
  },
  system: {
    title: { en: "Our Dhaka office is closed on 16 December", bn: "১৬ ডিসেম্বর আমাদের ঢাকা অফিস বন্ধ" },
    body: {
      en: "Parcels are delivered again from the 17th. You can order and pay as always.",
      bn: "১৭ তারিখ থেকে আবার পার্সেল ডেলিভারি হবে। অর্ডার আর পেমেন্ট আগের মতোই করতে পারবেন।",
    },
    link: "",
  },
} satisfies Partial<Record<NotificationKind, News>>;

/** The other kinds of notice go to sellers. */
const TO_SELLER: Record<Exclude<NotificationKind, keyof typeof TO_CUSTOMER>, News> = {
  shop_new_order: {
    body: {
      en: "Wireless Noise-Cancelling Headphones, 1 pcs. Wait with the parcel until Zemora confirms it.",
      bn: "Wireless Noise-Cancelling Headphones, 1টি। Zemora কনফার্ম না করা পর্যন্ত পাঠাবেন না।",
    },
    link: sold("to pay, of two sellers"),
  },
  auction_question: {
    body: untranslated("Does the field watch come with its box?"),
    link: lot("field-watch"),
  },
  auction_bid_placed: {
    body: { en: "৳18,900 for the Automatic Field Watch.", bn: "Automatic Field Watch: ৳18,900।" },
    link: lot("field-watch"),
  },
  low_stock: {
    body: { en: "Two 35 mm film cameras are left.", bn: "৩৫ মিমি ফিল্ম ক্যামেরা আর ২টি আছে।" },
    link: sellerPaths.inventory,
  },
  sold_out: {
    body: { en: "The instant camera is sold out.", bn: "ইনস্ট্যান্ট ক্যামেরার স্টক শেষ।" },
    link: sellerPaths.inventory,
  },
  order_received: { body: untranslated("Wireless Game Controller"), link: sellerPaths.orders },
  payout_recorded: {
    body: {
      en: "৳24,300 was sent to your bKash account.",
      bn: "৳24,300 আপনার বিকাশ অ্যাকাউন্টে পাঠানো হয়েছে।",
    },
    link: sellerPaths.finance,
  },
  auction_approved: {
    body: {
      en: "The field watch is open for bidding until tomorrow, 10 pm.",
      bn: "ফিল্ড ওয়াচে বিড করা যাবে আগামীকাল রাত ১০টা পর্যন্ত।",
    },
    link: lot("field-watch"),
  },
  auction_changes_needed: {
    body: untranslated("Please show the back of the tin robot, too."),
    link: accountPaths.selling,
  },
  auction_buyer_details_submitted: {
    body: { en: "You can pack the paper lamp now.", bn: "এখন কাগজের ল্যাম্পটি প্যাক করতে পারেন।" },
    link: accountPaths.selling,
  },
  auction_sold: {
    body: { en: "The paper lamp went for ৳5,600.", bn: "কাগজের ল্যাম্পটি ৳5,600 দামে বিক্রি হয়েছে।" },
    link: accountPaths.selling,
  },
  auction_ended: {
    body: { en: "Nobody bid for the tin robot.", bn: "টিনের রোবটে কেউ বিড করেননি।" },
    link: accountPaths.selling,
  },
  return_approved_seller: {
    body: {
      en: "The keyboard comes back to you within a week.",
      bn: "কিবোর্ডটি এক সপ্তাহের মধ্যে আপনার কাছে ফেরত আসবে।",
    },
    link: sellerPaths.returns,
  },
  return_denied_seller: {
    body: { en: "The buyer keeps the earbuds.", bn: "ক্রেতা ইয়ারবাডগুলো রাখছেন।" },
    link: sellerPaths.returns,
  },
  proxy_request_new: {
    body: { en: "Somebody asks for a fountain pen.", bn: "একজন ফাউন্টেন পেন চেয়েছেন।" },
    link: proxyPaths.home,
  },
  product_approved: {
    body: {
      en: '"Full-Face Motorcycle Helmet" is in Zem Shop now.',
      bn: '"Full-Face Motorcycle Helmet": এখন Zem Shop-এ আছে।',
    },
    link: sellerPaths.products,
  },
  product_checked: {
    body: {
      en: 'The Zemora team takes a closer look at "Dress Watch, Replica Strap", usually within 24 hours.',
      bn: '"Dress Watch, Replica Strap": Zemora টিম আরেকটু দেখে নিচ্ছে, সাধারণত ২৪ ঘণ্টার মধ্যে।',
    },
    link: sellerPaths.products,
  },
  product_rejected: {
    body: {
      en: '"Bluetooth Speaker, Sand" was not approved for Zem Shop. Change it and submit it again.',
      bn: '"Bluetooth Speaker, Sand": Zem Shop-এর জন্য কনফার্ম হয়নি। বদলে আবার জমা দিন।',
    },
    link: sellerPaths.products,
  },
  store_published: {
    body: { en: "Everybody can see your store now.", bn: "আপনার স্টোর এখন সবাই দেখতে পাচ্ছেন।" },
    link: sellerPaths.store,
  },
  store_rejected: {
    body: untranslated("Please choose a banner without a phone number."),
    link: sellerPaths.store,
  },
  seller_approved: {
    body: {
      en: "Welcome! You can sell on Zem Shop now.",
      bn: "স্বাগতম! এখন Zem Shop-এ বিক্রি করতে পারবেন।",
    },
    link: sellerPaths.home,
  },
  seller_rejected: {
    body: untranslated("We could not read your trade licence. Please apply again."),
    link: sellerPaths.apply,
  },
  seller_application_submitted: {
    body: { en: "We look at it within two working days.", bn: "২ কর্মদিবসের মধ্যে দেখে জানাব।" },
    link: sellerPaths.apply,
  },
};

const UNREAD = 3;

/** The first notice is an hour old, and the gaps grow with age. */
const documentsFor = ({ uid }: { uid: string }, news: object): [string, Plain][] =>
  (Object.entries(news) as [NotificationKind, News][]).map(([type, { title, body, link }], at) => {
    const id = `sample-notice-${type}`;
    const hoursAgo = (at + 1) ** 2;
    return [
      `v4Notifications/${id}`,
      {
        id,
        userId: uid,
        type,
        ...noticeTexts(title ?? NOTIFICATION_KINDS[type], body),
        link,
        read: at >= UNREAD,
        createdAt: new Time(Date.now() - hoursAgo * HOUR_MS),
      },
    ];
  });

/** One notice of every kind. */
export const notificationDocuments: Record<string, Plain> = Object.fromEntries([
  ...documentsFor(PEOPLE.customer, TO_CUSTOMER),
  ...documentsFor(PEOPLE.seller, TO_SELLER),
]);
