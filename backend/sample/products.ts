import type { ProductStatus, ShopProductFields } from "../../src/shop/shop-product";
import { makeVariantId } from "../../src/shop/variant-grid";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const DAY_MS = 86_400_000;
const now = Date.now();

type Option = { color?: string; size?: string; priceBdt?: number; stock: number };

type Goods = Pick<
  ShopProductFields,
  "title" | "categorySummary" | "subcategory" | "description"
> & {
  /** Names of the photos, the main one first. */
  photos: string[];
  priceBdt: number;
  /** Pieces, or the colours and sizes that there are. */
  stock: number | Option[];
  brand?: string;
  condition?: "New" | "Used";
  handling?: ShopProductFields["handling"];
  weight?: string;
  status?: ProductStatus;
  soldCount?: number;
  /** A sale that is running: percentage, and days until it ends. */
  sale?: [percentOff: number, days: number];
};

const inSizes = (sizes: string[], stocks: number[], color = ""): Option[] =>
  sizes.map((size, at) => ({ color, size, stock: stocks[at] ?? 0 }));

const electronics: Record<string, Goods> = {
  "film-camera": {
    title: "35 mm Film Camera with 40 mm f/1.9 Lens",
    categorySummary: "Cameras & Photography",
    subcategory: "Film Cameras",
    description:
      "Rangefinder from the 1970s, cleaned and tested in Osaka. Shutter and light meter work at all speeds; light marks on the base plate. Comes with a strap and a fresh battery.",
    photos: ["film-camera"],
    brand: "Hoshino",
    condition: "Used",
    priceBdt: 18_500,
    stock: 1,
    soldCount: 3,
    weight: "620",
    handling: { battery: "Yes", fragile: "Yes" },
  },
  headphones: {
    title: "Wireless Noise-Cancelling Headphones, 40 h Battery",
    categorySummary: "TV, Audio & Electronics Accessories",
    subcategory: "Headphones",
    description:
      "Soft memory-foam cushions, two devices at once, and ten minutes of charging for four hours of music. Japanese retail box with USB-C cable and travel pouch.",
    photos: ["headphones-silver", "headphones-graphite"],
    brand: "Otonami",
    priceBdt: 13_900,
    stock: [
      { color: "Silver", stock: 6 },
      { color: "Graphite", stock: 2 },
    ],
    soldCount: 41,
    weight: "480",
    handling: { battery: "Yes", magnet: "Yes" },
    sale: [15, 12],
  },
  "game-controller": {
    title: "Wireless Game Controller with Motion Sensor",
    categorySummary: "TV, Audio & Electronics Accessories",
    subcategory: "Gaming Accessories",
    description: "Works with consoles, phones and computers over Bluetooth. Charges by USB-C.",
    photos: ["game-controller"],
    brand: "Otonami",
    priceBdt: 4_650,
    stock: 14,
    soldCount: 27,
    handling: { battery: "Yes" },
  },
  watch: {
    title: "Automatic Field Watch 38 mm, Sapphire Glass",
    categorySummary: "Watches & Jewelry",
    subcategory: "Men's Watches",
    description:
      "Self-winding movement made in Japan, 100 m water resistance, woven strap. One-year shop warranty with card.",
    photos: ["watch-blue", "watch-olive"],
    brand: "Asahina",
    priceBdt: 24_800,
    stock: [
      { color: "Midnight Blue", stock: 3 },
      { color: "Olive", stock: 1 },
    ],
    soldCount: 12,
    weight: "140",
    sale: [20, 3],
  },
  keyboard: {
    title: "Compact Mechanical Keyboard, Quiet Switches",
    categorySummary: "Computers & Laptops",
    subcategory: "Keyboards & Mice",
    description: "75 % layout with English keys, hot-swappable switches and a braided cable.",
    photos: ["keyboard"],
    brand: "Kumo Works",
    priceBdt: 7_200,
    stock: 8,
    soldCount: 19,
    weight: "780",
  },
  mouse: {
    title: "Silent Wireless Mouse",
    categorySummary: "Computers & Laptops",
    subcategory: "Keyboards & Mice",
    description:
      "Clicks that nobody hears, a receiver that stores inside, 18 months on one battery.",
    photos: ["mouse"],
    brand: "Kumo Works",
    priceBdt: 1_450,
    stock: 46,
    soldCount: 88,
    handling: { battery: "Yes" },
  },
  microphone: {
    title: "USB Studio Microphone for Podcasts",
    categorySummary: "TV, Audio & Electronics Accessories",
    subcategory: "Microphones",
    description: "Cardioid capsule with headphone output and desk stand.",
    photos: ["microphone"],
    brand: "Otonami",
    priceBdt: 9_800,
    stock: 0,
    status: "sold_out",
    soldCount: 15,
  },
  telescope: {
    title: "Beginner's Telescope 70 mm with Tripod",
    categorySummary: "Sports & Outdoor",
    subcategory: "Outdoor Recreation",
    description:
      "Shows the rings of Saturn and the craters of the Moon. Two eyepieces, phone holder and star map in English.",
    photos: ["telescope"],
    brand: "Hoshino",
    priceBdt: 15_600,
    stock: 4,
    soldCount: 6,
    weight: "3200",
    handling: { fragile: "Yes" },
  },
};

const beautyAndFashion: Record<string, Goods> = {
  "body-lotion": {
    title: "Rice Ceramide Body Lotion",
    categorySummary: "Health & Beauty",
    subcategory: "Moisturisers & Creams",
    description:
      "Light milk for dry skin, without perfume or alcohol. Best before: 24 months from now at least.",
    photos: ["body-lotion"],
    brand: "Komeya",
    priceBdt: 980,
    stock: [
      { size: "200 ml", stock: 32 },
      { size: "400 ml", priceBdt: 1_650, stock: 18 },
    ],
    soldCount: 136,
    handling: { liquid: "Yes" },
    sale: [10, 20],
  },
  lipstick: {
    title: "Camellia Oil Lipstick",
    categorySummary: "Health & Beauty",
    subcategory: "Makeup",
    description: "Creamy colour that cares for the lips, with oil pressed on the Goto islands.",
    photos: ["lipstick-rose", "lipstick-plum"],
    brand: "Tsubaki no Ie",
    priceBdt: 1_250,
    stock: [
      { color: "Rose", stock: 21 },
      { color: "Plum", stock: 0 },
    ],
    soldCount: 74,
  },
  "yuzu-soap": {
    title: "ইউজু ও চালের তুষের মুখ ধোয়ার সাবান, ৮০ গ্রাম",
    categorySummary: "Health & Beauty",
    subcategory: "Face Wash & Cleansers",
    description: "জাপানের কোচি থেকে আসা ইউজু তেলের হালকা সুগন্ধ। তৈলাক্ত ও মিশ্র ত্বকের জন্য।",
    photos: ["yuzu-soap"],
    brand: "Komeya",
    priceBdt: 420,
    stock: 60,
    soldCount: 203,
  },
  handbag: {
    title: "Two-Tone Leather Handbag, Made in Toyooka",
    categorySummary: "Bags, Wallets & Travel",
    subcategory: "Women's Handbags",
    description: "Soft cow leather, cotton lining, two inner pockets. 28 × 20 × 12 cm.",
    photos: ["handbag"],
    brand: "Minato Bags",
    priceBdt: 11_400,
    stock: 3,
    soldCount: 9,
    weight: "650",
  },
  backpack: {
    title: "Hinged-Mouth Everyday Backpack 18 l",
    categorySummary: "Bags, Wallets & Travel",
    subcategory: "Backpacks",
    description:
      "Opens wide and stays open. Water-repellent cloth, padded sleeve for a 13-inch laptop.",
    photos: ["backpack-navy", "backpack-red"],
    brand: "Minato Bags",
    priceBdt: 4_850,
    stock: [
      { color: "Navy", stock: 9 },
      { color: "Red", stock: 2 },
    ],
    soldCount: 58,
    weight: "540",
  },
  sneakers: {
    title: "Light Running Shoes with Cushioned Sole",
    categorySummary: "Fashion & Apparel",
    subcategory: "Sneakers",
    description: "Breathable mesh, 240 g a shoe. European sizes; choose one size up for wide feet.",
    photos: ["sneakers-grey", "sneakers-lilac"],
    brand: "Hayate",
    priceBdt: 6_900,
    stock: [
      ...inSizes(["40", "41", "42", "43"], [2, 5, 4, 1], "Grey"),
      ...inSizes(["37", "38", "39"], [3, 0, 2], "Lilac"),
    ],
    soldCount: 33,
    sale: [25, 7],
  },
  "t-shirt": {
    title: "জাপানি সুতি টি-শার্ট, ভারী কাপড়",
    categorySummary: "Fashion & Apparel",
    subcategory: "Men's T-Shirts & Shirts",
    description: "১০০% সুতি, ধোয়ার পরেও আকার ঠিক থাকে। মাপ জাপানি, তাই এক সাইজ বড় নিন।",
    photos: ["t-shirt-mint", "t-shirt-sky"],
    brand: "Hayate",
    priceBdt: 1_150,
    stock: [
      ...inSizes(["M", "L", "XL"], [12, 9, 4], "Mint"),
      ...inSizes(["M", "L", "XL"], [7, 0, 3], "Sky"),
    ],
    soldCount: 91,
  },
  scarf: {
    title: "Merino Wool Scarf, 180 cm",
    categorySummary: "Fashion & Apparel",
    subcategory: "Belts, Scarves & Gloves",
    description: "Woven in Bishu from extra-fine wool. Hand wash.",
    photos: ["scarf"],
    priceBdt: 2_900,
    stock: 5,
    status: "pending_review",
  },
};

const homeAndHobby: Record<string, Goods> = {
  teapot: {
    title: "Nambu Cast-Iron Teapot 0.65 l with Strainer",
    categorySummary: "Home & Living",
    subcategory: "Coffee & Tea Accessories",
    description: "Enamelled inside, keeps tea warm for an hour. Not for the stove.",
    photos: ["teapot"],
    brand: "Iwate Iron",
    priceBdt: 5_400,
    stock: 7,
    soldCount: 22,
    weight: "1350",
  },
  "kitchen-knife": {
    title: "Santoku Kitchen Knife 165 mm, Layered Steel",
    categorySummary: "Home & Living",
    subcategory: "Japanese Knives",
    description: "One knife for vegetables, fish and meat. Sharpened in Seki, with a paper sheath.",
    photos: ["kitchen-knife"],
    brand: "Sekikawa",
    priceBdt: 6_200,
    stock: 11,
    soldCount: 47,
    sale: [15, 25],
  },
  "bento-box": {
    title: "Lacquered Bento Box with Divider",
    categorySummary: "Home & Living",
    subcategory: "Tableware & Bento Boxes",
    description: "Holds 700 ml, closes tightly, safe in the dishwasher. The food is not included.",
    photos: ["bento-box"],
    brand: "Hakoya",
    priceBdt: 1_850,
    stock: 16,
    soldCount: 39,
  },
  "fountain-pen": {
    title: "Fountain Pen with 14K Gold Nib",
    categorySummary: "Books, Stationery & Hobbies",
    subcategory: "Pens & Writing",
    description:
      "Writes without pressure. Comes with a converter and two cartridges in a gift box.",
    photos: ["fountain-pen"],
    brand: "Sumire",
    priceBdt: 12_300,
    stock: [
      { size: "Fine", stock: 2 },
      { size: "Medium", stock: 4 },
    ],
    soldCount: 18,
  },
  notebook: {
    title: "Thread-Bound Notebook A5, Dotted, 192 Pages",
    categorySummary: "Books, Stationery & Hobbies",
    subcategory: "Notebooks & Paper",
    description: "Opens flat. Smooth 80 g paper that takes fountain-pen ink.",
    photos: ["notebook"],
    brand: "Sumire",
    priceBdt: 650,
    stock: 120,
    soldCount: 164,
  },
  "teddy-bear": {
    title: "নরম টেডি বিয়ার, ৩৫ সেমি",
    categorySummary: "Toys, Kids & Baby",
    subcategory: "Plush Toys",
    description: "ছোট শিশুর জন্য নিরাপদ, মেশিনে ধোয়া যায়।",
    photos: ["teddy-bear"],
    brand: "Kumagoro",
    priceBdt: 2_200,
    stock: 3,
    soldCount: 52,
  },
  "green-tea": {
    title: "Uji Green Tea, 50 Tea Bags",
    categorySummary: "Groceries & Food",
    subcategory: "Tea & Matcha",
    description: "First harvest with a little matcha. Halal-friendly: nothing but tea leaves.",
    photos: ["green-tea"],
    brand: "Chaen",
    priceBdt: 890,
    stock: 75,
    soldCount: 248,
  },
  toolbox: {
    title: "Steel Toolbox with 48 Household Tools",
    categorySummary: "Tools & Home Improvement",
    subcategory: "Tool Sets",
    description: "Hammer, pliers, screwdrivers and sockets, each in its own place.",
    photos: ["toolbox"],
    brand: "Daiku",
    priceBdt: 5_900,
    stock: 6,
    status: "draft",
    weight: "5400",
  },
};

const stockOf = (stock: Goods["stock"], priceBdt: number) => {
  if (typeof stock === "number") return { priceBdt, stock, variants: [], variantStock: {} };
  const variants = stock.map(({ color = "", size = "", priceBdt: price = priceBdt }) => ({
    id: makeVariantId(color, size),
    color,
    size,
    sku: "",
    priceBdt: price,
  }));
  return {
    priceBdt,
    stock: stock.reduce((sum, option) => sum + option.stock, 0),
    variants,
    variantStock: Object.fromEntries(stock.map((option, at) => [variants[at]?.id, option.stock])),
  };
};

const documentsOf = (sellerId: string, goods: Record<string, Goods>): [string, Plain][] =>
  Object.entries(goods).map(([name, product], at) => {
    const { photos, priceBdt, stock, sale, status = "active", soldCount = 0, ...content } = product;
    const createdAt = new Time(now - (at * 5 + 2) * DAY_MS);
    const fields: ShopProductFields = {
      condition: "New",
      brand: "",
      model: "",
      sellerReference: "",
      videoUrl: "",
      handling: {},
      weight: "",
      length: "",
      width: "",
      height: "",
      handlingNotes: "",
      district: "Dhaka",
      deliveryNotes: "",
      images: photos.map((photo) => `/images/products/${photo}.webp`),
      ...content,
      ...stockOf(stock, priceBdt),
    };
    const [percentOff, days] = sale ?? [0, 0];
    const running = {
      percentOff,
      startsAt: createdAt,
      endsAt: new Time(now + days * DAY_MS),
      promotionId: "",
      label: "Season sale",
    };
    return [
      `v4SellerProducts/sample-${name}`,
      {
        sellerId,
        ...fields,
        status,
        soldCount,
        sale: sale ? running : null,
        createdAt,
        updatedAt: createdAt,
      },
    ];
  });

/** What the sample sellers have in stock, keyed by document path. */
export const productDocuments: Record<string, Plain> = Object.fromEntries([
  ...documentsOf(PEOPLE.seller.uid, electronics),
  ...documentsOf(PEOPLE.beautySeller.uid, beautyAndFashion),
  ...documentsOf(PEOPLE.homeSeller.uid, homeAndHobby),
]);
