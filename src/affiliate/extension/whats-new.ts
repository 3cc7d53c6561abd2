/** What the present version of the browser extension has brought. */
export const EXTENSION_WHATS_NEW = [
  {
    title: "Reads any shop properly",
    text: "Rakuten, Yahoo! Shopping, Amazon Japan, Mercari, Uniqlo and almost any other shop: the real product photos (no banners), the selling price (not the crossed-out one or the points), a clean title and the item description.",
  },
  {
    title: "Sell from Japan on Zem Auction",
    text: "Item in Japan? Set the starting price in yen — bidders in Bangladesh see it in Taka. Choose the prefecture, packed weight and kind of item; the winner pays delivery to Bangladesh and you are paid in yen once Zemora Japan checks it.",
  },
  {
    title: "Japan 送料 and delivery offers",
    text: "The shop’s own delivery inside Japan (送料, free or ¥) is read from the page and added to the Zem Proxy price. Japan sellers can offer free delivery to Bangladesh, or pay part of it.",
  },
  {
    title: "Full auction categories",
    text: "The same 25 categories and subcategories as the website, plus Bangladesh shipping (district, who pays, courier fee) for lots already in Bangladesh.",
  },
  {
    title: "New glass design",
    text: "A lighter, clearer side panel with frosted glass layers, rounded controls and automatic dark mode.",
  },
];
