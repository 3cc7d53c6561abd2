import { roundTo } from "../../src/lib/money";
import { HOUR_MS } from "../../src/lib/time";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { type Service, sendJson } from "../http";

/** Plays the service for exchange rates. The Yen moves by up to 1% around its usual rate. */
export const exchangeRateService: Service = {
  matches: (path) => path === "/local/exchange-rates",
  handle({ response }) {
    const move = Math.sin(Date.now() / (5 * HOUR_MS)) / 100;
    const BDT = roundTo(DEFAULT_FX_RATE.liveRate * (1 + move), 6);
    sendJson(response, { result: "success", base_code: "JPY", rates: { JPY: 1, BDT } });
  },
};
