/*
 * Describes the sample lots in a compact form, from which the listings, bids and orders are built.
 * Times are offsets from the start, so the table gives running, ending and ended lots whenever it
 * is loaded. Bids are just maximums in their order; leader, price and bid times are worked out
 * later by placeSampleBids. Fields in `more` are laid over the defaults, which is how a lot gets a
 * status that its closing time can't give. The helpers `waiting` and `yesterday` read the clock on
 * load, so their times are fixed from then on.
 */
import type { AuctionCondition } from "../../../src/auction/lot-condition";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { type Plain, Time } from "../../platform/values";
import { PEOPLE } from "../people";

/** Bidders without their own sample account. */
export const BIDDERS = {
  anika: "Kx81mPqzT4aVnR7w",
  imran: "bQ27rWnfL9eYs3Hd",
  tuhin: "t5GmZc0Jv6NxPu2k",
  lamia: "Wd93hSyBq1RfXj8e",
};

/**
 * These two have names, phones and homes, which an order with a delivery address needs. The lots
 * that count as sold therefore all have one of them as the highest bidder, for example "suitcase"
 * with 5_000 from `rafiq` against 4_000 from `nusrat`. If another bidder won such a lot, addressOf
 * would still fill in the second customer's name and phone.
 */
const { customer, otherCustomer } = PEOPLE;
/**
 * Just ids, with no name or address behind them here. They serve as rivals: they may lead a
 * running lot, as `lamia` does on "field-watch" with 22_000, and they lose on the sold ones.
 */
const { anika, imran, tuhin, lamia } = BIDDERS;
/**
 * The order of the pair matters, because other code refers to the customer and not to this name.
 * On "speaker", `rafiq` wins with 4_200 and `nusrat` has bid 3_400; secondChanceDocuments then
 * makes its offer to `customer.uid` for that same 3_400. With the two swapped, the offer would go
 * to the member who had already won.
 */
const [nusrat, rafiq] = [customer.uid, otherCustomer.uid];

/**
 * One lot as written by hand. documentsOf takes out the fields that need work, such as `closesIn`,
 * `bids`, `photos`, `reserveBdt` and `fromJapan`, and copies the rest into the listing under the
 * same names. A new field added here is therefore stored as it stands, unless documentsOf takes it
 * out too.
 */
export type SampleLot = {
  /**
   * The tests print the title when a check fails, so distinct titles make it easy to find the lot.
   */
  title: string;
  /**
   * A plain string, so the compiler doesn't notice a misspelt category. The test checks that
   * category and subcategory are both filled after toAuctionListing has read the lot.
   */
  category: string;
  /**
   * Has to be chosen together with the category: "Kitchen & Dining" is used under HOME, but
   * "Kitchen Appliances" under CAMERAS.
   */
  subcategory: string;
  /** Photos from the sample goods, cover first. */
  photos: string[];
  /**
   * Unlike the category, this has the app's own type, so the compiler checks each value in the
   * table against it.
   */
  condition: AuctionCondition;
  /**
   * Stored unchanged, with \n between the lines. The listing with this text goes through
   * lotReviewReasons in the tests, where pending lots must give a reason and all others none, so
   * run them after changing a text.
   */
  description: string;
  /**
   * In Taka, also for lots in Japan. There it has to be kept in step with `startingBidJpy` by
   * hand, at the rate of 0.82 that placeOf stores: 3_000 Yen give 2_460, 10_000 give 8_200 and
   * 4_500 give 3_690. No code here derives one from the other, so a change to the Yen price or the
   * rate needs a change here as well.
   */
  startingBidBdt: number;
  /** Counted from the first start; negative for a lot that has ended. */
  closesIn: number;
  /**
   * 5 if left out. Together with `closesIn` it sets the opening time: "manga-set" closes in 5.2
   * days and runs for 7, so it opened about 1.8 days ago. With the default of 5 its opening would
   * lie in the future, and documentsOf would move it to 40 minutes ago, so that the lot would be
   * open for longer than its stored duration. A lot with more than 5 days left therefore states a
   * longer one.
   */
  durationDays?: number;
  /** Maximum bids in the order in which they were placed. */
  bids?: [bidderId: string, maxBidBdt: number][];
  /**
   * Leave it out for a lot without a reserve, since `hasReserve` just asks whether it is defined.
   * A reserve doesn't keep an ended lot from counting as sold, because documentsOf looks at the
   * closing time and at `more.status`. "laptop" has 34_000 as its highest maximum against a
   * reserve of 45_000, so it sets "expired_unsold" and "reserve_not_met" itself.
   */
  reserveBdt?: number;
  /** Tanvir by default. */
  sellerId?: string;
  /** For lots in Japan, with the price in Yen. */
  fromJapan?: { startingBidJpy: number; prefecture: string; weightKg: number; itemKind: string };
  /** More stored fields. The status "open" or "sold" follows from the closing time. */
  more?: Plain;
};

/**
 * A lot that has waited for a review for this long. `ai` is the result of the automatic check.
 */
const waiting = (ms: number, ai?: Plain): Plain => ({
  status: "pending_review",
  createdAt: new Time(Date.now() - ms),
  updatedAt: new Time(Date.now() - ms),
  ...(ai && { moderation: { ai: { ...ai, checkedAtMs: Date.now() - ms + MINUTE_MS } } }),
});

/**
 * The time of cancellation for both cancelled lots. It has to fall between opening and closing:
 * "lantern" closes in 1.5 days after a duration of 5, so it opened about 3.5 days ago, and
 * "perfume" about 2.5 days ago. With a shorter duration or a later end, the cancellation could
 * come before the opening.
 */
const yesterday = new Time(Date.now() - DAY_MS);

/**
 * Shared by several lots, so a change moves all of them. It is broader than the constant's name:
 * the microphone, headphones, speaker and rice cooker are listed here as well as the cameras.
 */
const CAMERAS = "Electronics, AV & Cameras";
/**
 * Also holds the pearl necklace, under "Necklaces & Pendants".
 */
const WATCHES = "Accessories & Watches";
/**
 * Covers the game console, the robot kit and the replica figure as well as the simpler toys.
 */
const TOYS = "Toys & Games";
/**
 * Its lots differ in subcategory: the teapot is "Tableware", the paper lamp "Lighting & Lamps" and
 * the coffee set "Kitchen & Dining".
 */
const HOME = "Home & Interior";

/**
 * The key is more than a label: the listing's id is made from it, and DEALS finds the order by it,
 * so renaming a lot means renaming its deal. An ended lot without a status in `more` counts as
 * sold and needs an entry in DEALS to get an order. Bids needn't rise: on "folding-camera", 9_900
 * comes after 11_800, a bid below the leading maximum. For lots that await a review, `waiting`
 * supplies `createdAt` and `updatedAt`, which replace the times that documentsOf works out from
 * the closing time.
 */
export const AUCTION_LOTS: Record<string, SampleLot> = {
  "instant-camera": {
    title: "Instant Camera, Sky Blue, with Two Packs of Film",
    category: CAMERAS,
    subcategory: "Film Cameras",
    photos: ["instant-camera-blue"],
    condition: "Almost unused",
    description:
      "Bought in Osaka last spring, used at one birthday.\nFlash, close-up lens and timer work.\nComes with two sealed packs of film (20 photos).",
    startingBidBdt: 2_500,
    closesIn: 4 * MINUTE_MS,
    bids: [
      [rafiq, 3_200],
      [anika, 4_100],
      [nusrat, 4_800],
    ],
    more: { brand: "Sakura", autoExtend: true, watchCount: 11 },
  },
  kendama: {
    title: "Kendama, Cherry Wood, Competition Size",
    category: TOYS,
    subcategory: "Other Toys",
    photos: ["kendama"],
    condition: "Unused",
    description:
      "Turned from one piece of cherry wood.\nThe ball is balanced and lacquered in red.",
    startingBidBdt: 600,
    closesIn: 7 * MINUTE_MS,
    more: { autoRelistTimes: 2, watchCount: 1 },
  },
  "rally-car": {
    title: "Radio-Controlled Rally Car, 1:10, Ready to Run",
    category: TOYS,
    subcategory: "Radio-Controlled Toys",
    photos: ["rally-car", "rally-car-side"],
    condition: "Some scratches or dirt",
    description:
      "Drives about 20 minutes on one charge.\nThe right door has light scratches from the yard.\nCharger, battery and controller are in the box.",
    startingBidBdt: 4_000,
    closesIn: 11 * MINUTE_MS,
    bids: [
      [tuhin, 5_000],
      [imran, 6_500],
    ],
    reserveBdt: 9_000,
    more: { autoExtend: true, watchCount: 6 },
  },
  "field-watch": {
    title: "Automatic Field Watch from the 1970s",
    category: WATCHES,
    subcategory: "Men's Watches",
    photos: ["watch-olive"],
    condition: "Some scratches or dirt",
    description:
      "Serviced in Tokyo in January; gains six seconds a day.\nThe crystal is original and has two hairlines.\nNew canvas strap, 18 mm.",
    startingBidBdt: 9_000,
    closesIn: 40 * MINUTE_MS,
    bids: [
      [lamia, 12_000],
      [imran, 15_500],
      [anika, 16_000],
      [imran, 18_400],
      [lamia, 22_000],
    ],
    more: { autoExtend: true, watchCount: 31, buyNowPriceBdt: 32_000 },
  },
  "folding-camera": {
    title: "Rangefinder Film Camera with Leather Case",
    category: CAMERAS,
    subcategory: "Film Cameras",
    photos: ["film-camera", "film-camera-near", "film-camera-side"],
    condition: "No noticeable scratches or dirt",
    description:
      "Everything works: shutter, rangefinder and light meter.\nTested with one roll of film last month; I can send you the scans.\nLeather case with a few marks, strap included.",
    startingBidBdt: 6_000,
    closesIn: 5 * HOUR_MS,
    bids: [
      [tuhin, 7_500],
      [nusrat, 11_800],
      [anika, 9_900],
      [rafiq, 14_000],
    ],
    more: { brand: "Hikari", model: "R-35", includedItems: "Camera, case, strap", watchCount: 18 },
  },
  "virtual-pet": {
    title: "Virtual Pet, First Series, Still in Its Blister",
    category: "Antiques & Collectibles",
    subcategory: "Vintage Toys",
    photos: ["virtual-pet"],
    condition: "Unused",
    description: "Never opened. The card has a small fold at the upper right corner.",
    startingBidBdt: 1_200,
    closesIn: 9 * HOUR_MS,
    bids: [
      [lamia, 2_000],
      [rafiq, 2_600],
    ],
    sellerId: PEOPLE.homeSeller.uid,
    more: { watchCount: 9 },
  },
  "dress-watch": {
    title: "Slim Dress Watch, Silver Dial",
    category: WATCHES,
    subcategory: "Men's Watches",
    photos: ["dress-watch"],
    condition: "Almost unused",
    description: "Worn at two weddings.\nQuartz, new battery.\nBox and guarantee card included.",
    startingBidBdt: 5_500,
    closesIn: 20 * HOUR_MS,
    bids: [[nusrat, 8_000]],
    more: { buyNowPriceBdt: 12_500, watchCount: 7 },
  },
  "studio-microphone": {
    title: "Studio Microphone with Stand, Boxed",
    category: CAMERAS,
    subcategory: "Audio & Hi-Fi",
    photos: ["microphone"],
    condition: "No noticeable scratches or dirt",
    description:
      "Condenser microphone for voice and guitar.\nUSB cable, stand and pop filter included.",
    startingBidBdt: 4_500,
    closesIn: 2 * DAY_MS,
    bids: [
      [rafiq, 6_200],
      [nusrat, 7_500],
    ],
    more: { buyNowPriceBdt: 11_000, watchCount: 5 },
  },
  "handheld-console": {
    title: "Handheld Game Console with 3 Games",
    category: TOYS,
    subcategory: "Video Game Consoles",
    photos: ["handheld-console", "handheld-console-side"],
    condition: "Some scratches or dirt",
    description:
      "Both sticks are exact, no drift.\nScreen protected since the first day.\nThree games: a racing game, a farm and a puzzle.",
    startingBidBdt: 11_000,
    closesIn: 2.4 * DAY_MS,
    bids: [
      [tuhin, 13_000],
      [imran, 14_500],
      [tuhin, 16_000],
    ],
    more: { autoExtend: true, watchCount: 22 },
  },
  telescope: {
    title: "70 mm Telescope with Wooden Tripod",
    category: "Hobbies & Culture",
    subcategory: "Other Hobbies",
    photos: ["telescope", "telescope-side"],
    condition: "No noticeable scratches or dirt",
    description:
      "Shows Saturn's rings from a roof in Dhaka.\nTwo eyepieces, 20 and 9 mm.\nThe tripod folds to 90 cm.",
    startingBidBdt: 7_000,
    closesIn: 3 * DAY_MS,
    bids: [
      [anika, 8_000],
      [lamia, 9_200],
    ],
    reserveBdt: 9_000,
    more: { watchCount: 14 },
  },
  "robot-kit": {
    title: "Wooden Robot Kit, Moves with Rubber Bands",
    category: TOYS,
    subcategory: "Educational Toys",
    photos: ["robot-kit", "robot-kit-near"],
    condition: "Unused",
    description: "For children from 8 years, or patient grown-ups.\n142 parts, no glue needed.",
    startingBidBdt: 900,
    closesIn: 3.2 * DAY_MS,
    bids: [[imran, 1_100]],
    sellerId: PEOPLE.homeSeller.uid,
  },
  "travel-bag": {
    title: "Hand-Sewn Leather Bag, Used Twice",
    category: "Fashion",
    subcategory: "Women's Bags",
    photos: ["handbag", "handbag-side"],
    condition: "Almost unused",
    description: "Full-grain leather from Himeji.\nFits a small laptop.\nDust bag included.",
    startingBidBdt: 4_200,
    closesIn: 4.3 * DAY_MS,
    sellerId: PEOPLE.beautySeller.uid,
    more: { buyNowPriceBdt: 9_500, returnsAccepted: true, watchCount: 4 },
  },
  pearls: {
    title: "Akoya Pearl Necklace, 42 cm",
    category: WATCHES,
    subcategory: "Necklaces & Pendants",
    photos: ["pearls"],
    condition: "Almost unused",
    description: "Pearls of 7 mm with a silver clasp.\nRestrung last year, certificate included.",
    startingBidBdt: 14_000,
    closesIn: 4.6 * DAY_MS,
    bids: [
      [lamia, 17_000],
      [anika, 19_500],
    ],
    reserveBdt: 25_000,
    sellerId: PEOPLE.beautySeller.uid,
    more: {
      watchCount: 26,
      bidderLimits: { negativeScore: true, badRatio: true, verifiedOnly: true },
    },
  },
  teapot: {
    title: "Cast-Iron Teapot from Morioka",
    category: HOME,
    subcategory: "Tableware",
    photos: ["teapot", "teapot-near"],
    condition: "Unused",
    description: "Holds 0.65 litres.\nEnamelled inside, so it doesn't rust.",
    startingBidBdt: 2_460,
    closesIn: 4.8 * DAY_MS,
    fromJapan: {
      startingBidJpy: 3_000,
      prefecture: "Iwate",
      weightKg: 1.6,
      itemKind: "kitchenware",
    },
    bids: [[rafiq, 3_000]],
    more: { watchCount: 3 },
  },
  "camera-lens": {
    title: "50 mm f/1.4 Lens, Clear Glass",
    category: CAMERAS,
    subcategory: "Camera Lenses",
    photos: ["camera-lens"],
    condition: "No noticeable scratches or dirt",
    description: "No fungus, no haze.\nFocus turns smoothly.\nBoth caps and a UV filter included.",
    startingBidBdt: 8_200,
    closesIn: 4.9 * DAY_MS,
    fromJapan: {
      startingBidJpy: 10_000,
      prefecture: "Osaka",
      weightKg: 0.6,
      itemKind: "camera_lens",
    },
    bids: [
      [tuhin, 9_000],
      [anika, 12_000],
    ],
    more: { watchCount: 12 },
  },
  "manga-set": {
    title: "Manga, Complete Set of 12 Volumes (Japanese)",
    category: "Comics & Anime Goods",
    subcategory: "Manga Sets",
    photos: ["manga-set"],
    condition: "Some scratches or dirt",
    description: "Read once. The spines are slightly yellow from the sun.",
    startingBidBdt: 1_800,
    closesIn: 5.2 * DAY_MS,
    durationDays: 7,
    sellerId: PEOPLE.homeSeller.uid,
    more: { shipping: { payer: "seller" } },
  },
  sneakers: {
    title: "ধূসর স্নিকার্স, সাইজ 42, একবার পরা",
    category: "Fashion",
    subcategory: "Sneakers",
    photos: ["sneakers-grey", "sneakers-grey-side", "sneakers-grey-near"],
    condition: "Almost unused",
    description: "জাপান থেকে কেনা, একবার পরেছি।\nবক্স ও অতিরিক্ত ফিতা সঙ্গে আছে।",
    startingBidBdt: 2_000,
    closesIn: 6.1 * DAY_MS,
    durationDays: 7,
    bids: [[nusrat, 2_400]],
    more: { watchCount: 2 },
  },

  "paper-lamp": {
    title: "Washi Paper Lamp on a Cedar Foot",
    category: HOME,
    subcategory: "Lighting & Lamps",
    photos: ["paper-lamp"],
    condition: "Unused",
    description: "Made in Gifu. Takes any E14 bulb up to 8 W.",
    startingBidBdt: 2_800,
    closesIn: -20 * HOUR_MS,
    bids: [
      [rafiq, 5_500],
      [nusrat, 8_000],
    ],
  },
  "coffee-set": {
    title: "Pour-Over Coffee Set for Two",
    category: HOME,
    subcategory: "Kitchen & Dining",
    photos: ["coffee-set", "coffee-set-near"],
    condition: "Almost unused",
    description: "Dripper, glass pot and two cups.\n40 paper filters included.",
    startingBidBdt: 1_500,
    closesIn: -2.2 * DAY_MS,
    bids: [
      [anika, 2_200],
      [nusrat, 3_000],
    ],
  },
  headphones: {
    title: "Over-Ear Headphones, Silver, with Case",
    category: CAMERAS,
    subcategory: "Headphones & Earphones",
    photos: ["headphones-silver", "headphones-silver-side"],
    condition: "Some scratches or dirt",
    description: "New ear pads.\n22 hours on one charge, measured.",
    startingBidBdt: 6_000,
    closesIn: -6 * DAY_MS,
    bids: [
      [imran, 8_000],
      [rafiq, 10_000],
    ],
  },
  "fountain-pen": {
    title: "Fountain Pen with a 14 K Gold Nib",
    category: "Office & Business",
    subcategory: "Pens & Fountain Pens",
    photos: ["fountain-pen", "fountain-pen-near"],
    condition: "No noticeable scratches or dirt",
    description: "Writes a fine, wet line.\nConverter and a bottle of blue ink included.",
    startingBidBdt: 5_000,
    closesIn: -12 * DAY_MS,
    bids: [
      [lamia, 7_000],
      [nusrat, 9_000],
    ],
  },
  suitcase: {
    title: "Cabin Suitcase, Sage Green",
    category: "Office & Business",
    subcategory: "Bags & Suitcases",
    photos: ["suitcase-sage", "suitcase-sage-near"],
    condition: "Some scratches or dirt",
    description: "Two flights old. Four quiet wheels, lock with three digits.",
    startingBidBdt: 3_000,
    closesIn: -22 * DAY_MS,
    bids: [
      [nusrat, 4_000],
      [rafiq, 5_000],
    ],
  },
  "solar-watch": {
    title: "Solar Watch, Never Needs a Battery",
    category: WATCHES,
    subcategory: "Men's Watches",
    photos: ["solar-watch"],
    condition: "Almost unused",
    description: "Runs six months in the dark.\nWater resistant to 100 m.",
    startingBidBdt: 4_000,
    closesIn: -31 * DAY_MS,
    bids: [
      [tuhin, 5_000],
      [nusrat, 7_500],
    ],
  },
  speaker: {
    title: "Wireless Speaker, Moss Green",
    category: CAMERAS,
    subcategory: "Speakers",
    photos: ["speaker-green"],
    condition: "No noticeable scratches or dirt",
    description: "Loud enough for a terrace. Charges by USB-C.",
    startingBidBdt: 2_000,
    closesIn: -7 * DAY_MS,
    bids: [
      [nusrat, 3_400],
      [rafiq, 4_200],
    ],
  },

  "clay-pot": {
    title: "Donabe Clay Pot for Four",
    category: HOME,
    subcategory: "Kitchen & Dining",
    photos: ["clay-pot"],
    condition: "Unused",
    description: "For rice, soup and hot pot, on gas.",
    startingBidBdt: 3_500,
    closesIn: -3 * DAY_MS,
    more: { status: "expired_unsold", endedReason: "no_bids", autoRelistTimes: 1, relistCount: 1 },
  },
  laptop: {
    title: "13-Inch Laptop, 16 GB, Japanese Keyboard",
    category: "Computers & Tablets",
    subcategory: "Laptops",
    photos: ["laptop", "laptop-side", "laptop-near"],
    condition: "Scratches or dirt",
    description: "Battery at 84 %.\nFresh system, no password.\nCharger for Bangladeshi sockets.",
    startingBidBdt: 28_000,
    closesIn: -1.5 * DAY_MS,
    bids: [
      [imran, 31_000],
      [nusrat, 34_000],
    ],
    reserveBdt: 45_000,
    more: {
      status: "expired_unsold",
      endedReason: "reserve_not_met",
      conditionNotes: "A dent at the front left corner, and wear on the space bar.",
    },
  },
  "rice-cooker": {
    title: "Rice Cooker, 100 V, with Transformer",
    category: CAMERAS,
    subcategory: "Kitchen Appliances",
    photos: ["rice-cooker"],
    condition: "Some scratches or dirt",
    description: "Cooks up to five cups. The transformer is heavy, 3 kg.",
    startingBidBdt: 5_000,
    closesIn: -9 * DAY_MS,
    more: { status: "expired_unsold", endedReason: "no_bids" },
  },
  lantern: {
    title: "Storm Lantern, Brass",
    category: "Sports & Outdoors",
    subcategory: "Camping & Outdoor",
    photos: ["lantern"],
    condition: "Some scratches or dirt",
    description: "Burns 12 hours on one filling.",
    startingBidBdt: 1_700,
    closesIn: 1.5 * DAY_MS,
    more: {
      status: "cancelled",
      cancelledBy: "seller",
      cancelledAt: yesterday,
      cancelReason: "The glass broke while I was packing it.",
    },
  },
  perfume: {
    title: "Perfume, 50 ml, Half Full",
    category: "Beauty & Health",
    subcategory: "Perfume & Fragrance",
    photos: ["perfume"],
    condition: "Some scratches or dirt",
    description: "Yuzu and cedar. A gift that isn't my scent.",
    startingBidBdt: 900,
    closesIn: 2.5 * DAY_MS,
    bids: [[rafiq, 1_200]],
    sellerId: PEOPLE.beautySeller.uid,
    more: {
      status: "cancelled",
      cancelledBy: "admin",
      cancelledAt: yesterday,
      cancelReason: "Opened cosmetics can't be sold here.",
    },
  },

  "whisky-glasses": {
    title: "Two Cut Whisky Glasses, Edo Kiriko",
    category: HOME,
    subcategory: "Tableware",
    photos: ["flower-vase"],
    condition: "Unused",
    description: "Cut by hand in Tokyo, in a wooden box.",
    startingBidBdt: 6_500,
    closesIn: 5 * DAY_MS,
    more: waiting(3 * HOUR_MS, {
      verdict: "hold",
      sellerMessage:
        "The glasses may be sold, but please take the word “whisky” out of the title: it reads as if there were a bottle.",
      photosChecked: true,
    }),
  },
  "dash-cam": {
    title: "Dash Cam with 64 GB Card",
    category: "Cars, Motorcycles & Parts",
    subcategory: "Car Navigation & Dash Cams",
    photos: ["dash-cam"],
    condition: "Almost unused",
    description: "Records in 4K. Call me on 01711-000011 if you want to see a film.",
    startingBidBdt: 3_800,
    closesIn: 5 * DAY_MS,
    more: { ...waiting(30 * HOUR_MS, { verdict: "no_answer" }), buyNowPriceBdt: 6_200 },
  },
  "noodle-bowls": {
    title: "Noodle Bowls from Arita, Set of Four",
    category: HOME,
    subcategory: "Tableware",
    photos: ["noodle-bowls"],
    condition: "Unused",
    description: "More photos on www.arita-bowls.example",
    startingBidBdt: 2_200,
    closesIn: 5 * DAY_MS,
    sellerId: PEOPLE.homeSeller.uid,
    more: waiting(50 * MINUTE_MS, { verdict: "approve", photosChecked: true }),
  },
  "replica-figure": {
    title: "Robot Figure, Replica of the 1979 Model",
    category: TOYS,
    subcategory: "Figures",
    photos: ["robot-kit", "robot-kit-near"],
    condition: "Almost unused",
    description: "Built once, never played with. All stickers are on.",
    startingBidBdt: 3_690,
    closesIn: 5 * DAY_MS,
    fromJapan: {
      startingBidJpy: 4_500,
      prefecture: "Chiba",
      weightKg: 0.8,
      itemKind: "toys",
    },
    more: waiting(5 * HOUR_MS),
  },
  "teddy-bear": {
    title: "Teddy Bear, 40 cm, with a Red Scarf",
    category: TOYS,
    subcategory: "Dolls & Plush",
    photos: ["teddy-bear"],
    condition: "Almost unused",
    description: "Washed and brushed. Looks for a new family.",
    startingBidBdt: 800,
    closesIn: 5 * DAY_MS,
    more: { status: "draft" },
  },
  helmet: {
    title: "Motorcycle Helmet, White, Size L",
    category: "Cars, Motorcycles & Parts",
    subcategory: "Helmets & Riding Gear",
    photos: ["helmet-white", "helmet-white-side"],
    condition: "Some scratches or dirt",
    description: "Never fallen. New visor.",
    startingBidBdt: 4_500,
    closesIn: 5 * DAY_MS,
    more: {
      status: "draft",
      moderation: { flags: [], askSeller: "Please show the label with the safety mark, too." },
    },
  },
};
