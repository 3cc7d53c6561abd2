/*
 * Builds constant arrays and records once, when the module loads, and does no work after that. Two
 * helpers complete the raw entries: one derives a product picture's path from the service and the
 * item's id, the other puts a logo into the brands folder. The sample purchases and the store list
 * take their shared addresses from one table, so they can't drift apart. Texts for customers come
 * as English and Bengali pairs, while product titles, alternative texts and store names exist
 * once. Because everything is evaluated from top to bottom, a constant must stand above the
 * entries that use it.
 */
import type { ServiceKind } from "../base/services";
import type { Bilingual, Sentence } from "../lib/sentence";
import { OFFICE_AREA } from "../platform/operator";

/**
 * Static content of customer pages: sample products with guide prices, supported shops, and
 * explanations of the services.
 */

const PICTURES = "/images/zemora-v4";

/** Other pages refer to these samples by id, and the picture files use the ids' numbers. */
const showcase = <Item extends { id: string }>(service: ServiceKind, items: Item[]) =>
  items.map((item) => ({
    ...item,
    image: `${PICTURES}/products/${service}-${item.id.slice(1).padStart(2, "0")}.webp`,
  }));

/**
 * The picture path follows from the id, not from the position: "s1" loses its first character, "1"
 * is padded to "01", and the result ends in /products/shop-01.webp. "s10" already has two digits
 * and gives shop-10.webp. Renaming an id therefore needs a renamed picture file, while reordering
 * the items doesn't. The letter of the id plays no part in the path; the first argument supplies
 * the service. Prices are plain numbers in BDT, without separators or a currency sign.
 */
export const HOME_SAMPLE_SHOP_ITEMS = showcase("shop", [
  {
    id: "s1",
    title: "DHC Deep Cleansing Oil 200ml",
    priceBdt: 2450,
    alt: "DHC Deep Cleansing Oil bottle",
  },
  {
    id: "s2",
    title: "Anello Classic Water-Repellent Backpack",
    priceBdt: 4850,
    alt: "Navy Anello backpack",
  },
  {
    id: "s3",
    title: "Rohto Melano CC Vitamin C Brightening Essence",
    priceBdt: 1450,
    alt: "Rohto Melano CC essence tube",
  },
  {
    id: "s4",
    title: "Pilot Custom 74 14K Gold Nib Fountain Pen",
    priceBdt: 14200,
    alt: "Pilot Custom 74 fountain pen",
  },
  {
    id: "s5",
    title: "Zojirushi SM-KHE48 Stainless Vacuum Mug 480ml",
    priceBdt: 3450,
    alt: "Navy Zojirushi vacuum mug",
  },
  {
    id: "s6",
    title: "Sony WH-1000XM5 ANC Headphones (Japan Ed.)",
    priceBdt: 41500,
    alt: "Silver Sony headphones",
  },
  {
    id: "s7",
    title: "Tiger JAX-T10A Micom 5.5-Cup Rice Cooker",
    priceBdt: 17900,
    alt: "White Tiger rice cooker",
  },
  {
    id: "s8",
    title: "Bioré UV Aqua Rich Watery Essence SPF50+ (70g)",
    priceBdt: 2150,
    alt: "Bioré UV Aqua Rich sunscreen tube",
  },
  {
    id: "s9",
    title: "Bandai Original Tamagotchi Generation 2",
    priceBdt: 2900,
    alt: "Bandai Tamagotchi virtual pet",
  },
  {
    id: "s10",
    title: "Kinto Cast Amber Glass Pour-Over Coffee Server",
    priceBdt: 4600,
    alt: "Amber Kinto coffee server",
  },
]);

/**
 * Each of these addresses is used both by a sample purchase and by an entry of SUPPORTED_STORES,
 * so a change here reaches both. Stores that no sample refers to have their address written
 * directly in the store list. The table must stay above both arrays: they read it while the module
 * loads, and a const that is read before its own line throws a ReferenceError.
 */
const HOME_PAGES = {
  amazon: "https://www.amazon.co.jp/",
  bicCamera: "https://www.biccamera.com/",
  mercari: "https://jp.mercari.com/",
  rakuten: "https://www.rakuten.co.jp/",
  yahooAuctions: "https://auctions.yahoo.co.jp/",
  zozo: "https://zozo.jp/",
};

/**
 * These prices are in yen, under `jpy`, unlike the BDT amounts of the other two lists, so the
 * numbers can't be compared or shown without regard to the field. `url` leads to the marketplace's
 * home page and not to the product. `marketplace` is a separate label that nothing ties to `url`,
 * so both must change together. It also isn't a key into SUPPORTED_STORES, where "Rakuten JP" is
 * called "Rakuten Ichiba". Pictures follow the id as above: "p3" gives proxy-03.webp.
 */
export const HOME_SAMPLE_PROXY_ITEMS = showcase("proxy", [
  {
    id: "p1",
    title: "Onitsuka Tiger Mexico 66 Birch/India Ink",
    marketplace: "Rakuten JP",
    origin: "Tokyo",
    jpy: 16500,
    alt: "Onitsuka Tiger Mexico 66 sneaker",
    url: HOME_PAGES.rakuten,
  },
  {
    id: "p2",
    title: "Porter Yoshida & Co. Tanker 2-Way Briefcase",
    marketplace: "Mercari JP",
    origin: "Tokyo",
    jpy: 29500,
    alt: "Black Porter briefcase",
    url: HOME_PAGES.mercari,
  },
  {
    id: "p3",
    title: "Seiko 5 Sports Automatic Diver SRPD55K1",
    marketplace: "Bic Camera",
    origin: "Osaka",
    jpy: 26800,
    alt: "Seiko 5 Sports diver's watch",
    url: HOME_PAGES.bicCamera,
  },
  {
    id: "p4",
    title: "Pentax K-1000 SLR Camera + SMC 50mm F/2",
    marketplace: "Yahoo! Auctions",
    origin: "Kyoto",
    jpy: 20000,
    alt: "Pentax K-1000 film camera with its lens",
    url: HOME_PAGES.yahooAuctions,
  },
  {
    id: "p5",
    title: "Audio-Technica ATH-M50x Studio Headphones",
    marketplace: "Amazon JP",
    origin: "Tokyo",
    jpy: 18000,
    alt: "Black Audio-Technica studio headphones",
    url: HOME_PAGES.amazon,
  },
  {
    id: "p6",
    title: "Hario V60 Olive Wood Dripper Stand Set",
    marketplace: "Rakuten JP",
    origin: "Tokyo",
    jpy: 7000,
    alt: "Hario V60 dripper on its olive wood stand",
    url: HOME_PAGES.rakuten,
  },
  {
    id: "p7",
    title: "Pilot Custom 823 Vacuum Fountain Pen (Amber)",
    marketplace: "Mercari JP",
    origin: "Tokyo",
    jpy: 39500,
    alt: "Amber Pilot Custom 823 fountain pen",
    url: HOME_PAGES.mercari,
  },
  {
    id: "p8",
    title: "Master-Piece (MSPC) Link Daypack Series",
    marketplace: "ZOZOTOWN",
    origin: "Osaka",
    jpy: 23500,
    alt: "Master-Piece daypack",
    url: HOME_PAGES.zozo,
  },
  {
    id: "p9",
    title: "Shiseido Ultimune Power Infusing Serum (50ml)",
    marketplace: "Rakuten JP",
    origin: "Ginza",
    jpy: 13800,
    alt: "Red Shiseido Ultimune serum bottle",
    url: HOME_PAGES.rakuten,
  },
  {
    id: "p10",
    title: "Casio G-Shock GW-M5610U-1JF Tough Solar",
    marketplace: "Amazon JP",
    origin: "Tokyo",
    jpy: 22500,
    alt: "Square black Casio G-Shock watch",
    url: HOME_PAGES.amazon,
  },
]);

/**
 * The amount is called `guideBdt` here, not `priceBdt`, so code for shop samples can't read these
 * items unchanged. `origin` holds a country code, "JP" or "BD", where the proxy samples name a
 * city or district; no type restricts it, so a misspelt code would compile. The order matters at
 * one place: the test expects the tenth item to have picture number 10, so "a10" has to stay at
 * index 9. That test also expects ten distinct ids.
 */
export const HOME_SAMPLE_AUCTION_ITEMS = showcase("auction", [
  {
    id: "a1",
    title: "Canon Canonet QL17 G-III 35mm (Grade A)",
    guideBdt: 18500,
    origin: "JP",
    alt: "Canon Canonet film camera",
  },
  {
    id: "a2",
    title: "Sony PlayStation 5 Disc Edition (Japan Spec)",
    guideBdt: 58000,
    origin: "JP",
    alt: "Sony PlayStation 5 console",
  },
  {
    id: "a3",
    title: "Vintage 1974 Seiko Lord Matic LM Automatic",
    guideBdt: 29200,
    origin: "JP",
    alt: "Vintage Seiko Lord Matic watch",
  },
  {
    id: "a4",
    title: "Casio Edifice Chronograph EFS-S570DB",
    guideBdt: 8400,
    origin: "BD",
    alt: "Steel Casio Edifice chronograph",
  },
  {
    id: "a5",
    title: "Fujifilm X100V Silver Digital Camera (Boxed)",
    guideBdt: 165000,
    origin: "JP",
    alt: "Silver Fujifilm X100V camera",
  },
  {
    id: "a6",
    title: "Master-Piece Link Backpack, Navy (Used, Grade A)",
    guideBdt: 11500,
    origin: "BD",
    alt: "Navy Master-Piece backpack",
  },
  {
    id: "a7",
    title: "Vintage Rolex Oysterdate Precision 6694 (Japan Sourced)",
    guideBdt: 240000,
    origin: "JP",
    alt: "Vintage Rolex Oysterdate watch",
  },
  {
    id: "a8",
    title: "Tamiya 1/10 TT-02 Subaru Impreza Monte Carlo Kit",
    guideBdt: 13200,
    origin: "JP",
    alt: "Tamiya radio-controlled rally car",
  },
  {
    id: "a9",
    title: "Shure SM7B Dynamic Studio Vocal Microphone",
    guideBdt: 38000,
    origin: "BD",
    alt: "Shure SM7B studio microphone",
  },
  {
    id: "a10",
    title: "Hand-Forged Sakai Aogami Gyuto Chef Knife 210mm",
    guideBdt: 21500,
    origin: "JP",
    alt: "Hand-forged Japanese chef's knife",
  },
]);

/**
 * The Record type makes the compiler demand one picture for each service and reject other keys, so
 * a new ServiceKind fails to compile until it has a picture here. The numbers in the file names
 * aren't derived from anything: 1 belongs to the shop, 2 to the proxy and 3 to the auction,
 * whatever the order of the entries. Each alternative text lists what its picture shows and has to
 * change with the file.
 */
export const HOME_HERO_IMAGES: Record<ServiceKind, { src: string; alt: string }> = {
  shop: {
    src: `${PICTURES}/home/hero-1.webp`,
    alt: "Japanese products on a showroom podium: Sony headphones, DHC oil, a Pilot pen and a Zojirushi mug",
  },
  proxy: {
    src: `${PICTURES}/home/hero-2.webp`,
    alt: "Onitsuka Tiger Mexico 66 sneakers beside a black Porter briefcase",
  },
  auction: {
    src: `${PICTURES}/home/hero-3.webp`,
    alt: "Canon Canonet QL17 film camera and a vintage watch on slate",
  },
};

/**
 * Completes one store entry. `logo` is a file name with its extension, because the formats differ:
 * "mercari.svg" becomes /images/brands/mercari.svg, while Mandarake has a .webp file. The brands
 * folder lies outside PICTURES, so a new picture version there leaves the logos where they are.
 * The name is a single string for both languages; only `kind` is translated.
 */
const store = (name: string, kind: Bilingual, logo: string, url: string) => ({
  name,
  kind,
  logo: `/images/brands/${logo}`,
  url,
});

/**
 * Readers of the array get the stores in this order, since no entry carries a rank of its own.
 * Yahoo! appears twice, as auctions and as shopping, with separate logos and addresses, so the
 * name of the company alone doesn't identify an entry. A new store needs its logo under
 * public/images/brands before the tests pass, and the file may have at most 60,000 bytes.
 */
export const SUPPORTED_STORES = [
  store(
    "Amazon Japan",
    { en: "Electronics & Books", bn: "ইলেকট্রনিকস ও বই" },
    "amazon-jp.svg",
    HOME_PAGES.amazon,
  ),
  store(
    "Rakuten Ichiba",
    { en: "Department Store", bn: "ডিপার্টমেন্ট স্টোর" },
    "rakuten.svg",
    HOME_PAGES.rakuten,
  ),
  store(
    "Mercari",
    { en: "Flea Market C2C", bn: "পুরোনো জিনিসের বাজার" },
    "mercari.svg",
    HOME_PAGES.mercari,
  ),
  store(
    "Yahoo! Auctions",
    { en: "Collectibles & Watches", bn: "সংগ্রহের জিনিস ও ঘড়ি" },
    "yahuoku.svg",
    HOME_PAGES.yahooAuctions,
  ),
  store(
    "Yahoo! Shopping",
    { en: "Online Mall", bn: "অনলাইন মল" },
    "yahoo-jp.svg",
    "https://shopping.yahoo.co.jp/",
  ),
  store(
    "ZOZOTOWN",
    { en: "Fashion & Streetwear", bn: "ফ্যাশন ও স্ট্রিটওয়্যার" },
    "zozo.svg",
    HOME_PAGES.zozo,
  ),
  store("UNIQLO", { en: "Clothing", bn: "পোশাক" }, "uniqlo.svg", "https://www.uniqlo.com/jp/ja/"),
  store(
    "MUJI",
    { en: "Home & Lifestyle", bn: "ঘর ও লাইফস্টাইল" },
    "muji.svg",
    "https://www.muji.com/jp/ja/store",
  ),
  store(
    "Bic Camera",
    { en: "Cameras & Electronics", bn: "ক্যামেরা ও ইলেকট্রনিকস" },
    "biccamera.svg",
    HOME_PAGES.bicCamera,
  ),
  store(
    "Yodobashi Camera",
    { en: "Electronics & Audio", bn: "ইলেকট্রনিকস ও অডিও" },
    "yodobashi.svg",
    "https://www.yodobashi.com/",
  ),
  store(
    "Don Quijote",
    { en: "Discount Everything", bn: "কম দামে সবকিছু" },
    "donki.svg",
    "https://www.donki.com/",
  ),
  store(
    "Qoo10 Japan",
    { en: "Beauty & Deals", bn: "বিউটি ও অফার" },
    "qoo10.svg",
    "https://www.qoo10.jp/",
  ),
  store(
    "Suruga-ya",
    { en: "Games & Anime", bn: "গেম ও অ্যানিমে" },
    "surugaya.svg",
    "https://www.suruga-ya.jp/",
  ),
  store(
    "Mandarake",
    { en: "Anime & Collectibles", bn: "অ্যানিমে ও সংগ্রহের জিনিস" },
    "mandarake.webp",
    "https://www.mandarake.co.jp/",
  ),
  store(
    "BOOKOFF",
    { en: "Used Books & Media", bn: "ব্যবহৃত বই ও মিডিয়া" },
    "bookoff.svg",
    "https://shopping.bookoff.co.jp/",
  ),
  store(
    "2nd STREET",
    { en: "Used Fashion", bn: "ব্যবহৃত ফ্যাশন" },
    "2ndstreet.svg",
    "https://www.2ndstreet.jp/",
  ),
];

/**
 * One row of the comparison: `feature` is the row's heading, and each service has a cell of its
 * own. The cells come from ServiceKind, so a further service would make the compiler ask for
 * another text in every row.
 */
type ServiceComparison = Record<"feature" | ServiceKind, Sentence> & {
  /** True where the shop is the better choice. */
  highlightShop: boolean;
};

/**
 * `highlightShop` is set by hand and not worked out from the cells, so whoever edits a row has to
 * reconsider it. It is true for the delivery time and for customs, where the shop's goods gain
 * from being in Bangladesh already. Figures stand inside the sentences, in both languages and in
 * each one's own digits: "2–3" in English is "২–৩" in Bengali. A changed delivery time must
 * therefore be edited twice.
 */
export const SERVICE_COMPARISON: ServiceComparison[] = [
  {
    feature: { en: "Inventory Location", bn: "পণ্য কোথায় আছে" },
    shop: { en: "Held by sellers in Bangladesh", bn: "বাংলাদেশে, বিক্রেতার কাছে" },
    proxy: { en: "Japan marketplaces & stores", bn: "জাপানের শপ ও মার্কেটপ্লেসে" },
    auction: {
      en: "Japan or Bangladesh (shown per lot)",
      bn: "জাপানে বা বাংলাদেশে (লটে লেখা থাকে)",
    },
    highlightShop: false,
  },
  {
    feature: { en: "Delivery Timeline", bn: "কত দিনে পাবেন" },
    shop: { en: "2–3 Business Days (BD Nationwide)", bn: "সারা দেশে ২–৩ কর্মদিবসে" },
    proxy: { en: "About 25–30 Days", bn: "প্রায় ২৫–৩০ দিনে" },
    auction: { en: "Depends on the lot · Zem Logistics", bn: "লট অনুযায়ী · Zem Logistics" },
    highlightShop: true,
  },
  {
    feature: { en: "Pricing Model", bn: "দামের হিসাব" },
    shop: { en: "Listed BDT price + delivery", bn: "টাকায় লেখা দাম + ডেলিভারি" },
    proxy: {
      en: "Item price + service fee + delivery",
      bn: "পণ্যের দাম + সার্ভিস ফি + ডেলিভারি",
    },
    auction: { en: "Your winning bid + delivery", bn: "আপনার জেতা বিড + ডেলিভারি" },
    highlightShop: false,
  },
  {
    feature: { en: "Customs Clearance", bn: "কাস্টমস" },
    shop: { en: "Already in Bangladesh", bn: "আগেই বাংলাদেশে চলে এসেছে" },
    proxy: { en: "Handled by the Zemora team", bn: "Zemora-র টিম সামলায়" },
    auction: { en: "Handled by Zemora for Japan lots", bn: "জাপানের লটে Zemora সামলায়" },
    highlightShop: true,
  },
  {
    feature: { en: "Ideal For", bn: "কীসের জন্য ভালো" },
    shop: { en: "Skincare, lifestyle & daily needs", bn: "স্কিনকেয়ার ও রোজকার জিনিস" },
    proxy: {
      en: "Specific models, books, parts & apparel",
      bn: "নির্দিষ্ট মডেল, বই, পার্টস ও পোশাক",
    },
    auction: {
      en: "Rare cameras, vintage watches & toys",
      bn: "দুর্লভ ক্যামেরা, পুরোনো দিনের ঘড়ি ও খেলনা",
    },
    highlightShop: false,
  },
];

/**
 * The common shape of the steps and the trust points. Both parts are needed in every entry; the
 * trust points add an icon to it.
 */
type TitledText = { title: Sentence; body: Sentence };

/**
 * The position in the array is all that tells the sequence: the entries have no number or id.
 * Inserting or moving one changes the order of the steps for every reader of the list. The first
 * step covers all three services in one sentence, so it has to be revised when a service is added
 * or renamed.
 */
export const HOW_IT_WORKS_STEPS: TitledText[] = [
  {
    title: { en: "Select or Paste Link", bn: "পছন্দ করুন বা লিংক দিন" },
    body: {
      en: "Choose ready-stock products from Zem Shop, paste any Japanese store link into Zem Proxy, or place a bid on a live lot in Zem Auction.",
      bn: "Zem Shop থেকে রেডি স্টক বেছে নিন, Zem Proxy-তে যেকোনো জাপানি শপের লিংক দিন, অথবা Zem Auction-এর লাইভ লটে বিড করুন।",
    },
  },
  {
    title: { en: "Checked & Packed in Japan", bn: "জাপানে যাচাই ও প্যাকিং" },
    body: {
      en: "Our Japan team buys the item, checks it, removes bulky retail packaging and prepares it safely for the flight.",
      bn: "আমাদের জাপান টিম পণ্যটি কিনে যাচাই করে, বাড়তি বড় বাক্স সরিয়ে ফ্লাইটের জন্য যত্ন করে প্যাক করে।",
    },
  },
  {
    title: { en: "Doorstep Delivery in BD", bn: "দেশে আপনার দরজায় ডেলিভারি" },
    body: {
      en: "Items land in Dhaka, clear customs and are delivered to your door in Dhaka, Chattogram, Sylhet and nationwide.",
      bn: "পণ্য ঢাকায় এসে কাস্টমস পার হয়, তারপর ঢাকা, চট্টগ্রাম, সিলেটসহ সারা দেশে আপনার দরজায় পৌঁছে যায়।",
    },
  },
];

/**
 * `icon` is a plain string, so the compiler accepts any name, even one that can't be drawn. The
 * last title is built from OFFICE_AREA when the module loads, and each language has its own
 * template because the word order differs: English puts the area before "Dhaka Office", Bengali
 * puts it after the words for it. Only the area follows that constant; the city is written out
 * here.
 */
export const TRUST_POINTS: (TitledText & { icon: string })[] = [
  {
    icon: "verified",
    title: { en: "Genuine Japanese Items", bn: "আসল জাপানি পণ্য" },
    body: {
      en: "Bought directly from Japanese stores and marketplaces.",
      bn: "সরাসরি জাপানের শপ ও মার্কেটপ্লেস থেকে কেনা।",
    },
  },
  {
    icon: "rule",
    title: { en: "Condition Check", bn: "অবস্থা যাচাই" },
    body: {
      en: "Items are checked in Japan before they ship.",
      bn: "পাঠানোর আগে জাপানেই পণ্য যাচাই করা হয়।",
    },
  },
  {
    icon: "flight",
    title: { en: "Air Delivery to Bangladesh", bn: "বিমানে বাংলাদেশে" },
    body: {
      en: "Flown to Dhaka and cleared through Bangladesh customs.",
      bn: "বিমানে ঢাকায় আসে, কাস্টমসের কাজও আমরাই করি।",
    },
  },
  {
    icon: "support",
    title: { en: `${OFFICE_AREA.en}, Dhaka Office`, bn: `ঢাকা অফিস, ${OFFICE_AREA.bn}` },
    body: {
      en: "Call, WhatsApp or visit us — real people in Dhaka and Japan.",
      bn: "কল করুন, WhatsApp করুন বা চলে আসুন — ঢাকা ও জাপানে আমাদের টিম আছে।",
    },
  },
];
