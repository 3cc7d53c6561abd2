/*
 * Builds the help centre's questions and answers as finished strings while the module loads,
 * filling in figures, paths and the auction's bid steps. The answers are written in groups by
 * topic, then flattened so that each pair carries its topic as its category, and finally put
 * behind the general FAQ in one list. The bid steps have to be worked out before the answers,
 * because the templates read them at once. Nothing is computed again later, so a figure that
 * changed after loading would not reach the texts. The question's wording doubles as the key to
 * its Bengali version.
 */
import { AUCTION_BID_STEPS } from "../../auction/bid-steps";
import { accountPaths, affiliatePaths, auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { FIGURES } from "../pages/figures";
import { ALL_FAQS, type FaqEntry } from "./faq";

/**
 * Whether a unit belongs to the figure or to the sentence differs from one to the next. Day, hour,
 * minute and month figures stand before a written unit, as in “within ${auction.payDays} days”, so
 * they must come without one. Commissions, points and wallet sums get no sign from the text and
 * have to bring their own. One figure can serve several answers: returns.askDays sets the time for
 * a return, the time for reporting a damaged Zem Proxy item and the day from which a seller's
 * earnings are sent, so changing it changes all three promises together.
 */
const { affiliate, auction, contact, delivery, picks, returns, selling, wallet, zemBid } = FIGURES;

/**
 * “as const” keeps the exact strings, and the type of the answers below is made from them: a group
 * under a misspelt or removed topic does not compile. The reverse isn't checked, so a topic added
 * here without any answers goes unnoticed by the compiler. The same string becomes the category of
 * each entry, so renaming a topic means changing its groups too. “Account” and “Zem Shop” each
 * have two groups that are not next to each other. Whoever lists the entries by topic has to
 * collect them by category and can't rely on them being adjacent.
 */
export const HELP_TOPICS = [
  "Returns and Refunds",
  "Account",
  "Zem Shop",
  "Zem Auction",
  "Coupons & Zem Wallet",
  "Zem Bid",
  "Zem Affiliate",
  "Selling on Zem Shop & Zem Auction",
] as const;

/** "৳10 up to ৳999, ৳50 from ৳1,000 to ৳4,999, …" */
const bidSteps = AUCTION_BID_STEPS.map(({ belowBdt, stepBdt }, at) => {
  // Each step knows only the price below which it applies, so its lower end is the bound of the
  // step before it. This needs the steps in ascending order: swapped ones would give ranges that
  // run backwards. For the first step the index is -1, which in an array reads as undefined
  // instead of wrapping round to the last element, and the optional chaining passes that on. So
  // “from” is undefined for the first step, and 1000 for the second if the first applies below
  // 1000.
  const from = AUCTION_BID_STEPS[at - 1]?.belowBdt;
  // The bound itself belongs to the next step, so one Taka is taken off to name the last price
  // that still counts: a bound of 5000 is shown as ৳4,999. Without this, ৳5,000 would appear in
  // two ranges. It fits whole Taka amounts only, as prices with fractions would fall between two
  // ranges. A step without an upper limit has a bound such as Infinity. For that one the check
  // gives false, and no attempt is made to format an endless amount.
  const to = Number.isFinite(belowBdt) && formatTaka(belowBdt - 1);
  // Either end may be absent, and then its place holds undefined or false instead of words. The
  // upper end is worded according to the lower one. With bounds of 1000 and 5000, the first step
  // has no “from” and gives “up to ৳999”, while the second gives “from ৳1,000” and “to ৳4,999”. An
  // open last step keeps only its “from” part. The tests are for truth, so a previous bound of 0
  // would count as no lower end at all.
  const range = [from && `from ${formatTaka(from)}`, to && `${from ? "to" : "up to"} ${to}`];
  // The amount to add comes first, then whichever parts of the range exist. The filter has to run
  // before the join: a false left in the array would be printed as the word “false”, and an
  // undefined would leave a double space. A step of 50 between the bounds 1000 and 5000 becomes
  // “৳50 from ৳1,000 to ৳4,999”. The outer join then links the steps with commas, and the answer
  // about the next bid puts that list after a colon and adds the full stop itself.
  return [formatTaka(stepBdt), ...range].filter(Boolean).join(" ");
}).join(", ");

/**
 * Both parts are plain strings, so the compiler can't notice when question and answer are swapped
 * or when a question occurs twice. Each question has to be unique across the general FAQ and all
 * topics, since the Bengali texts are looked up by it. A test also compares their keys with the
 * full list in order. So whoever adds, rewords or moves a question here has to do the same there,
 * at the same position. Rewording only an answer breaks no key, but its Bengali text may then say
 * something else.
 */
type Answers = [question: string, answer: string][];

/** In display order. */
const ANSWERS: [topic: (typeof HELP_TOPICS)[number], answers: Answers][] = [
  [
    "Returns and Refunds",
    [
      [
        "Can I return something from Zem Shop or Zem Auction?",
        `Yes, within ${returns.askDays} days of delivery, if it arrived damaged, is the wrong item, is not as described, has parts missing, does not work or is not genuine. Open the order in My Orders and tap “Ask for a return”.`,
      ],
      [
        "What happens after I ask for a return?",
        `The seller has ${returns.sellerDays} days to accept it. If they don't, we look at your photos and decide. Once the return is approved, we collect the item and send your refund.`,
      ],
      [
        "Can I return a Zem Proxy item because I changed my mind?",
        "No. We bought it in Japan for you alone, and the shop there won't take it back. Until we have bought it, you can cancel and get all your money back.",
      ],
      [
        "What if my Zem Proxy item is damaged or lost on the way?",
        `You get a full refund. Report it from the order's page within ${returns.askDays} days of delivery, with photos of the item and its packaging. If the order says delivered but nothing came, report that in the same way.`,
      ],
      [
        "What proof do I need when something is damaged?",
        `Up to ${returns.photos} photos: the damage from close by, the whole item, and the box with its label. Keep the packaging until your case is settled.`,
      ],
      [
        "How long does a refund take?",
        `At most ${returns.refundBusinessDays} business days after it has been approved. We tell you by email or WhatsApp when the money is on its way.`,
      ],
      [
        "How do I get my money back?",
        "By bKash or bank transfer, usually to the account that you paid from. What you paid from your Zem Wallet goes back into your wallet.",
      ],
      [
        "Do you refund items that customs holds or takes away?",
        "No. That decision is made by customs alone, so our money-back guarantee does not cover it. We check every item against the rules before you pay, and send customs the papers it asks for.",
      ],
      [
        "What if a Japanese shop cancels my Zem Proxy order?",
        "We tell you at once and refund that item in full. If you still want it, send us a link from another shop.",
      ],
      [
        "Can I cancel a lot that I won on Zem Auction?",
        `No. A bid is a promise to buy, and the seller counts on it. If you don't pay within ${auction.payDays} days, the lot may go to the next bidder, and your account may lose the right to bid.`,
      ],
    ],
  ],
  [
    "Account",
    [
      [
        "Do I need an account?",
        "Not to look around, work out a price or track an order. To buy, bid or sell, sign in with Google or with your email address.",
      ],
      [
        "Can I see my orders on another phone or computer?",
        "Yes. Sign in there with the same account, and your orders, cart, wishlist and wallet are all there.",
      ],
      [
        "Where do I find my orders, bids and wishlist?",
        "In your account, which you open at the top of every page. Zem Shop orders, Zem Proxy requests, auction bids and the wishlist each have a page there.",
      ],
      [
        "Is a seller account the same as a customer account?",
        "No. Selling has a place of its own, the Seller Center, which opens once we have approved your application. You go on buying as a customer, as before.",
      ],
      [
        "How do I know that a message really comes from Zemora?",
        "Our numbers and addresses are on the Contact page. We never ask for a password, a PIN or a one-time code. Pay only to the account that your order's page shows, whatever a message says.",
      ],
      [
        "How do I delete my account?",
        `Write “delete my data” in any of our chats or by email. Once we know that it is really you, we delete your messages, profile and personal data within ${contact.dataDeletionDays} days. Only what the law makes us keep stays, such as records of payments.`,
      ],
    ],
  ],
  [
    "Zem Shop",
    [
      [
        "What is Zem Shop?",
        "Our marketplace for Japanese products that are already in Bangladesh. Approved sellers offer them at a fixed price in Taka, and each seller sends a parcel of their own.",
      ],
      [
        "How does Zem Shop differ from Zem Proxy?",
        `In Zem Shop you buy what sellers here have in stock, and it arrives in ${delivery.shopDays} days. With Zem Proxy we buy what you choose in a Japanese shop, which takes about ${delivery.japanDays} days.`,
      ],
      [
        "When will my Zem Shop order arrive?",
        `Usually ${delivery.shopDays} days after your payment is confirmed, not counting Fridays. The product page and the checkout show the dates.`,
      ],
      [
        "How do I pay in Zem Shop?",
        "By bKash or Nagad (Send Money), by bank transfer or from your Zem Wallet. Some orders can be paid in cash on delivery: the checkout tells you if yours is one.",
      ],
      [
        "How do I use a coupon?",
        "Type its code at the checkout, or pick one that is offered there. An order takes one Zemora coupon, and one store coupon for each seller.",
      ],
      [
        "Can I ask the seller something before I buy?",
        "Yes. Write your question on the product's page. You are told when the seller has answered, and the answer stays there for others to read.",
      ],
      [
        "How do you check the sellers?",
        "Before anybody can sell, we check their national ID, their phone number and the address of their stock. You pay us, not them, and they get their money after you have received your order.",
      ],
    ],
  ],
  [
    "Zem Auction",
    [
      [
        "What is Zem Auction?",
        "Auctions in Taka of things from Japan, such as watches, cameras and figures. Members offer them, and every lot has to pass our check before the bidding opens.",
      ],
      [
        "How does bidding on Zem Auction work?",
        "Enter the most that you want to pay. We bid for you, one step at a time and never above it, and nobody else sees your maximum. If a lower bid is enough, you pay less.",
      ],
      [
        "How much higher does the next bid have to be?",
        `That depends on the current price: ${bidSteps}.`,
      ],
      [
        "When does an auction end?",
        `At the time on the lot's page, which is Bangladesh time. If the seller has chosen auto-extension, a bid in the last ${auction.extensionMinutes} minutes adds ${auction.extensionMinutes} minutes, so that others can answer it.`,
      ],
      [
        "What do I do when I have won?",
        `Open the lot among your bids, tell us where to deliver it, and pay within ${auction.payDays} days. Zem Logistics brings it to you: the seller never sees your address.`,
      ],
      [
        "What if the winner does not pay?",
        `After ${auction.payDays} days the lot may be offered to the next-highest bidder, at that bidder's own highest bid. Whoever does not pay may lose the right to bid.`,
      ],
      [
        "Can I take back a bid?",
        "No, every bid is binding. Look at the amount once more before you confirm it.",
      ],
      [
        "What if somebody bids more than I did?",
        "We tell you, and you can raise your maximum until the auction ends. If you don't win, you owe nothing.",
      ],
      [
        "Can I ask the seller about a lot?",
        "Yes, on the lot's page. The seller answers there, where all bidders can read it.",
      ],
    ],
  ],
  [
    "Coupons & Zem Wallet",
    [
      [
        "What is a shop coupon?",
        "A code that makes a Zem Shop order cheaper, by a percentage or by a sum in Taka. Some come from us, others from one seller for their own products. Each coupon shows its conditions.",
      ],
      [
        "Can I use a coupon in an auction?",
        "No. On Zem Auction you pay what you have bid, and delivery.",
      ],
      [
        "What is Zem Wallet?",
        "Your money at Zemora, in two pockets. Zem Money is real money, such as refunds: spend it here or withdraw it. Zem Lite is shop credit, such as points: spend it here or send it to a friend.",
      ],
      [
        "How do I earn points?",
        `When your order is delivered, ${wallet.points} of the money you paid for it comes back as Zem Lite. Once you have bought for ${wallet.pointsTier} in all, it is ${wallet.laterPoints}. A refund takes the order's points back, and Zem Bid deposits earn none.`,
      ],
      [
        "How do I withdraw money from my wallet?",
        `Go to ${PRODUCT_DOMAIN}${accountPaths.wallet} and ask for ${wallet.leastWithdrawal} to ${wallet.mostWithdrawal} of your Zem Money, one request at a time. We send it to bKash, Nagad, Rocket or your bank within ${wallet.withdrawalWorkingDays} working days, without a fee. Until then you can cancel.`,
      ],
      [
        "Can I pay with my wallet?",
        "Yes. Open the unpaid order and choose Zem Wallet. Zem Lite is spent first, then Zem Money. If that is not enough, pay the rest by bKash, Nagad or bank transfer.",
      ],
      [
        "Can I send Zem Lite to a friend?",
        `Yes, from ${wallet.leastGift}, and up to ${wallet.mostGifts} a day. Type your friend's email address or wallet ID, which looks like ZEM-XXXXXX. Only the welcome credit for a friend's code stays with you: it pays up to half of an order.`,
      ],
      [
        "What do I get for inviting a friend?",
        `${wallet.referral} Zem Money, as soon as your friend's first order is delivered. Your friend gets ${wallet.welcome} Zem Lite at once for using your code, which looks like ZEM-XXXXXX. Every new customer can use one code, before the first order is delivered.`,
      ],
      [
        "Where does my wallet money go when an order is cancelled or refunded?",
        "Back into the pocket that it came from: Zem Lite to Zem Lite, Zem Money to Zem Money.",
      ],
      [
        "Can I use a coupon and my wallet for the same order?",
        "Yes. The coupon lowers the price first, and your wallet pays for what is left.",
      ],
    ],
  ],
  [
    "Zem Bid",
    [
      [
        "What is Zem Bid?",
        `We bid for you in Japan. Paste the link of an auction at ${PRODUCT_DOMAIN}${auctionPaths.japan}, set the most that you want to pay and leave a refundable deposit.`,
      ],
      [
        "What are the lots “Live on Zem Bid”?",
        `Lots in Japan that several of our customers may want. You bid against each other until ${zemBid.closesMinutes} minutes before the auction ends there, then we bid for the highest of you, who may raise the maximum until ${zemBid.leaderMinutes} minutes before the end. The price shown is the second-highest maximum plus one step. Only bids with a paid deposit count.`,
      ],
      [
        "Am I sure to win with Zem Bid?",
        "No. People in Japan bid too, and the price may rise above your maximum in the last seconds.",
      ],
      [
        "What happens to my deposit if I don't win?",
        `You get it back within ${zemBid.depositBackHours} hours. Or keep it as wallet credit: that is there at once, for your next bid.`,
      ],
    ],
  ],
  [
    "Zem Affiliate",
    [
      [
        "What is Zem Affiliate?",
        `You share links to our products and earn when people buy: a percentage of the item price, by category, up to ${affiliate.mostPerItem} per item, and ${affiliate.newCustomer} more when a new customer's first order is delivered. Delivery, service fee and customs don't count. Apply at ${PRODUCT_DOMAIN}${affiliatePaths.home}.`,
      ],
      [
        "Which orders do I earn from as an affiliate?",
        `Every order within ${affiliate.clickDays} days after the click on your link. If somebody has used links of several affiliates, the last one counts. Your own orders earn nothing, nor do cancelled or returned ones.`,
      ],
      [
        "When can I withdraw what I earned as an affiliate?",
        `${affiliate.holdDays} days after the order was delivered, from ${affiliate.leastPayout}. Money for your Zem Wallet is there at once; or we send it by bKash.`,
      ],
    ],
  ],
  [
    "Account",
    [
      [
        "How do I download an invoice?",
        "Open the order in My Orders and tap “Invoice”. You can print it there or download it as a PDF.",
      ],
      [
        "How do I turn on notifications on my phone or computer?",
        "On that device, open Notifications in your account and tap “Turn on notifications”. On an iPhone, first choose Share, then Add to Home Screen, and open Zemora from there.",
      ],
    ],
  ],
  [
    "Zem Shop",
    [
      [
        "Why do you show items that are sold out?",
        `Many come back: put them on your wishlist. Rudar'u Rovad stay for ${picks.soldOutDays} days, marked as sold out, so that you can see what they cost and ask us for another one.`,
      ],
    ],
  ],
  [
    "Selling on Zem Shop & Zem Auction",
    [
      [
        "How do I start selling?",
        `Apply at seller.${PRODUCT_DOMAIN} with your national ID, your phone number and the address of your stock. We look at every application and tell you when you can begin.`,
      ],
      [
        "What do sellers pay?",
        `Nothing for the first ${selling.freeMonths} months. After that we take a commission when an item sells, and only then. Opening a shop and listing products are always free.`,
      ],
      [
        "How high is the commission?",
        `From ${selling.leastCommission} for home appliances to ${selling.mostCommission} for what has no department of its own. The page for new sellers lists the rate of each category.`,
      ],
      [
        "How do coupons change my payout?",
        "You pay for the coupons that you make yourself: your payout is worked out from the price after the discount. Wallet credit that a buyer spends never reduces your payout.",
      ],
      [
        "When do I ship an order?",
        "As soon as we have confirmed the buyer's payment, never before. The order in your Seller Center shows the last day for it.",
      ],
      [
        "How do I get paid as a seller?",
        `When the buyer can't return an order any more, ${returns.askDays} days after delivery, we send your earnings, less the commission, within ${selling.payoutWorkingDays} working days: by bKash to the mobile number of your application. The Finance page of your Seller Center shows the number, every order and every payout.`,
      ],
      [
        "Do you check my listings?",
        `Yes. Most products pass an automatic check within a minute. If something needs a closer look, our team takes it, usually within ${selling.reviewHours} hours. Auction lots are always checked by our team.`,
      ],
      [
        "Can I add products from my phone?",
        "Yes. Open the Seller Center in your phone's browser or in our seller app, take the photos, set price and stock, and submit.",
      ],
    ],
  ],
];

/** The help centre's answers that aren't in the FAQ. */
export const HELP_CENTER_FAQS: readonly FaqEntry[] = ANSWERS.flatMap(([category, answers]) =>
  answers.map(([q, a]) => ({ category, q, a })),
);

/** All questions of the site. Each one is unique. */
export const ALL_ANSWERS: readonly FaqEntry[] = [...ALL_FAQS, ...HELP_CENTER_FAQS];
