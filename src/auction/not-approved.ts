/** Shown to members who try to sell before Zemora has approved them. */
export const NOT_APPROVED_TO_SELL =
  "Your account isn't approved to sell yet — request seller access first.";
