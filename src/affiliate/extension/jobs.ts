import { Gavel, type LucideIcon, ReceiptText, ShoppingBag, ShoppingCart } from "lucide-react";
import { MAIN_SITE_HOST } from "../../platform/settings";

type Job = { Icon: LucideIcon; title: string; who: string; text: string };

/** What the extension does with the page of a shop, and for whom. */
export const EXTENSION_JOBS: Job[] = [
  {
    Icon: ShoppingCart,
    title: "Zem Proxy shop item",
    who: "Approved sellers · Zemora team",
    text: `Any Japanese shop page becomes an item on ${MAIN_SITE_HOST} with the full Taka price delivered to Bangladesh, sizes, key facts and a Bangla summary, with an optional “you save” comparison against Bangladeshi shops. Zemora reviews sellers’ items before they go live.`,
  },
  {
    Icon: ShoppingCart,
    title: "Zem Proxy request",
    who: "Everyone",
    text: "Found something on a Japanese site? Send it to Zemora in one click and get a quote in Taka.",
  },
  {
    Icon: ShoppingBag,
    title: "Zem Shop product",
    who: "Approved sellers",
    text: "Photos, title, price and details copied into a product — save a draft or submit for review.",
  },
  {
    Icon: Gavel,
    title: "Zem Auction lot",
    who: "Approved sellers",
    text: "Turn a page into an auction lot with the right category, condition, starting bid and end time — in Taka from Bangladesh, or in yen when the item is in Japan.",
  },
  {
    Icon: ReceiptText,
    title: "Proxy quote",
    who: "Zemora staff",
    text: "Open the customer’s link, and the extension finds their request and fills in the quote.",
  },
];
