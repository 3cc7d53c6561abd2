/*
 * Joins the handlers of two modules into one object, keyed by the operations' names.
 */
import type { JapanOperations } from "../../../src/japan/operations";
import type { Handlers } from "../handlers";
import { japanBuyAction } from "./buy-action";
import { priceWatchAction } from "./price-watch";

export const japanOperations: Handlers<JapanOperations> = { japanBuyAction, priceWatchAction };
