/** As the team gets them, and as Bengali readers choose them. */
export const CONTACT_SUBJECTS = [
  ["General Inquiry", "সাধারণ প্রশ্ন"],
  ["Zem Shop Order Help", "Zem Shop-এর অর্ডার"],
  ["Zem Proxy Request Help", "Zem Proxy রিকোয়েস্ট"],
  ["Zem Auction Help", "Zem Auction"],
  ["Selling on Zemora", "Zemora-এ বিক্রি"],
  ["Refund Request", "রিফান্ড"],
  ["Report a Problem", "সমস্যা জানানো"],
  ["Partnership/Business", "ব্যবসা ও পার্টনারশিপ"],
] as const;

/** What the team gets of a message. */
export const MAX_CONTACT_MESSAGE_LENGTH = 4_000;
