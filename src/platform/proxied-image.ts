import { WORKER_URL } from "./settings";

/** The address under which a shop's photo can be shown: shops don't let other sites show theirs. */
export const proxiedImageUrl = (address: string): string =>
  `${WORKER_URL}/img?url=${encodeURIComponent(address)}`;
