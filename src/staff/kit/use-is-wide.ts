import { useMediaQuery } from "../../lib/hooks";

/** True on laptops, where queues show a line for each record and open the rest on request. */
export const useIsWide = (): boolean => useMediaQuery("(min-width: 64rem)");
