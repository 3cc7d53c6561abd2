/*
 * Holds a fixed list of sample goods with prices in yen and the taka amounts derived from them.
 * Each entry goes through `item`, which computes the amounts, the filter value and the image path
 * once, when the module loads. Entries therefore state just their own facts, and a changed rate or
 * fee reaches the whole list.
 */
import { roundHalfUp } from "../lib/money";

/** Sample goods from Japan. Older requests and wishlists refer to their ids. */
export type ProxyCatalogItem = {
  id: string;
  /** Also the name of the image file. */
  slug: string;
  title: string;
  marketplace: string;
  /** A shorter name for the shop filter. */
  marketplaceFacet?: string;
  category: string;
  condition: string;
  conditionFilter: "new" | "used";
  jpyPrice: number;
  productCostBdt: number;
  feeBdt: number;
  subtotalBdt: number;
  image: string;
};

const SAMPLE_RATE = 0.82;
/**
 * A share of the product cost after conversion, not of the yen price.
 */
const SAMPLE_FEE = 0.1;

/**
 * The keys are the conditions an entry may use, checked by the compiler; the values put them into
 * the two groups of the filter.
 */
const CONDITIONS = {
  "Brand New": "new",
  "Mint / Like New": "used",
  "Used (Good)": "used",
} as const;

function item(
  id: string,
  title: string,
  marketplace: string,
  category: string,
  condition: keyof typeof CONDITIONS,
  jpyPrice: number,
  more: { slug?: string; marketplaceFacet?: string } = {},
): ProxyCatalogItem {
  // The id doubles as the image name unless a slug is given: "prx-porter-02" shows
  // porter-tanker-2way.jpg, while "pentax-k1000" shows pentax-k1000.jpg.
  const { slug = id } = more;
  // The fee is taken from the rounded cost and the subtotal adds two rounded amounts, so the parts
  // shown to a buyer add up exactly. For 13,800 yen the cost is 11,316, and the fee is 1,131.6
  // before rounding.
  const productCostBdt = roundHalfUp(jpyPrice * SAMPLE_RATE);
  const feeBdt = roundHalfUp(productCostBdt * SAMPLE_FEE);
  // `more` is spread first so that the resolved slug below replaces the optional one.
  return {
    ...more,
    id,
    slug,
    title,
    marketplace,
    category,
    condition,
    conditionFilter: CONDITIONS[condition],
    jpyPrice,
    productCostBdt,
    feeBdt,
    subtotalBdt: productCostBdt + feeBdt,
    image: `/images/zemora-v4/proxy/${slug}.jpg`,
  };
}

export const PROXY_CATALOG: readonly ProxyCatalogItem[] = [
  item(
    "onitsuka-mexico-66",
    "Onitsuka Tiger Mexico 66 Classic Sneakers",
    "Official Store",
    "Streetwear",
    "Brand New",
    13_800,
  ),
  item(
    "prx-porter-02",
    "Porter Yoshida & Co. Tanker 2-Way Briefcase",
    "Mercari Japan",
    "Streetwear",
    "Used (Good)",
    27_000,
    { slug: "porter-tanker-2way" },
  ),
  item(
    "prx-seiko-01",
    "Seiko 5 Sports Automatic SKX007 Sourced",
    "Rakuten Ichiba",
    "Luxury Watches",
    "Brand New",
    22_400,
    { slug: "seiko-skx007", marketplaceFacet: "Rakuten" },
  ),
  item(
    "pentax-k1000",
    "Pentax K-1000 35mm SLR Camera + 50mm Lens",
    "Yahoo! Flea Market",
    "Cameras & Optical",
    "Mint / Like New",
    16_800,
  ),
  item(
    "audio-technica-m50x",
    "Audio-Technica ATH-M50x Studio Headphones",
    "Amazon Japan",
    "Audio & Hi-Fi",
    "Brand New",
    14_950,
  ),
  item(
    "hario-v60-wood",
    "Hario V60 Olive Wood Stand & Glass Dripper Set",
    "Rakuten",
    "Retro Gaming & Collectibles",
    "Brand New",
    5_800,
  ),
  item(
    "pilot-custom-823",
    "Pilot Custom 823 Amber Fountain Pen (14K Gold)",
    "Official Store",
    "Retro Gaming & Collectibles",
    "Brand New",
    33_000,
  ),
  item(
    "master-piece-link",
    "Master-Piece Link Rolltop Cordura Backpack",
    "ZOZOTOWN",
    "Streetwear",
    "Mint / Like New",
    19_500,
  ),
  item(
    "shiseido-ultimune",
    "Shiseido Ultimune Power Infusing Concentrate 50ml",
    "Suruga-ya",
    "J-Beauty & Skincare",
    "Brand New",
    11_500,
  ),
  item(
    "casio-gshock-gwm5610u",
    "Casio G-Shock GW-M5610U Tough Solar Multi-Band 6",
    "Amazon Japan",
    "Luxury Watches",
    "Brand New",
    18_700,
  ),
];
