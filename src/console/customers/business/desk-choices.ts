import { useAddressChoices } from "../../../base/address-choices";

const DESK_TABS = ["overview", "enquiries", "accounts", "orders"] as const;

/** In place of an id, opens the dialog for a new record. */
export const NEW_RECORD = "new";

const START = {
  tab: "overview",
  /** Search text for accounts. */
  q: "",
  /** Which orders are listed. */
  show: "open",
  /** Id of the account in the open dialog. */
  account: "",
  /** Id of the quote or order in the open dialog. */
  order: "",
  /** Account that a new quote is for. */
  quoteFor: "",
};

export type DeskChoices = typeof START;

/** Tab, search and open dialog of the business desk. The page's address keeps them. */
export const useDeskChoices = () => useAddressChoices(START, { tab: DESK_TABS });

/** Opens a tab without search or filters. */
export const openTab = (tab: string): Partial<DeskChoices> => ({ tab, q: "", show: "open" });
