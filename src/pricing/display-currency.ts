import { useCallback } from "react";
import { useLocation } from "react-router";
import { sitePaths } from "../base/paths";
import { localStore } from "../lib/browser-storage";
import { useStore } from "../lib/hooks";
import { formatTakaRounded, formatYenRounded } from "../lib/money";
import { createStore } from "../lib/store";
import { useEffectiveYenRate } from "./stored-pricing";

export type DisplayCurrency = "BDT" | "JPY";

const STORAGE_KEY = "zemora.displayCurrency";

/** The currency in which this browser shows prices. Payments are always in Taka. */
export const displayCurrencyStore = createStore<DisplayCurrency>(
  localStore.get(STORAGE_KEY) === "JPY" ? "JPY" : "BDT",
);

/** Only the home page shows all prices in either currency. */
export const useCurrencyChoice = (): boolean => useLocation().pathname === sitePaths.home;

export function useDisplayCurrency(): DisplayCurrency {
  const chosen = useStore(displayCurrencyStore);
  return useCurrencyChoice() ? chosen : "BDT";
}

export function setDisplayCurrency(currency: DisplayCurrency): void {
  localStore.set(STORAGE_KEY, currency);
  displayCurrencyStore.set(currency);
}

/** Formats an amount in Taka in the selected currency. */
export function useFormatDisplayPrice(): (amountBdt: number) => string {
  const currency = useDisplayCurrency();
  const { rate } = useEffectiveYenRate();
  return useCallback(
    (amountBdt) =>
      currency === "JPY" && rate > 0
        ? formatYenRounded(amountBdt / rate)
        : formatTakaRounded(amountBdt),
    [currency, rate],
  );
}
