import type { AffiliateOperations } from "./affiliate/operations";
import type { DocumentOperations } from "./documents/operations";
import type { ShopOperations } from "./shop/operations";

/** Every named operation of the back end, area by area: name, payload and result. */
export interface Operations extends ShopOperations, AffiliateOperations, DocumentOperations {}
