import type { Result } from "../lib/result";
import { SECOND_MS } from "../lib/time";
import { callOperation } from "../platform/operations";
import type { LiveAuctionView } from "./live-auction";
import type { JapanItemCheck } from "./operations";

/** Checks an item on its seller's page in Japan: a listed item by id, any other by link. */
export const checkJapanItem = (
  item: { pickId: string } | { url: string },
): Promise<Result<JapanItemCheck>> =>
  callOperation("checkJapanItem", item, {
    fallback: {
      en: "Could not check the shop right now.",
      bn: "শপের সাথে এখন যোগাযোগ করা যাচ্ছে না।",
    },
    isRead: true,
  });

/** Reads the live auction of a listed item. */
export const liveAuctionPick = (pickId: string): Promise<Result<LiveAuctionView>> =>
  callOperation(
    "liveAuctionPick",
    { pickId },
    {
      fallback: {
        en: "Could not read the auction right now.",
        bn: "নিলামটি এখন পড়া যাচ্ছে না।",
      },
      timeout: 15 * SECOND_MS,
      isRead: true,
    },
  );
