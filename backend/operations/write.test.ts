/*
 * Sends three writes to one shop, so that they share its store and the clock that stamps them. The
 * second write comes an hour before the first by the machine's clock and must still be accepted.
 */
import { afterAll, expect, test, vi } from "vitest";
import { HOUR_MS } from "../../src/lib/time";
import { TIME_OF_WRITE } from "../../src/platform/write-operation";
import { openShop } from "../testing/shop";

const shop = openShop();
afterAll(() => shop.close());

test("people can go on writing after the machine's clock is set back", async () => {
  const send = (path: string, timestampValue: string) =>
    shop.call(null, "write", {
      writes: [
        {
          path,
          kind: "set",
          fields: {
            query: { stringValue: "camera" },
            sessionId: { stringValue: "s1" },
            userId: { nullValue: "NULL_VALUE" },
            timestamp: { timestampValue },
          },
        },
      ],
      seen: [],
    });
  await send("searchLogs/first", TIME_OF_WRITE);
  // The shop stays open, so its store has already given out a time an hour ahead of this one.
  vi.useFakeTimers({ now: Date.now() - HOUR_MS });
  try {
    await send("searchLogs/second", TIME_OF_WRITE);
    // A literal time isn't the placeholder, so it reaches the access rules as sent.
    await expect(send("searchLogs/third", "2000-01-01T00:00:00Z")).rejects.toThrow("permissions");
  } finally {
    vi.useRealTimers();
  }
  expect(shop.store.find({ collection: "searchLogs" })).toHaveLength(2);
});
