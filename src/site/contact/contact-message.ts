export const CONTACT_SUBJECTS = [
  "General Inquiry",
  "Zem Shop Order Help",
  "Zem Proxy Request Help",
  "Zem Auction Help",
  "Selling on Zemora",
  "Refund Request",
  "Report a Problem",
  "Partnership/Business",
] as const;

/** What the team gets of a message. */
export const MAX_CONTACT_MESSAGE_LENGTH = 4_000;
