export const QUESTION_SENT =
  "Your question has been sent to Zemora. Check back here once they reply — this page will update automatically.";

export const ACCEPTING_MEANS =
  "Accepting this quote creates a real Zemora order for this sourcing request at the price shown here. It does not process payment by itself — Zemora will follow up on payment through the usual channel.";
