/*
 * Checks that useOwnCommission remembers an answer for a user and product, but drops one that
 * failed, by opening the hook three times in turn against a mocked request.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { afterEach, expect, test, vi } from "vitest";
import { refuse } from "../lib/result";
import type { AffiliateAccount } from "./account";
import { AFFILIATE_CONFIG_DEFAULTS } from "./affiliate-config";
import { loadAffiliateFacts } from "./call-affiliate";
import { useOwnCommission } from "./membership";

vi.mock("../platform/session", () => ({ useAuthUser: () => ({ user: { uid: "mina" } }) }));
vi.mock("./call-affiliate");

afterEach(cleanup);

test("a commission that couldn't be loaded is asked for again, a known one isn't", async () => {
  const affiliate = { status: "approved", code: "MINA" } as AffiliateAccount;
  const data = { affiliate, config: AFFILIATE_CONFIG_DEFAULTS, rates: { "shop:cup": 3 } };
  const load = vi.mocked(loadAffiliateFacts);
  load.mockResolvedValueOnce(refuse("No connection.")).mockResolvedValue({ ok: true, data });
  const open = () => renderHook(() => useOwnCommission("shop:cup")).result;

  const first = open();
  // Null is also the value while loading, so the test waits for the refused request to end. By
  // then the failed entry is gone and the second hook can ask again.
  await load.mock.results[0]?.value;
  expect(first.current).toBeNull();
  const second = open();
  await waitFor(() => expect(second.current).toMatchObject({ code: "MINA", pct: 3 }));
  const third = open();
  await waitFor(() => expect(third.current).toMatchObject({ pct: 3 }));
  // The first call was refused and the second succeeded; the third hook reuses the remembered
  // promise.
  expect(load).toHaveBeenCalledTimes(2);
});
