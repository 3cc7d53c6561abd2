/*
 * Tests gifts of Zem Lite through the `walletLiteSend` operation, against a fresh shop for each
 * test. Mina is the usual sender, and the tests then read the wallets, the ledger and the notices
 * that a gift leaves behind. They also cover repeated requests, refusals and the limit on guessing
 * addresses.
 */
import { afterEach, beforeEach, expect, it } from "vitest";
import { dhakaDayKey } from "../../../src/lib/time";
import { openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(async () => {
  shop = openShop({
    "v4Wallets/mina": { uid: "mina", liteBdt: 12_000, referralCode: "ZEM-MINA22" },
    "v4Wallets/rafi": { uid: "rafi", liteBdt: 5, balanceBdt: 70, referralCode: "ZEM-RAFI33" },
  });
  // Rafi has a wallet but no account, so his email finds nobody. Tanvir has an account but no
  // wallet in the setup, so a gift has to create one.
  for (const uid of ["mina", "tanvir"]) {
    await shop.accounts.create({ uid, email: `${uid}@example.com` });
  }
});
afterEach(() => shop.close());

const lite = (uid: string) => shop.store.get(`v4Wallets/${uid}`)?.liteBdt;
const send = (to: string, amountBdt: number, requestId?: string) =>
  shop.call("mina", "walletLiteSend", { to, amountBdt, ...(requestId && { requestId }) });

it("reaches a friend by wallet ID or email without revealing either address", async () => {
  expect(await send("zem-rafi33", 600)).toMatchObject({ to: "ZEM-RAFI33" });
  expect(await send("Tanvir@Example.com", 100)).toMatchObject({ to: "tanvir@example.com" });
  // Mina's 12,000 less 600 and 100 is 11,300, and Rafi's 5 grows to 605.
  expect([lite("mina"), lite("rafi"), lite("tanvir")]).toEqual([11_300, 605, 100]);
  expect(shop.store.get("v4Wallets/mina")).toMatchObject({
    liteSentDay: dhakaDayKey(Date.now()),
    liteSentTodayBdt: 700,
  });
  const [received] = shop.store.find({ collection: "v4Wallets/tanvir/ledger" });
  expect(received?.data).toMatchObject({
    type: "lite_received",
    pocket: "lite",
    amountBdt: 100,
    note: "From ZEM-MINA22",
  });
  expect(shop.noticesOf("tanvir")).toEqual(["wallet_received"]);
});

it("sends once when the request is repeated", async () => {
  const first = await send("ZEM-RAFI33", 600, "request-1");
  expect(await send("ZEM-RAFI33", 600, "request-1")).toEqual(first);
  expect(lite("rafi")).toBe(605);
  // A new request ID makes the same gift a second one: 605 + 600 = 1,205.
  await send("ZEM-RAFI33", 600, "request-2");
  expect(lite("rafi")).toBe(1_205);
});

it("refuses oneself, unknown recipients and amounts above the daily limit", async () => {
  await expect(send("ZEM-MINA22", 50)).rejects.toThrow("your own wallet");
  await expect(send("mina@example.com", 50)).rejects.toThrow("your own wallet");
  await expect(send("ZEM-NOBODY", 50)).rejects.toThrow("Nobody has the Zem Wallet ID");
  await expect(send("rafi@example.com", 50)).rejects.toThrow("no Zemora account");
  await expect(send("Rafi", 50)).rejects.toThrow("Type their email");
  await send("ZEM-RAFI33", 9_500);
  // After 9,500 the daily limit has room for one more 500 but not for two. Mina still has 2,000,
  // so it is the limit that refuses the second, not the balance.
  const together = await Promise.allSettled([send("ZEM-RAFI33", 500), send("ZEM-RAFI33", 500)]);
  expect(together.map(({ status }) => status)).toEqual(["fulfilled", "rejected"]);
  expect(lite("mina")).toBe(2_000);
});

it("doesn't reveal which addresses have an account", async () => {
  // A caller of its own keeps these wrong guesses apart from those that count against Mina.
  const ask = (to: string) => shop.call("curious", "walletLiteSend", { to, amountBdt: 1 });
  for (let at = 0; at < 8; at++) await expect(ask(`a${at}@b.co`)).rejects.toThrow("no Zemora");
  // Tanvir's address exists, yet after eight misses the answer is the same refusal that a wrong
  // address would get.
  await expect(ask("tanvir@example.com")).rejects.toMatchObject({ code: "resource-exhausted" });
});
