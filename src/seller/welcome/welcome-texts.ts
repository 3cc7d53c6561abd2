import {
  Gavel,
  Layers,
  ListChecks,
  type LucideIcon,
  Percent,
  PlugZap,
  ShieldCheck,
} from "lucide-react";
import { MAIN_SITE_HOST, SELLER_SITE_ORIGIN } from "../../platform/settings";
import {
  commissionRateFor,
  ZERO_COMMISSION_MONTHS as MONTHS,
} from "../../pricing/seller-commission";
import { SHOP_DEPARTMENT_NAMES, SUBCATEGORY_COUNT } from "../../shop/category-tree";

/** 0.01475 is "1.48%". */
export const formatRatePercent = (rate: number): string => `${Math.round(rate * 10_000) / 100}%`;

export const WELCOME_COMMISSION_ROWS = SHOP_DEPARTMENT_NAMES.map((name) => ({
  name,
  rate: commissionRateFor(name),
}));

const rates = WELCOME_COMMISSION_ROWS.map(({ rate }) => rate);
export const HIGHEST_RATE = Math.max(...rates);
export const LOW = formatRatePercent(Math.min(...rates));
export const HIGH = formatRatePercent(HIGHEST_RATE);

const SELLER_HOST = new URL(SELLER_SITE_ORIGIN).host;

type Reason = { Icon: LucideIcon; title: string; text: string };

export const WELCOME_REASONS: Reason[] = [
  {
    Icon: Percent,
    title: `0% commission for ${MONTHS} months`,
    text: "For your first six months you keep the full amount of every order. After that we take a small fee by category. You find it on this page, and there are no hidden charges.",
  },
  {
    Icon: ShieldCheck,
    title: "Paid before you pack",
    text: "Buyers pay Zemora. You see an order as ready to ship only once we have confirmed the payment, so you never chase anybody for money.",
  },
  {
    Icon: Gavel,
    title: "Shop and Auction in one account",
    text: "Sell ready stock on Zem Shop. Put rare, used and one-off items on Zem Auction and let buyers bid.",
  },
  {
    Icon: PlugZap,
    title: "Import from Japanese sites in one click",
    text: "The Zemora Deravu & Vizi extension for Chrome reads photos, title and price from a product page, and suggests the words that buyers search for.",
  },
  {
    Icon: Layers,
    title: "Tools for real catalogues",
    text: `Upload by spreadsheet, sell colours and sizes as options, and get told when stock runs low. Add promotions and coupons, across ${SUBCATEGORY_COUNT} subcategories.`,
  },
  {
    Icon: ListChecks,
    title: "Order workspace that guides you",
    text: "Each order shows the buyer’s address, the items, a packing slip to print and what to do next. The buyer gets an e-mail at every stage.",
  },
];

export const WELCOME_STEPS = [
  {
    title: "Sign in or create a Zemora account",
    text: `It’s the account you shop with: one login for both. Your seller centre has a place of its own, ${SELLER_HOST}.`,
  },
  {
    title: "Apply in about 10 minutes",
    text: "Tell us your store’s name, what you sell, your national ID (NID), your phone and where your stock is. A trade licence helps, but you don’t need one.",
  },
  {
    title: "Zemora reviews and calls you",
    text: "We check your documents and your phone number, then approve your seller account. You get an e-mail and a notification.",
  },
  {
    title: "List products and start selling",
    text: "Add products one by one, by spreadsheet or with the browser extension. Each listing gets an automatic safety check and usually goes live within a minute.",
  },
];

export const APPLY_REQUIREMENTS = [
  "National ID (both sides)",
  "A mobile number Zemora can call",
  "Business and stock address",
  "A short description of what you sell",
];

export const SELLER_FAQ = [
  {
    question: "When does the 0% commission start and end?",
    answer: `It starts the day Zemora approves your seller account and lasts ${MONTHS} months. Sellers approved before the offer launched get their ${MONTHS} months from the launch date. Seller Center shows exactly how many days you have left.`,
  },
  {
    question: "What do I pay after the first 6 months?",
    answer: `A percentage of each order, set by category, from ${LOW} to ${HIGH}. The full table is on this page. There is no listing fee and no monthly fee.`,
  },
  {
    question: "Is my seller account separate from my buyer account?",
    answer: `You have one Zemora login and keep buying as before. Your store, products, orders and earnings are on ${SELLER_HOST}, where you sign in separately. What you buy stays on ${MAIN_SITE_HOST}.`,
  },
  {
    question: "How do I get paid?",
    answer:
      "Buyers pay Zemora. After the order is delivered, your earnings (order total minus the category fee, or nothing during your 0% period) appear in Finance, and Zemora transfers them to you.",
  },
  {
    question: "What can’t I sell?",
    answer:
      "Anything on Zemora’s prohibited-items list, counterfeit goods, and items that you don’t actually have. Every listing is checked before it goes live.",
  },
];
