import { WORKER_URL } from "./settings";

/** Returns an address that shows a shop's photo: shops block their photos on other sites. */
export const proxiedImageUrl = (address: string): string =>
  `${WORKER_URL}/img?url=${encodeURIComponent(address)}`;
