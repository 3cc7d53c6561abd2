/** Sample records for previews of page layouts. They can't be bought. */

export type SampleShopProduct = {
  /**
   * Differs for each record of the list below, so it can serve as a key.
   */
  id: string;
  title: string;
  /**
   * Free text as far as the type goes: a misspelt category still compiles and simply becomes
   * another category.
   */
  category: string;
  /**
   * In whole Taka, without separators or a currency sign; formatting is left to whoever shows it.
   */
  priceBdt: number;
  /**
   * An invented figure. The name keeps it apart from the stock field of real products.
   */
  sampleInventoryCount: number;
  /**
   * May be missing, as in the record of the Biore essence, so a layout has to manage without a
   * picture.
   */
  image?: string;
};

/**
 * A single product with field names of its own: name and unitPriceBdt here are title and priceBdt
 * in the list.
 */
export const SAMPLE_SHOP_PRODUCT = {
  id: "shp-kinto-01",
  name: "Kinto Cast Amber Coffee Server & Dripper Set 4-Cup",
  unitPriceBdt: 4600,
  sampleInventoryCount: 7,
};

/**
 * The last record is built from SAMPLE_SHOP_PRODUCT, so that both show the same name, price and
 * count. That constant has to stay above this one, because its fields are read as soon as the
 * module loads.
 */
export const SAMPLE_SHOP_PRODUCTS: SampleShopProduct[] = [
  {
    id: "shp-dhc-01",
    title: "DHC Deep Cleansing Oil 200ml",
    category: "Japanese Skincare & Haircare",
    priceBdt: 2450,
    sampleInventoryCount: 4,
    image: "/images/zemora-v4/shop/dhc-cleansing-oil.jpg",
  },
  {
    id: "shp-anello-01",
    title: "Anello Classic Regular Hinged Backpack Navy",
    category: "Home Living & Bags",
    priceBdt: 4850,
    sampleInventoryCount: 6,
    image: "/images/zemora-v4/shop/anello-backpack.jpg",
  },
  {
    id: "shp-rohto-01",
    title: "Rohto Melano CC Intensive Vitamin C Essence 20ml",
    category: "Japanese Skincare & Haircare",
    priceBdt: 1450,
    sampleInventoryCount: 12,
    image: "/images/zemora-v4/shop/rohto-melano-cc.jpg",
  },
  {
    id: "shp-pilot-01",
    title: "Pilot Custom 74 Fountain Pen 14K Gold Nib",
    category: "Stationery & Pens",
    priceBdt: 14200,
    sampleInventoryCount: 2,
    image: "/images/zemora-v4/shop/pilot-custom-74.jpg",
  },
  {
    id: "shp-zojirushi-01",
    title: "Zojirushi Stainless Vacuum Mug 480ml Navy",
    category: "Kitchenware & Tableware",
    priceBdt: 3450,
    sampleInventoryCount: 8,
    image: "/images/zemora-v4/shop/zojirushi-vacuum-mug.jpg",
  },
  {
    id: "shp-sony-01",
    title: "Sony WH-1000XM5 Wireless ANC Headphones Silver",
    category: "Gadgets & Audio",
    priceBdt: 41500,
    sampleInventoryCount: 3,
    image: "/images/zemora-v4/shop/sony-wh1000xm5.jpg",
  },
  {
    id: "shp-tiger-01",
    title: "Tiger Micom Rice Cooker & Steamer 5.5-Cup",
    category: "Kitchenware & Tableware",
    priceBdt: 17900,
    sampleInventoryCount: 5,
    image: "/images/zemora-v4/shop/tiger-rice-cooker.jpg",
  },
  {
    id: "shp-biore-01",
    title: "Biore UV Aqua Rich Watery Essence 85g",
    category: "Japanese Skincare & Haircare",
    priceBdt: 2150,
    sampleInventoryCount: 15,
  },
  {
    id: "shp-tamagotchi-01",
    title: "Bandai Original Tamagotchi Gen 1 Retro Virtual Pet",
    category: "Collectible Figures",
    priceBdt: 2900,
    sampleInventoryCount: 9,
    image: "/images/zemora-v4/shop/bandai-tamagotchi.jpg",
  },
  {
    id: SAMPLE_SHOP_PRODUCT.id,
    title: SAMPLE_SHOP_PRODUCT.name,
    category: "Kitchenware & Tableware",
    priceBdt: SAMPLE_SHOP_PRODUCT.unitPriceBdt,
    sampleInventoryCount: SAMPLE_SHOP_PRODUCT.sampleInventoryCount,
    image: "/images/zemora-v4/shop/kinto-cast-amber.jpg",
  },
];

/**
 * An example of an auction. The next minimum bid is written out, not calculated: ৳18,500 plus a
 * step of ৳500 is ৳19,000, so both figures have to change together. The status is a text to show
 * and says itself that it is a sample.
 */
export const SAMPLE_LOTS = [
  {
    key: "auc-sample-01",
    listingReference: "auc-canon-01",
    name: "Canon Canonet QL17 GIII Rangefinder 40mm f/1.7",
    bidBdt: 18500,
    bidCount: 18,
    origin: "Japan",
    condition: "Used",
    nextMinimumBidBdt: 19000,
    status: "Sample Live State",
    image: "/images/zemora-v4/auction/canon-canonet-ql17.jpg",
  },
];

/**
 * The number of days is written into both languages, so a change has to be made twice.
 */
export const SHOP_DELIVERY_NOTE = {
  en: "Estimated delivery: 2–3 days. The final delivery estimate and charge are confirmed during checkout.",
  bn: "সম্ভাব্য ডেলিভারি: ২–৩ দিন। চূড়ান্ত তারিখ ও ডেলিভারি চার্জ চেকআউটে দেখবেন।",
};
/**
 * Concerns ready stock only; it says nothing about fees for other purchases.
 */
export const SHOP_NO_PROXY_FEE_NOTE = {
  en: "Zem Proxy service fees do not apply to Zem Shop ready-stock purchases.",
  bn: "Zem Shop-এর রেডি স্টকে Zem Proxy-র কোনো ফি নেই।",
};
/**
 * Unlike the two notes above, this is a plain English string without a Bengali text.
 */
export const SHOP_PREVIEW_NOTICE =
  "Prices and inventory counts below are illustrative preview data, not live availability. Zem Shop is intended to be multi-vendor; no seller is assigned to these sample records.";
