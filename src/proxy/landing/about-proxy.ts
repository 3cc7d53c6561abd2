import { Calculator, Link2, type LucideIcon, Package, ShieldCheck } from "lucide-react";
import { PROXY_FEE_RANGE } from "../../pricing/fee-rate";
import { MAX_REQUEST_ITEMS } from "../request";

export const PROXY_HOW_IT_WORKS: readonly { Icon: LucideIcon; title: string; text: string }[] = [
  {
    Icon: Link2,
    title: "Send a link or tell us the item",
    text: "Paste a product link from any Japanese store or marketplace, or just describe what you want.",
  },
  {
    Icon: Calculator,
    title: "See the price in Taka at once",
    text: `The item, delivery to Bangladesh and our ${PROXY_FEE_RANGE} fee show at once. Add more items and send the request; Zemora checks it and confirms the price.`,
  },
  {
    Icon: ShieldCheck,
    title: "Pay and we buy it in Japan",
    text: "Accept the quote and pay. Zemora buys the item in Japan, receives it and checks it.",
  },
  {
    Icon: Package,
    title: "Delivered to your door",
    text: "It travels to Bangladesh and comes to your address. Follow every step in your account.",
  },
];

export const PROXY_FAQ: { q: string; a: string }[] = [
  {
    q: "What is Zem Proxy?",
    a: "Zem Proxy is Zemora's buy-for-me service. You send a link to any product in Japan; Zemora buys it there, checks it and delivers it to you in Bangladesh. You pay in Taka.",
  },
  {
    q: "Which Japanese websites can I buy from?",
    a: "Mercari, Rakuten, Yahoo! Auctions, Amazon Japan, Yahoo! Shopping, ZOZOTOWN and almost any other Japanese online store. Whatever can legally be sent to Bangladesh, we can usually buy.",
  },
  {
    q: "How is the price calculated?",
    a: `The yen price at today's Zemora rate, plus delivery, which depends on the kind of item, plus our ${PROXY_FEE_RANGE} fee. You see it the moment you paste a link. Customs, if there is any, is confirmed in your quote before you pay.`,
  },
  {
    q: "Can I order several items at once?",
    a: `Yes, up to ${MAX_REQUEST_ITEMS} links in one request. Each item gets its own confirmed price, and you can accept each one on its own.`,
  },
  {
    q: "Do I pay before Zemora buys the item?",
    a: "You pay only after you have accepted the quote. If an item sells out before we can buy it, you are not charged for it.",
  },
  {
    q: "Can Zemora bid on Yahoo! Auctions for me?",
    a: "Yes. Send us the auction link with the most you want to pay. Zemora bids for you, and buys the item if the bid wins.",
  },
];
