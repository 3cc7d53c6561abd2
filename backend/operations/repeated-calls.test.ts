/*
 * Sends each listed operation twice with the same payload, as a page does when the first answer
 * got lost, and expects the same answer and no further write. Another operation is covered by
 * adding its payload to the table.
 */
import { afterEach, expect, test } from "vitest";
import type { Operations } from "../../src/operations";
import { openAuction, type TestAuction } from "../testing/auction";
import { checkout } from "../testing/shop";

let shop: TestAuction;
afterEach(() => shop.close());

const id = crypto.randomUUID();

/**
 * Bids and watching carry no request id, so there the repeated call itself must change nothing.
 */
const CALLS: { [Name in keyof Operations]?: Parameters<Operations[Name]>[0] } = {
  placeV4ShopCartOrder: checkout({ requestId: id, fromCart: true }),
  orderJapanItems: {
    lines: [{ key: "pick_pen", pickId: "pen", quantity: 1, seenPriceBdt: 10_325 }],
    buyer: { name: "Mina Rahman", phone: "01711000001", address: "Road 5, Dhanmondi, Dhaka" },
    acceptChanges: false,
    requestId: id,
  },
  placeV4AuctionBid: { listingId: "camera", maxBidBdt: 3_000 },
  auctionWatch: { listingId: "camera", on: true },
  sendV4ChatMessage: { toUid: "tanvir", productId: "kettle", text: "Hello", messageId: id },
  walletWithdrawRequest: {
    amountBdt: 700,
    method: "bkash",
    account: { number: "01711000001", name: "Mina Rahman" },
    requestId: id,
  },
  walletLiteSend: { to: "ZEM-RAFI33", amountBdt: 120, requestId: id },
};

test.each(Object.entries(CALLS))(
  "%s counts once when it is sent again after a lost answer",
  async (name, payload) => {
    // The balances would cover each payment twice, for example 2 × 700 of 2,000, so a repeat can't
    // be stopped merely by a lack of money.
    shop = openAuction(
      {},
      {
        "v4Wallets/mina": { uid: "mina", balanceBdt: 2_000, liteBdt: 300 },
        "v4Wallets/rafi": { uid: "rafi", referralCode: "ZEM-RAFI33" },
        "dailyItems/pen": {
          name: "Pen",
          link: "https://shop.example/pen",
          category: "stationery",
          priceJPY: 10_000,
          weightKg: 0.2,
          status: "available",
        },
      },
    );
    const call = () => shop.call("mina", name as keyof Operations, payload as never);
    const first = await call();
    // A refusal would be equal both times and write nothing, and so would prove nothing.
    expect(first).not.toMatchObject({ ok: false });
    const changed: string[] = [];
    // Listens only from here on, so the paths collected are those of the second call.
    const stop = shop.documents.onCommit((changes) =>
      changed.push(...changes.map(({ path }) => path)),
    );
    expect(await call()).toEqual(first);
    stop();
    expect(changed).toEqual([]);
  },
);
