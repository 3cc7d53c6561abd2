import type { Goods } from "./goods";

/** What a seller sees of the shop and buyers don't. */
export const unlisted: Record<string, Goods> = {
  "draft-microphone": {
    title: "USB Microphone for Podcasts and Calls",
    categorySummary: "TV, Audio & Electronics Accessories",
    subcategory: "Microphones",
    description: "Plugs in and works. With a stand, a pop filter and a 2 m cable.",
    photos: [],
    priceBdt: 6_400,
    stock: 10,
    status: "draft",
  },
  "draft-drive": {
    title: "Portable Drive 1 TB",
    categorySummary: "Computers & Laptops",
    subcategory: "Storage (SSD, HDD, USB)",
    description: "",
    photos: [],
    priceBdt: 0,
    stock: 4,
    status: "draft",
  },
  "old-speaker": {
    title: "Bluetooth Speaker, Sand",
    categorySummary: "TV, Audio & Electronics Accessories",
    subcategory: "Bluetooth Speakers",
    description: "Small enough for a shelf, loud enough for a roof in Dhaka.",
    photos: ["speaker-sand"],
    priceBdt: 4_900,
    stock: 0,
    status: "delisted",
  },
  "replica-watch": {
    title: "Dress Watch, Replica Strap",
    categorySummary: "Watches & Jewelry",
    subcategory: "Men's Watches",
    description: "Steel case, with a strap made after the original.",
    photos: ["dress-watch"],
    priceBdt: 3_300,
    stock: 6,
    status: "pending_review",
  },
};
