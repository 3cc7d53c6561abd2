import type { ShopOperations } from "./shop/operations";

/** Every named operation of the back end, area by area: name, payload and result. */
export interface Operations extends ShopOperations {}
