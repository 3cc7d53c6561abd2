/*
 * Calls each operation with malformed payloads, without an account and as two users, and fails if
 * an error has no `code`, the sign of a crash instead of a refusal. All cases share one shop, so
 * what one call stores is there for the next.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { openShop, type TestShop } from "../testing/shop";
import { handlers } from ".";

let shop: TestShop;
beforeAll(() => {
  shop = openShop();
});
afterAll(() => shop.close());

/** Payloads that a malicious caller could send. */
const NONSENSE = [undefined, null, "text", [], { items: 5, orderIds: {}, q: [], token: {} }];

test.each(Object.keys(handlers) as (keyof typeof handlers)[])(
  "%s answers a call with nothing in it as one that it can refuse",
  async (name) => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    for (const uid of [null, "mina", "owner"]) {
      for (const payload of NONSENSE) {
        // A normal answer passes as well: only an Error without a code fails the test.
        const failure = await shop.call(uid, name, payload as never).catch((error) => error);
        expect(failure).not.toSatisfy(
          (answer) => answer instanceof Error && !("code" in answer),
          `${uid} ${JSON.stringify(payload)} ${failure}`,
        );
      }
    }
  },
);
