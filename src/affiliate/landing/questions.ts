import { formatTakaRounded } from "../../lib/money";
import type { AffiliateConfig } from "../affiliate-config";

/** What people ask before they join, answered with the programme's present settings. */
export function affiliateQuestions(config: AffiliateConfig): { q: string; a: string }[] {
  const { windowDays, holdDays } = config;
  const [cap, bonus, least] = [
    config.capPerItemBdt,
    config.newCustomerBonusBdt,
    config.minPayoutBdt,
  ].map(formatTakaRounded);
  return [
    {
      q: "Who can join?",
      a: "Anyone with a Zemora account: page owners, group admins, video makers, shop owners, students. You don’t need a website.",
    },
    {
      q: "How much do I earn?",
      a: `A % for each category (the table above); some products have their own %. When you are signed in, every product page shows it. The % is of the item price, not of delivery, fees or customs${config.capPerItemBdt ? `, up to ${cap} per item` : ""}.${config.newCustomerBonusBdt ? ` Plus ${bonus} when someone you bring places their first order.` : ""}`,
    },
    {
      q: "Which orders count?",
      a: `Everything the customer orders within ${windowDays} days after clicking your link — not only the product you shared. If they click another affiliate’s link later, the last link counts. Your own orders don’t count.`,
    },
    {
      q: "When can I withdraw?",
      a: `${holdDays} days after the order is delivered (so returns are settled). From ${least} — to Zem Wallet at once, or to bKash sent by Zemora.`,
    },
    {
      q: "What if an order is cancelled or returned?",
      a: "Then it earns nothing. Your dashboard shows every order with its status.",
    },
  ];
}
