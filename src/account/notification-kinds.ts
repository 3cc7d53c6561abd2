/*
 * Decides which title a notification is shown with, and sorts the kinds of notifications into
 * groups. One table holds a group and a default title in both languages under each key that a
 * notification can store as its `type`. `notificationTitle` prefers the title stored with the
 * notification and looks in the table only when that is empty. Through `as const satisfies`, the
 * compiler checks each entry for a known group and both texts, while the exact keys stay known.
 * The type of all kinds can therefore be read from the table and can't drift away from it.
 */
import { ownValue } from "../lib/records";
import { type Sentence, storedSentence } from "../lib/sentence";

/**
 * Each entry of the table must name one of these, so a misspelt group doesn't compile, and a new
 * group has to be added here first. The start of a key doesn't tell its group: `refund_due` and
 * `payment_incomplete` belong to "order", `buyer_rated` and `deal_alert` to "auction",
 * `quotation_new` to "proxy", `low_stock` to "selling", and `auction_question` to "message", not
 * "auction". Code that needs the group has to read it from the entry instead of splitting the key.
 */
export type NotificationGroup =
  "order" | "return" | "wallet" | "affiliate" | "proxy" | "auction" | "selling" | "message";

/** All kinds of notifications, with the default title of each. */
export const NOTIFICATION_KINDS = {
  shop_order_created: { group: "order", en: "Order placed", bn: "অর্ডার করা হয়েছে" },
  shop_new_order: { group: "order", en: "New order received", bn: "নতুন অর্ডার এসেছে" },
  shop_payment_confirmed: { group: "order", en: "Payment confirmed", bn: "পেমেন্ট কনফার্ম হয়েছে" },
  payment_incomplete: {
    group: "order",
    en: "Part of your payment is missing",
    bn: "পেমেন্টের কিছু টাকা বাকি আছে",
  },
  shop_order_processing: { group: "order", en: "Order processing", bn: "অর্ডার প্যাক করা হচ্ছে" },
  shop_ready_to_ship: { group: "order", en: "Ready to ship", bn: "অর্ডার পাঠানোর জন্য তৈরি" },
  shop_shipped: { group: "order", en: "Order shipped", bn: "অর্ডার পাঠানো হয়েছে" },
  shop_in_transit: { group: "order", en: "Order in transit", bn: "অর্ডার আপনার কাছে আসছে" },
  shop_delivered: { group: "order", en: "Order delivered", bn: "অর্ডার ডেলিভারি হয়েছে" },
  shop_completed: { group: "order", en: "Order completed", bn: "অর্ডার সম্পন্ন হয়েছে" },
  shop_order_cancelled: { group: "order", en: "Order cancelled", bn: "অর্ডার বাতিল হয়েছে" },
  shop_order_refunded: {
    group: "order",
    en: "Order refunded",
    bn: "অর্ডারের টাকা ফেরত দেওয়া হয়েছে",
  },
  refund_due: {
    group: "order",
    en: "Your money comes back",
    bn: "আপনার টাকা ফেরত আসছে",
  },
  order_confirmed: { group: "order", en: "Payment confirmed", bn: "পেমেন্ট কনফার্ম হয়েছে" },
  order_updated: { group: "order", en: "Order update", bn: "অর্ডারের আপডেট" },
  order_received: { group: "order", en: "Buyer received the item", bn: "ক্রেতা পণ্য পেয়েছেন" },
  order_cancelled: { group: "order", en: "Order cancelled", bn: "অর্ডার বাতিল হয়েছে" },
  order_refunded: { group: "order", en: "Order refunded", bn: "অর্ডারের টাকা ফেরত দেওয়া হয়েছে" },

  return_requested: { group: "return", en: "Return requested", bn: "রিটার্নের রিকোয়েস্ট এসেছে" },
  return_zemora_review: { group: "return", en: "Return under review", bn: "রিটার্ন যাচাই চলছে" },
  return_approved: { group: "return", en: "Return approved", bn: "রিটার্ন কনফার্ম হয়েছে" },
  return_approved_seller: {
    group: "return",
    en: "Return approved by Zemora",
    bn: "Zemora রিটার্ন কনফার্ম করেছে",
  },
  return_denied: { group: "return", en: "Return not accepted", bn: "দুঃখিত, রিটার্ন নেওয়া যাচ্ছে না" },
  return_denied_seller: { group: "return", en: "Return closed", bn: "রিটার্ন বন্ধ হয়েছে" },

  withdrawal_requested: {
    group: "wallet",
    en: "Withdrawal requested",
    bn: "টাকা তোলার রিকোয়েস্ট পেয়েছি",
  },
  withdrawal_sent: { group: "wallet", en: "Withdrawal sent", bn: "আপনার টাকা পাঠানো হয়েছে" },
  withdrawal_returned: {
    group: "wallet",
    en: "Withdrawal not sent",
    bn: "টাকা পাঠানো যায়নি, Wallet-এ ফেরত এসেছে",
  },
  wallet_received: {
    group: "wallet",
    en: "Money in your Zem Wallet",
    bn: "আপনার Zem Wallet-এ টাকা এসেছে",
  },

  affiliate_approved: {
    group: "affiliate",
    en: "You are a Zem Affiliate now",
    bn: "আপনি এখন Zem Affiliate",
  },
  affiliate_rejected: {
    group: "affiliate",
    en: "Your Zem Affiliate request was not approved",
    bn: "দুঃখিত, আপনার Zem Affiliate রিকোয়েস্ট কনফার্ম হয়নি",
  },
  affiliate_api: {
    group: "affiliate",
    en: "The Zemora API is on for you",
    bn: "আপনার জন্য Zemora API চালু হয়েছে",
  },
  affiliate_payout_sent: {
    group: "affiliate",
    en: "Your affiliate earnings were sent",
    bn: "আপনার Zem Affiliate আয় পাঠানো হয়েছে",
  },
  affiliate_payout_returned: {
    group: "affiliate",
    en: "Your affiliate earnings were not sent",
    bn: "দুঃখিত, আপনার Zem Affiliate আয় পাঠানো যায়নি",
  },

  proxy_request_new: {
    group: "proxy",
    en: "New Zem Proxy request",
    bn: "নতুন Zem Proxy রিকোয়েস্ট",
  },
  proxy_quote_ready: { group: "proxy", en: "Zem Proxy quote ready", bn: "Zem Proxy কোটেশন এসেছে" },
  proxy_request_unavailable: {
    group: "proxy",
    en: "Zem Proxy request update",
    bn: "Zem Proxy রিকোয়েস্টের আপডেট",
  },
  quotation_new: { group: "proxy", en: "New quotation", bn: "নতুন কোটেশন" },

  auction_approved: { group: "auction", en: "Your lot is live", bn: "আপনার লটে বিড শুরু হয়েছে" },
  auction_changes_needed: {
    group: "auction",
    en: "Please change your lot",
    bn: "আপনার লটে কিছু বদলাতে হবে",
  },
  auction_bid_confirmation: { group: "auction", en: "Bid placed", bn: "বিড করা হয়েছে" },
  auction_bid_placed: {
    group: "auction",
    en: "New bid on your listing",
    bn: "আপনার পণ্যে নতুন বিড",
  },
  auction_outbid: {
    group: "auction",
    en: "You've been outbid",
    bn: "আপনার চেয়ে বেশি বিড এসেছে",
  },
  auction_max_shown: {
    group: "auction",
    en: "Enter your maximum again",
    bn: "আপনার সর্বোচ্চ বিড আবার দিন",
  },
  auction_ended: { group: "auction", en: "Auction ended", bn: "নিলাম শেষ হয়েছে" },
  auction_won: { group: "auction", en: "You won the auction", bn: "আপনি নিলাম জিতেছেন" },
  auction_lost: { group: "auction", en: "Auction lost", bn: "এবার নিলাম জেতা হয়নি" },
  auction_sold: { group: "auction", en: "Auction lot sold", bn: "নিলামের লট বিক্রি হয়েছে" },
  auction_cancelled: { group: "auction", en: "Auction cancelled", bn: "নিলাম বাতিল হয়েছে" },
  auction_second_chance: { group: "auction", en: "Second-chance offer", bn: "কেনার দ্বিতীয় সুযোগ" },
  auction_payment_reminder: { group: "auction", en: "Payment reminder", bn: "পেমেন্ট বাকি আছে" },
  auction_payment_overdue: {
    group: "auction",
    en: "Payment overdue",
    bn: "পেমেন্টের সময় পেরিয়ে গেছে",
  },
  auction_buyer_details_submitted: {
    group: "auction",
    en: "Winner sent delivery details",
    bn: "বিজয়ী ডেলিভারির তথ্য পাঠিয়েছেন",
  },
  buyer_rated: { group: "auction", en: "You were rated", bn: "আপনি রেটিং পেয়েছেন" },
  bid_request: { group: "auction", en: "Zem Bid", bn: "Zem Bid" },
  deal_alert: { group: "auction", en: "Deal alert", bn: "ডিল অ্যালার্ট" },

  seller_application_submitted: {
    group: "selling",
    en: "Seller application submitted",
    bn: "বিক্রেতা হওয়ার আবেদন জমা হয়েছে",
  },
  seller_approved: {
    group: "selling",
    en: "Seller access approved",
    bn: "আপনি এখন বিক্রি করতে পারবেন",
  },
  seller_rejected: {
    group: "selling",
    en: "Seller application update",
    bn: "বিক্রেতা হওয়ার আবেদনের আপডেট",
  },
  store_published: {
    group: "selling",
    en: "Store profile approved",
    bn: "স্টোরের প্রোফাইল কনফার্ম হয়েছে",
  },
  store_rejected: { group: "selling", en: "Store profile update", bn: "স্টোরের প্রোফাইলের আপডেট" },
  product_approved: {
    group: "selling",
    en: "Your product is live",
    bn: "আপনার পণ্য এখন Zem Shop-এ আছে",
  },
  product_checked: {
    group: "selling",
    en: "Your product is being checked",
    bn: "আপনার পণ্য যাচাই করা হচ্ছে",
  },
  product_rejected: {
    group: "selling",
    en: "Your product was not approved",
    bn: "আপনার পণ্য কনফার্ম হয়নি",
  },
  payout_recorded: { group: "selling", en: "Payout recorded", bn: "পেআউট পাঠানো হয়েছে" },
  low_stock: { group: "selling", en: "Low stock", bn: "স্টক কমে এসেছে" },
  sold_out: { group: "selling", en: "Sold out", bn: "স্টক শেষ" },

  system: { group: "message", en: "News from Zemora", bn: "Zemora-র খবর" },
  chat_message: { group: "message", en: "New message", bn: "নতুন মেসেজ" },
  product_question: { group: "message", en: "Product question", bn: "পণ্য নিয়ে প্রশ্ন" },
  auction_question: { group: "message", en: "Auction question", bn: "নিলামের পণ্য নিয়ে প্রশ্ন" },
} as const satisfies Record<string, { group: NotificationGroup; en: string; bn: string }>;

/**
 * The keys of the table as a union, such as "shop_shipped" or "sold_out"; a new entry extends it
 * without a change here. This needs `satisfies`: if the table were annotated as a `Record<string,
 * …>`, any string would pass as a kind. The type holds only for code, not for what is stored.
 * After a key is renamed or removed, notifications saved with the old one no longer find a default
 * title, and those without a title of their own get an empty one.
 */
export type NotificationKind = keyof typeof NOTIFICATION_KINDS;

/**
 * The part of a notification that its title depends on. `type` is any string, not a
 * `NotificationKind`, because it comes from stored data. `title` alone decides: when it is empty,
 * a filled `titleBn` isn't used either, and the default of the kind appears in both languages.
 * With the title "Order shipped" and no `titleBn`, Bengali readers see the English text. With an
 * empty title, "shop_shipped" gives "Order shipped", while an unknown type gives an empty
 * sentence, so a page has to cope with a notification that has no title.
 */
type Titled = { title: string; titleBn?: string; type: string };

/**
 * The notification's own title, or else the default title of its kind. Older records can have
 * unknown kinds.
 */
export const notificationTitle = ({ title, titleBn = "", type }: Titled): Sentence =>
  title ? storedSentence(title, titleBn) : (ownValue<Sentence>(NOTIFICATION_KINDS, type) ?? "");
