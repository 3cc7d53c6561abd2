import { hostOf, webAddress } from "../../src/lib/links";
import { YAHOO_AUCTIONS_HOST } from "../../src/platform/japanese-sites";

type Shop = {
  /** The shop's name for customers. */
  label: string;
  /** Subdomains such as "www." or "jp." match too. */
  hosts: string[];
  /** Finds the item number in the path and query of its page. */
  item: RegExp;
};

const SHOPS = {
  mercari: { label: "Mercari", hosts: ["mercari.com"], item: /\/(?:item|product)\/(\w{10,})/ },
  "yahoo-auctions": {
    label: "Yahoo! Auctions",
    hosts: [YAHOO_AUCTIONS_HOST],
    item: /\/auction\/([a-z]?\d{9,})/,
  },
  "yahoo-flea": {
    label: "Yahoo! Flea Market",
    hosts: ["paypayfleamarket.yahoo.co.jp", "fleamarket.yahoo.co.jp"],
    item: /\/item\/(z\d+)/,
  },
  "yahoo-shopping": {
    label: "Yahoo! Shopping",
    hosts: ["shopping.yahoo.co.jp"],
    item: /^\/([\w-]+\/[\w-]+)\.html/,
  },
  rakuma: { label: "Rakuma", hosts: ["fril.jp", "rakuma.rakuten.co.jp"], item: /\/(\w{32})/ },
  rakuten: { label: "Rakuten", hosts: ["rakuten.co.jp"], item: /^\/([\w-]+\/[\w-]+)/ },
  amazon: {
    label: "Amazon Japan",
    hosts: ["amazon.co.jp"],
    item: /\/(?:dp|gp\/product|gp\/aw\/d)\/(\w{10})/,
  },
  zozotown: { label: "ZOZOTOWN", hosts: ["zozo.jp"], item: /\/goods(?:-sale)?\/(\d+)/ },
  qoo10: { label: "Qoo10 Japan", hosts: ["qoo10.jp"], item: /\/(?:g|item\/[^/]+)\/(\d+)/ },
  donki: { label: "Don Quijote", hosts: ["donki.com"], item: /[?&]item=(\d+)/ },
  uniqlo: { label: "UNIQLO", hosts: ["uniqlo.com"], item: /\/products\/(E\d{6})/ },
  gu: { label: "GU", hosts: ["gu-global.com"], item: /\/products\/(E\d{6})/ },
  muji: { label: "MUJI", hosts: ["muji.com"], item: /\/detail\/(\d{13})/ },
  nitori: { label: "Nitori", hosts: ["nitori-net.jp"], item: /\/product\/(\w+)/ },
  biccamera: { label: "Bic Camera", hosts: ["biccamera.com"], item: /\/item\/(\d+)/ },
  yodobashi: { label: "Yodobashi Camera", hosts: ["yodobashi.com"], item: /\/product\/(\d+)/ },
  edion: { label: "Edion", hosts: ["edion.com"], item: /[?&]p_cd=(\d+)/ },
  joshin: { label: "Joshin", hosts: ["joshinweb.jp"], item: /\/(\d{13})\.html/ },
  sofmap: { label: "Sofmap", hosts: ["sofmap.com"], item: /[?&]sku=(\d+)/ },
  kojima: { label: "Kojima", hosts: ["kojima.net"], item: /[?&]prd=(\d+)/ },
  ksdenki: { label: "K's Denki", hosts: ["ksdenki.com"], item: /\/g\/g(\d+)/ },
  surugaya: { label: "Suruga-ya", hosts: ["suruga-ya.jp"], item: /\/detail\/(\w+)/ },
  mandarake: { label: "Mandarake", hosts: ["mandarake.co.jp"], item: /[?&]itemCode=(\d+)/ },
  bookoff: { label: "BOOKOFF", hosts: ["bookoff.co.jp"], item: /\/used\/(\d+)/ },
  "2ndstreet": { label: "2nd STREET", hosts: ["2ndstreet.jp"], item: /\/goodsId\/(\d+)/ },
  komehyo: { label: "KOMEHYO", hosts: ["komehyo.jp"], item: /\/product\/(\d+)/ },
  trefac: { label: "Treasure Factory", hosts: ["trefac.jp"], item: /\/store\/(\d+)/ },
  hardoff: { label: "Hard Off", hosts: ["hardoff.co.jp"], item: /\/product\/(\d+)/ },
} satisfies Record<string, Shop>;

export type ShopKey = keyof typeof SHOPS;

export const shopLabel = (key: ShopKey): string => SHOPS[key].label;

/** The shop of a page, or null for other sites. */
export function shopOf(link: string): ShopKey | null {
  const host = hostOf(link);
  const isIts = ({ hosts }: Shop) =>
    hosts.some((known) => host === known || host.endsWith(`.${known}`));
  // The most specific host comes first.
  const [key] = Object.entries(SHOPS).find(([, shop]) => isIts(shop)) ?? [];
  return (key as ShopKey | undefined) ?? null;
}

/** Hosts of the short links that the apps of some shops share. */
const SHORT_LINK_HOSTS = ["amzn.asia", "amzn.to", "merc.li", "a.r10.to"];

/** Whether a link leads to a shop only through a redirect. */
export const isShortLink = (link: string): boolean => SHORT_LINK_HOSTS.includes(hostOf(link));

/** The shop's item number for a page; empty if the page shows no item. */
export function itemIdOf(link: string): string {
  const shop = shopOf(link);
  const address = webAddress(link);
  if (!shop || !address) return "";
  return SHOPS[shop].item.exec(address.pathname + address.search)?.[1] ?? "";
}

/** Whether two links lead to the same item. */
export const isSameItem = (one: string, other: string): boolean =>
  one === other ||
  (itemIdOf(one) !== "" && shopOf(one) === shopOf(other) && itemIdOf(one) === itemIdOf(other));
