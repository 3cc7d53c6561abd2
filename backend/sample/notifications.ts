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
import { HOUR_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { sampleLotId } from "./auction";
import { sampleId, sampleOrderId } from "./order-life";
import { PEOPLE } from "./people";

type News = { body: string; link: string; title?: string };

const order = (checkout: string) => accountPaths.order(sampleOrderId(checkout, 0));
const sold = (checkout: string) => sellerPaths.order(sampleOrderId(checkout, 0));
const lot = (name: string) => auctionPaths.lot(sampleLotId(name));
const product = (name: string) => `${shopPaths.product(`sample-${name}`)}#product-questions`;
const quote = (name: string) => accountPaths.quote(sampleId(name));

/** What the sample customer was told, the newest first. */
const TO_CUSTOMER = {
  chat_message: {
    title: "New message from Akiba Point",
    body: "It would be the same price.",
    link: withQuery(accountPaths.messages, {
      chat: directChatId(PEOPLE.customer.uid, PEOPLE.seller.uid),
    }),
  },
  shop_order_created: {
    body: "Wireless Noise-Cancelling Headphones and one more. Pay for it now, so that the sellers can ship it.",
    link: order("to pay, of two sellers"),
  },
  proxy_quote_ready: {
    title: "Your Zem Proxy quote is ready",
    body: 'Zemora sent a quote for "Hario V60 Olive Wood Stand & Glass Dripper Set". Review it to accept, ask a question, or decline.',
    link: quote("hario-v60-wood"),
  },
  auction_outbid: {
    body: "Somebody bid ৳12,400 for the Rangefinder Film Camera. It runs for five more hours.",
    link: lot("folding-camera"),
  },
  shop_payment_confirmed: {
    body: "Silent Wireless Mouse: the seller prepares it now.",
    link: order("paid"),
  },
  payment_incomplete: {
    body: "We found ৳6,200 for your fountain pen, and ৳6,180 is still missing. Please send the rest.",
    link: order("half paid"),
  },
  shop_order_processing: { body: "Your lipstick is being prepared.", link: order("packing") },
  shop_ready_to_ship: {
    body: "Your bento boxes are packed and wait for the courier.",
    link: order("packed"),
  },
  shop_shipped: {
    body: "Wireless Game Controller is on its way. Zem Logistics: ZL-4471-2086.",
    link: order("shipped"),
  },
  return_requested: {
    body: "We have told the seller that you want to return the fountain pen.",
    link: order("to return"),
  },
  shop_in_transit: { body: "Your backpack is on the way to you.", link: order("near") },
  auction_bid_confirmation: {
    body: "You bid ৳11,800 for the Rangefinder Film Camera.",
    link: lot("folding-camera"),
  },
  product_question: {
    title: "Your question about Sunscreen was answered",
    body: "Yes, it also holds in the rain.",
    link: product("sunscreen"),
  },
  deal_alert: {
    body: "A film camera that you look for is ৳2,300 cheaper than usual.",
    link: auctionPaths.dealAlerts,
  },
  shop_delivered: {
    body: "Your teapot was delivered. We hope you love it!",
    link: order("delivered"),
  },
  order_updated: {
    body: "Your shoes from Japan have left Tokyo.",
    link: quote("onitsuka-mexico-66"),
  },
  wallet_received: { body: "Rafiqul Islam sent you ৳150 of Zem Lite.", link: accountPaths.wallet },
  bid_request: {
    body: "We have placed your bid in Japan. The auction ends tomorrow at 8 pm.",
    link: auctionPaths.japan,
  },
  order_confirmed: {
    body: "Your watch: Zemora is buying it in Japan now.",
    link: quote("casio-gshock-gwm5610u"),
  },
  quotation_new: {
    body: "A quotation for three things from Rakuten waits for you.",
    link: accountPaths.quotes,
  },
  proxy_request_unavailable: {
    body: "The camera lens was sold before we could buy it. You have paid nothing.",
    link: accountPaths.quotes,
  },
  auction_won: {
    body: "The paper lamp is yours for ৳5,600. Please send us your delivery details.",
    link: accountPaths.bids,
  },
  auction_payment_reminder: {
    body: "Your paper lamp waits for its payment until tomorrow.",
    link: accountPaths.bids,
  },
  auction_payment_overdue: {
    body: "The time to pay for the paper lamp is over.",
    link: accountPaths.bids,
  },
  auction_second_chance: {
    body: "The winner didn't pay: the mantel clock can be yours for ৳7,900.",
    link: accountPaths.bids,
  },
  withdrawal_sent: { body: "৳2,000 is on its way to your bKash.", link: accountPaths.wallet },
  withdrawal_returned: {
    body: "The account number had a digit too few. Your ৳2,000 is back in Zem Money.",
    link: accountPaths.wallet,
  },
  auction_lost: { body: "The wooden radio went for ৳9,100.", link: auctionPaths.home },
  auction_cancelled: {
    body: "The seller has taken the tin robot off. Your bid has ended.",
    link: auctionPaths.home,
  },
  auction_max_shown: {
    body: 'The seller cancelled a bid on "Tin robot" that had shown how much you would pay. You lead at ৳2,100, and we bid no more for you until you enter your maximum again.',
    link: auctionPaths.home,
  },
  buyer_rated: { body: "A seller rated the deal with you: Good.", link: accountPaths.bids },
  shop_order_cancelled: {
    body: "Your kitchen knife: the payment was not received within 48 hours.",
    link: order("forgotten"),
  },
  shop_completed: {
    body: "Thank you for telling us that the teddy bear came.",
    link: order("happy"),
  },
  refund_due: {
    body: "The ৳1,950 for your kitchen knife came after the order was cancelled.",
    link: order("forgotten"),
  },
  return_zemora_review: { body: "Zemora looks into your return.", link: order("sent back") },
  return_approved: {
    body: "The seller takes the T-shirt back. Send it within 7 days.",
    link: order("sent back"),
  },
  shop_order_refunded: {
    body: "The money for your T-shirt was returned.",
    link: order("sent back"),
  },
  return_denied: { body: "The seller can't take opened soap back.", link: accountPaths.orders },
  order_cancelled: {
    body: "The shop in Japan has cancelled the order for your umbrella.",
    link: accountPaths.quotes,
  },
  order_refunded: { body: "The money for the umbrella was returned.", link: accountPaths.wallet },
  affiliate_payout_sent: {
    body: "৳1,120 was sent to your bKash. TrxID 9AD4K81LWQ",
    link: accountPaths.affiliate,
  },
  affiliate_payout_returned: {
    body: "৳1,120 is back in your balance: bKash says that the number is closed.",
    link: accountPaths.affiliate,
  },
  affiliate_api: {
    body: "You can make a key on your dashboard now, and show Zemora’s products on your own website or app.",
    link: accountPaths.affiliate,
  },
  affiliate_approved: {
    body: "Welcome, Nusrat Jahan! Your code is NUSRAT.",
    link: accountPaths.affiliate,
  },
  affiliate_rejected: {
    body: "Your page link doesn't open. You can change your details and apply again.",
    link: accountPaths.affiliate,
  },
  system: {
    title: "Our Dhaka office is closed on 16 December",
    body: "Parcels are delivered again from the 17th. You can order and pay as always.",
    link: "",
  },
} satisfies Partial<Record<NotificationKind, News>>;

/** The rest is for those who sell. */
const TO_SELLER: Record<Exclude<NotificationKind, keyof typeof TO_CUSTOMER>, News> = {
  shop_new_order: {
    body: "Wireless Noise-Cancelling Headphones, 1 pcs. Wait with the parcel until Zemora confirms it.",
    link: sold("to pay, of two sellers"),
  },
  auction_question: {
    body: "Does the field watch come with its box?",
    link: lot("field-watch"),
  },
  auction_bid_placed: { body: "৳18,900 for the Automatic Field Watch.", link: lot("field-watch") },
  low_stock: { body: "Two 35 mm film cameras are left.", link: sellerPaths.inventory },
  sold_out: { body: "The instant camera is sold out.", link: sellerPaths.inventory },
  order_received: { body: "Wireless Game Controller", link: sellerPaths.orders },
  payout_recorded: { body: "৳24,300 was sent to your bKash account.", link: sellerPaths.finance },
  auction_approved: {
    body: "The field watch is open for bidding until tomorrow, 10 pm.",
    link: lot("field-watch"),
  },
  auction_changes_needed: {
    body: "Please show the back of the tin robot, too.",
    link: accountPaths.selling,
  },
  auction_buyer_details_submitted: {
    body: "You can pack the paper lamp now.",
    link: accountPaths.selling,
  },
  auction_sold: { body: "The paper lamp went for ৳5,600.", link: accountPaths.selling },
  auction_ended: { body: "Nobody bid for the tin robot.", link: accountPaths.selling },
  return_approved_seller: {
    body: "The keyboard comes back to you within a week.",
    link: sellerPaths.returns,
  },
  return_denied_seller: { body: "The buyer keeps the earbuds.", link: sellerPaths.returns },
  proxy_request_new: { body: "Somebody asks for a fountain pen.", link: proxyPaths.home },
  product_approved: {
    body: '"Full-Face Motorcycle Helmet" is in Zem Shop now.',
    link: sellerPaths.products,
  },
  product_checked: {
    body: 'The Zemora team takes a closer look at "Dress Watch, Replica Strap", usually within 24 hours.',
    link: sellerPaths.products,
  },
  product_rejected: {
    body: '"Bluetooth Speaker, Sand" was not approved for Zem Shop. Change it and submit it again.',
    link: sellerPaths.products,
  },
  store_published: { body: "Everybody can see your store now.", link: sellerPaths.store },
  store_rejected: {
    body: "Please choose a banner without a phone number.",
    link: sellerPaths.store,
  },
  seller_approved: { body: "Welcome! You can sell on Zem Shop now.", link: sellerPaths.home },
  seller_rejected: {
    body: "We could not read your trade licence. Please apply again.",
    link: sellerPaths.apply,
  },
  seller_application_submitted: {
    body: "We look at it within two working days.",
    link: sellerPaths.apply,
  },
};

const UNREAD = 3;

/** The first came an hour ago, and the further back, the longer it was quiet between two. */
const documentsFor = ({ uid }: { uid: string }, news: object): [string, Plain][] =>
  (Object.entries(news) as [NotificationKind, News][]).map(([type, words], at) => {
    const id = `sample-notice-${type}`;
    const hoursAgo = (at + 1) ** 2;
    return [
      `v4Notifications/${id}`,
      {
        id,
        userId: uid,
        type,
        title: NOTIFICATION_KINDS[type].en,
        ...words,
        read: at >= UNREAD,
        createdAt: new Time(Date.now() - hoursAgo * HOUR_MS),
      },
    ];
  });

/** One of every kind that the site sends, keyed by document path. */
export const notificationDocuments: Record<string, Plain> = Object.fromEntries([
  ...documentsFor(PEOPLE.customer, TO_CUSTOMER),
  ...documentsFor(PEOPLE.seller, TO_SELLER),
]);
