import { useAddressChoices } from "../../../base/address-choices";

const DESK_TABS = ["overview", "enquiries", "accounts", "orders"] as const;

/** Opens a dialog for something new in the place of an id. */
export const NEW = "new";

const START = {
  tab: "overview",
  /** Searches the accounts. */
  q: "",
  /** Which orders are shown. */
  show: "open",
  /** The account whose dialog is open. */
  account: "",
  /** The quote or order whose dialog is open. */
  order: "",
  /** For whom a new quote is. */
  quoteFor: "",
};

export type DeskChoices = typeof START;

/** What staff look at on the business desk; the page's address keeps it. */
export const useDeskChoices = () => useAddressChoices(START, { tab: DESK_TABS });

/** Another tab opens with all that it has. */
export const openTab = (tab: string): Partial<DeskChoices> => ({ tab, q: "", show: "open" });
