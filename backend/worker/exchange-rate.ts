/*
 * Answers with the stored market rate or, if there is none to read, with an error instead of a
 * number.
 */
import { storedMarketRate } from "../../src/pricing/customer-rate";
import { PlatformError } from "../errors";
import type { Endpoint } from "./endpoint";

/** The market rate: Taka per Yen. */
export const sendExchangeRate: Endpoint = (_input, { store }) => {
  const rate = storedMarketRate(store.get("config/fxRate"));
  if (rate === null) throw new PlatformError("unavailable", "The rate isn't known right now.");
  return { body: { rate } };
};
