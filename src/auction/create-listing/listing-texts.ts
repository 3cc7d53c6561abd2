export const LISTING_SUBMIT_NOTE =
  "Save a draft to finish later, or submit your listing for review. Zemora checks every listing before it goes live, and bidding starts the moment it is approved.";

export const STARTING_BID_HINT =
  "Bidding opens at this price. Each new bid must beat the current price by one step: ৳10 below ৳1,000, ৳50 up to ৳4,999, ৳100 up to ৳9,999, ৳500 up to ৳49,999 and ৳1,000 from ৳50,000.";

export const BUY_NOW_HINT =
  "Optional. A bidder who enters this price (or more) wins the lot immediately at this price and the auction ends. Leave blank for no buy-it-now.";

export const RESERVE_HINT =
  "Optional and hidden from bidders. If bidding ends below this price, the lot does not sell. Bidders only see whether the reserve has been met. Leave blank to sell to the highest bid.";

export const AUTO_EXTEND_LABEL = "Auto-extend when someone bids in the last 5 minutes";

export const AUTO_EXTEND_HINT =
  "If a bid arrives in the final 5 minutes, the end time moves back 5 minutes, so nobody can win by bidding at the last second. Recommended.";

export const AUTO_RELIST_HINT =
  "If the lot ends with no bids, Zemora puts it up again automatically with the same length, end hour and prices. No new review is needed.";

export const DELIVERY_NOTES_HINT =
  "Describe only the delivery or handover options you can offer for this item.";

export const ZEM_LOGISTICS_TEXT =
  "Every Zem Auction win is delivered by Zem Logistics, Zemora's own Japan to Bangladesh delivery service. Typical delivery time is 25–30 days after Zemora confirms payment.";

export const NOT_ENTERED = "Not entered";
