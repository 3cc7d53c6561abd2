/** The changes in the extension's latest version. */
export const EXTENSION_WHATS_NEW = [
  {
    title: { en: "Reads any shop properly", bn: "সব শপের পেজ ঠিকমতো পড়ে" },
    text: {
      en: "Rakuten, Yahoo! Shopping, Amazon Japan, Mercari, Uniqlo and almost any other shop: the real product photos (no banners), the selling price (not the crossed-out one or the points), a clean title and the item description.",
      bn: "Rakuten, Yahoo! Shopping, Amazon Japan, Mercari, Uniqlo আর প্রায় সব শপ থেকে: পণ্যের আসল ছবি (ব্যানার নয়), বিক্রির দাম (কাটা দাম বা পয়েন্ট নয়), পরিষ্কার নাম আর বিবরণ।",
    },
  },
  {
    title: { en: "Sell from Japan on Zem Auction", bn: "জাপান থেকে Zem Auction-এ বিক্রি" },
    text: {
      en: "Item in Japan? Set the starting price in yen — bidders in Bangladesh see it in Taka. Choose the prefecture, packed weight and kind of item; the winner pays delivery to Bangladesh and you are paid in yen once Zemora Japan checks it.",
      bn: "পণ্য জাপানে? শুরুর দাম ইয়েনে দিন, বাংলাদেশের ক্রেতারা টাকায় দেখবেন। পণ্য কোন এলাকায় আছে, প্যাকেটসহ ওজন আর পণ্যের ধরন বেছে নিন। বাংলাদেশে ডেলিভারির খরচ দেবেন বিজয়ী; Zemora Japan পণ্য যাচাই করলে আপনি ইয়েনে টাকা পাবেন।",
    },
  },
  {
    title: { en: "Japan 送料 and delivery offers", bn: "জাপানের ডেলিভারি চার্জ (送料) ও অফার" },
    text: {
      en: "The shop’s own delivery inside Japan (送料, free or ¥) is read from the page and added to the Zem Proxy price. Japan sellers can offer free delivery to Bangladesh, or pay part of it.",
      bn: "জাপানের ভিতরে শপের ডেলিভারি চার্জ (送料, ফ্রি বা ¥) পেজ থেকে নিয়ে Zem Proxy-র দামে যোগ হয়। জাপানের বিক্রেতারা বাংলাদেশে ফ্রি ডেলিভারি দিতে পারেন, বা খরচের একটা অংশ।",
    },
  },
  {
    title: { en: "Full auction categories", bn: "নিলামের সব ক্যাটাগরি" },
    text: {
      en: "The same 25 categories and subcategories as the website, plus Bangladesh shipping (district, who pays, courier fee) for lots already in Bangladesh.",
      bn: "ওয়েবসাইটের মতোই ২৫টি ক্যাটাগরি ও সাব-ক্যাটাগরি। বাংলাদেশে থাকা লটের জন্য ডেলিভারির তথ্যও আছে (জেলা, খরচ কে দেবেন, কুরিয়ার চার্জ)।",
    },
  },
  {
    title: { en: "New glass design", bn: "নতুন কাচের মতো ডিজাইন" },
    text: {
      en: "A lighter, clearer side panel with frosted glass layers, rounded controls and automatic dark mode.",
      bn: "পাশের প্যানেল এখন আরও হালকা ও পরিষ্কার, গোল বাটন আর অটো ডার্ক মোডসহ।",
    },
  },
];
