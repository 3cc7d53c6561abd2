/** The team gets the English subject; Bengali readers choose from the translations. */
export const CONTACT_SUBJECTS = [
  { en: "General Inquiry", bn: "সাধারণ প্রশ্ন" },
  { en: "Zem Shop Order Help", bn: "Zem Shop-এর অর্ডার" },
  { en: "Zem Proxy Request Help", bn: "Zem Proxy রিকোয়েস্ট" },
  { en: "Zem Auction Help", bn: "Zem Auction" },
  { en: "Selling on Zemora", bn: "Zemora-এ বিক্রি" },
  { en: "Refund Request", bn: "রিফান্ড" },
  { en: "Report a Problem", bn: "সমস্যা জানানো" },
  { en: "Partnership/Business", bn: "ব্যবসা ও পার্টনারশিপ" },
] as const;

/** The maximum length of a message. The rest is cut off. */
export const MAX_CONTACT_MESSAGE_LENGTH = 4_000;
