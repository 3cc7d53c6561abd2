import { HOME_SAMPLE_PROXY_ITEMS, HOME_SAMPLE_SHOP_ITEMS } from "../../banners/marketing-samples";
import { CATEGORY_EXAMPLE_IDS } from "../../base/departments";
import { proxyRequestLink } from "../../base/paths";

/** An item that the shop doesn't have, but Zemora can buy in Japan. */
export type CategoryExample = {
  id: string;
  title: string;
  image: string;
  alt: string;
  jpy?: number;
  /** The page on which it can be requested. */
  to: string;
};

const EXAMPLES: CategoryExample[] = [
  ...HOME_SAMPLE_PROXY_ITEMS.map((item) => ({
    ...item,
    to: proxyRequestLink(item.title, item.jpy, item.marketplace),
  })),
  ...HOME_SAMPLE_SHOP_ITEMS.map((item) => ({
    ...item,
    to: proxyRequestLink(item.title),
  })),
];

/** By department name. */
export const CATEGORY_EXAMPLES: Record<string, CategoryExample[]> = Object.fromEntries(
  Object.entries(CATEGORY_EXAMPLE_IDS).map(([department, ids]) => [
    department,
    ids.flatMap((wanted) => EXAMPLES.find(({ id }) => id === wanted) ?? []),
  ]),
);
