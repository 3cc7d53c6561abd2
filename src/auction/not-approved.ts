/** What a member reads who wants to sell before Zemora has agreed. */
export const NOT_APPROVED_TO_SELL =
  "Your account isn't approved to sell yet — request seller access first.";
