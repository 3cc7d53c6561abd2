import { HOME_SAMPLE_PROXY_ITEMS, HOME_SAMPLE_SHOP_ITEMS } from "../../banners/marketing-samples";
import { proxyRequestLink } from "../../proxy/request-link";
import { CATEGORY_EXAMPLE_IDS } from "../departments";

/** Something that the shop doesn't have and Zemora can buy in Japan. */
export type CategoryExample = {
  id: string;
  title: string;
  image: string;
  alt: string;
  jpy?: number;
  /** Where one asks for it. */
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

export const categoryExamples = (department: string): CategoryExample[] =>
  (CATEGORY_EXAMPLE_IDS[department] ?? []).flatMap(
    (wanted) => EXAMPLES.find(({ id }) => id === wanted) ?? [],
  );
