import type { Service } from "./http";
import { createLotCommandService } from "./operations/auction/lot-command";
import { createIncomingPaymentService } from "./operations/order/incoming-payments";
import { createPretendShops } from "./pretend-japan/pages";
import { sellerCommandService } from "./pretend-japan/seller-command";
import { chatCompletionService } from "./pretend-services/chat-completions";
import { exchangeRateService } from "./pretend-services/exchange-rates";
import { pushMessageService } from "./pretend-services/push-messages";
import type { Store } from "./store";
import { createMetaKeys } from "./worker/inbox/meta-webhook";

/** Plays banks, shops and other services, on the local server and on the platform's emulators. */
export const outsideParties = (store: Store): Service[] => [
  createMetaKeys(store),
  createIncomingPaymentService(store),
  createLotCommandService(store),
  createPretendShops(store),
  sellerCommandService,
  exchangeRateService,
  pushMessageService,
  chatCompletionService,
];
