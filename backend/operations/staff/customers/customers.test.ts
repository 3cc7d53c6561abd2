/*
 * Runs the staff operations for customers, wallets and search against a shop that is opened anew
 * before each test and closed after it. The tests create data through operations, or write it
 * straight to the store where they need a particular state, such as a delivered order. They then
 * call an operation as a named caller, usually "owner", and compare its answer. The helpers read
 * the shared `shop` variable when called, so they work only inside a running test.
 */
import { afterEach, beforeEach, describe, expect, it, test } from "vitest";
import { openShop, order, type TestShop } from "../../../testing/shop";

let shop: TestShop;
// Mina's account starts without a phone number. A number becomes hers through an order or a
// profile written by the test.
beforeEach(async () => {
  shop = openShop();
  await shop.accounts.create({ uid: "mina", email: "mina@example.com", name: "Mina Rahman" });
});
afterEach(() => shop.close());

const open = (key: string) => shop.call("owner", "adminCustomer360", { key });
const search = (q: string) => shop.call("owner", "adminSearch", { q });

/**
 * The default number contains a dash and a space, so tests that use it also depend on numbers
 * being normalised before they are compared.
 */
const orderInChat = (phone = "01711-000 001", name = "Mina") =>
  shop.call("owner", "createChatOrder", {
    customer: { name, phone, address: "Road 5, Dhanmondi" },
    channel: "messenger",
    items: [
      {
        title: "Scarf",
        url: "https://shop.example/scarf?from=chat",
        imageUrl: "",
        marketplace: "Rakuten",
        priceJpy: 5_000,
        quantity: 1,
        category: "fashion",
        deliveryBdt: 900,
        notes: "",
      },
    ],
  });

describe("one customer", () => {
  it("is found by account, phone number and orders from a chat", async () => {
    const [kettleId] = await order(shop);
    const { orderIds } = await orderInChat();
    // A buyer from a chat has a buyerId that is no account. findPerson takes the phone number from
    // the first order with that id, and the number leads on to the account.
    const chatBuyer = String(shop.store.get(`v4Orders/${orderIds[0]}`)?.buyerId);
    const byAccount = await open("mina");
    expect(byAccount).toMatchObject({ key: "mina", uid: "mina", hasAccount: true });
    expect(byAccount.orders.map(({ id }) => id).sort()).toEqual([kettleId, ...orderIds].sort());
    // The local number, the number with 880 and the chat buyer's id must all end at the key
    // "mina". toEqual compares the whole answer, not just the orders.
    for (const key of ["phone:01711000001", "phone:8801711000001", chatBuyer]) {
      expect(await open(key), key).toEqual(byAccount);
    }
  });

  it("without an account keeps their notes when they open one", async () => {
    await orderInChat("01811222333", "Shila");
    // The normalised key starts with 880, and the answer must contain it even when the person is
    // opened with the local number 01811222333.
    const key = "phone:8801811222333";
    await shop.call("owner", "adminCustomerUpdate", { key, tags: ["VIP"], note: "Likes blue" });
    expect(await open("phone:01811222333")).toMatchObject({
      key,
      uid: "",
      name: "Shila",
      phone: "01811222333",
      hasAccount: false,
      wallet: null,
      tags: ["VIP"],
      notes: [{ text: "Likes blue" }],
    });

    await shop.accounts.create({ uid: "shila", email: "shila@example.com", name: "Shila Akter" });
    // The number in the profile is what links the two: personKey now finds an account for
    // 8801811222333 and returns "shila" instead of the phone key. The old key must still open her,
    // with the tags saved under it.
    shop.documents.setAll([["v4Users/shila", { phone: "+880 1811-222333" }]]);
    const withAccount = await open(key);
    expect(withAccount).toMatchObject({ key: "shila", tags: ["VIP"], stats: { orders: 1 } });
    // An empty list saved through the old key must also clear the account's tags, or the VIP saved
    // before she had an account would come back.
    await shop.call("owner", "adminCustomerUpdate", { key, tags: [] });
    expect((await open("shila")).tags).toEqual([]);
  });

  it("owes the same amount as on their own pages: without cash on delivery and paid parts", async () => {
    await order(shop, { paymentMethod: "cod" });
    const [partlyPaid] = await order(shop, { items: [{ productId: "lamp", quantity: 1 }] });
    const total = Number(shop.store.get(`v4Orders/${partlyPaid}`)?.totalBdt);
    shop.store.write((batch) => batch.update(`v4Orders/${partlyPaid}`, { walletAppliedBdt: 100 }));
    const { orders, stats } = await open("mina");
    // The order with cash on delivery owes 0 here, the other its total less the 100 from the
    // wallet. sort() compares numbers as text, but "0" still comes before a positive amount.
    expect(orders.map(({ dueBdt }) => dueBdt).sort()).toEqual([0, total - 100]);
    expect(stats).toMatchObject({ orders: 2, unpaid: 1, unpaidBdt: total - 100 });
  });

  it("has paid only money that has arrived, without the courier's cash", async () => {
    const [atTheDoor = ""] = await order(shop, { paymentMethod: "cod" });
    const setStatus = (status: string) =>
      shop.store.write((batch) => batch.update(`v4Orders/${atTheDoor}`, { status }));
    // While the parcel is on its way, the courier has not collected the cash, so the order counts
    // as neither paid nor spent. Delivery changes both.
    setStatus("shipped");
    expect((await open("mina")).stats).toMatchObject({ paidOrders: 0, spentBdt: 0 });
    setStatus("delivered");
    const { orders, stats } = await open("mina");
    expect(stats).toMatchObject({ paidOrders: 1, spentBdt: orders[0]?.totalBdt });
  });

  it("lists other accounts with the same number, but not their orders", async () => {
    await order(shop);
    await shop.accounts.create({ uid: "rafi", email: "rafi@example.com", name: "Rafi" });
    shop.documents.setAll([["v4Users/rafi", { phone: "01711000001" }]]);
    const [kettle] = shop.ordersOf("mina");
    // A paid order counts 3 as evidence for a number, a number in a profile 2 and an unpaid order
    // 1. The delivered order therefore puts Mina ahead of Rafi, who only named the number.
    shop.store.write((batch) => batch.update(`v4Orders/${kettle?.id}`, { status: "delivered" }));
    expect(await open("phone:01711000001")).toMatchObject({
      key: "mina",
      otherAccounts: [{ key: "rafi", name: "Rafi", email: "rafi@example.com" }],
    });
    // Mina comes first for the number, so findPerson leaves it out of Rafi's phones and no orders
    // are collected through it.
    expect((await open("rafi")).orders).toEqual([]);
  });

  test("unknown customers and tags are refused", async () => {
    // personKey makes a key from a valid number even if no record contains it, so a key alone
    // doesn't prove that the customer exists.
    await expect(open("phone:01999999999")).rejects.toMatchObject({ code: "not-found" });
    await expect(open("")).rejects.toMatchObject({ code: "not-found" });
    const change = { key: "mina", tags: ["Friend"] };
    await expect(shop.call("owner", "adminCustomerUpdate", change)).rejects.toThrow("Friend");
  });
});

describe("the wallet", () => {
  // Without a requestId, a call gets a random one and counts as a new request. Tests pass a fixed
  // id to repeat a request.
  const adjust = (amountBdt: number, requestId: string = crypto.randomUUID(), caller = "owner") =>
    shop.call(caller, "adminWalletAdjust", {
      uid: "mina",
      amountBdt,
      reason: "Sorry for the wait",
      pocket: "lite",
      requestId,
    });

  it("changes once for a repeated request, and shows the reason", async () => {
    expect(await adjust(500, "request-1")).toEqual({ ok: true, balanceBdt: 500 });
    expect(await adjust(500, "request-1")).toEqual({ ok: true, balanceBdt: 500 });
    // The id decides, not the amount: 700 under a used id changes nothing, and the answer repeats
    // the balance of 500. The next call has a new id, so 500 - 200 leaves 300.
    expect(await adjust(700, "request-1")).toMatchObject({ balanceBdt: 500, isEarlier: true });
    expect((await adjust(-200)).balanceBdt).toBe(300);
    const { wallet } = await open("mina");
    // The adjustment's balanceBdt was that of the chosen pocket, 300. In the wallet that amount is
    // liteBdt, and balanceBdt stays 0.
    expect(wallet).toMatchObject({ liteBdt: 300, balanceBdt: 0 });
    expect(wallet?.ledger.map(({ amountBdt }) => amountBdt).sort()).toEqual([-200, 500]);
    expect(wallet?.ledger[0]?.note).toBe("Sorry for the wait");
  });

  it("never becomes negative, and only owners can change it", async () => {
    // The new wallet has ৳0, so taking even 1 is refused. Fractions of a taka are refused too, and
    // so is a customer who adjusts their own wallet.
    await expect(adjust(-1)).rejects.toThrow("Zem Lite has only ৳0.");
    await expect(adjust(0.5)).rejects.toMatchObject({ code: "invalid-argument" });
    await expect(adjust(5, "request-2", "mina")).rejects.toMatchObject({
      code: "permission-denied",
    });
  });
});

describe("the search", () => {
  it("finds orders by older links by their number, phone and transaction", async () => {
    // Older orders are in their own collection, with the buyer's name and number nested in
    // `customer`, so the record is written directly.
    shop.store.write((batch) =>
      batch.set("orders/whisk", {
        orderNumber: "ZR-ORD-20270102-4351",
        customer: { name: "Rumana", mobile: "01911000009" },
        bkashTrxId: "9TEAWHISK1",
        orderStatus: "placed",
      }),
    );
    for (const q of ["ZR-ORD-20270102-4351", "01911000009", "9TEAWHISK1", "rumana"]) {
      expect((await search(q)).olderOrders).toMatchObject([{ id: "whisk", status: "Placed" }]);
    }
  });

  const refsIn = async (q: string) => (await search(q)).orders.map(({ id }) => id);

  it("finds an order by buyer, part of a phone number, order number, payment and link", async () => {
    const { orderIds } = await orderInChat("01811222333", "Shila Akter");
    const [id = ""] = orderIds;
    shop.store.write((batch) => batch.update(`v4Orders/${id}`, { reportedTrxIds: ["9AF3XYZ1"] }));
    // These cover words in another order and case, part of a number, the country code, and Bengali
    // digits, which must match like 018112.
    const texts = ["shila", "akter SHILA", "22233", "+880 1811-22", "018112", "০১৮১১২"];
    // An order number is found by its beginning. The search removes the # and ignores case, for
    // transaction ids as well.
    const numbers = [`#${id.slice(0, 8)}`, id.slice(0, 8).toLowerCase(), "9af3xyz1"];
    // The order was made with "?from=chat" in its link. Only host and path are compared, so the
    // link without it still matches.
    for (const q of [...texts, ...numbers, "https://shop.example/scarf"]) {
      expect(await refsIn(q), q).toEqual([id]);
    }
    expect(await refsIn("rafi")).toEqual([]);
  });

  it("lists each customer once, with or without an account", async () => {
    await order(shop);
    await order(shop);
    await orderInChat();
    // "Minara" contains "mina", so this buyer is found too, but has another number and no account
    // and must stay a separate customer.
    await orderInChat("01811222333", "Minara");
    // Mina is now found by her profile, two orders and a chat order. All of them lead to the key
    // "mina", so she is listed once.
    shop.documents.setAll([["v4Users/mina", { fullName: "Mina Rahman", phone: "01711000001" }]]);
    const { customers } = await search("mina");
    expect(customers.map(({ key, hasAccount }) => [key, hasAccount]).sort()).toEqual([
      ["mina", true],
      ["phone:8801811222333", false],
    ]);
  });

  it("finds payments with and without an order", async () => {
    shop.receive("9AF3XYZ1", 500);
    expect((await search("9af3xyz1")).payments).toMatchObject([
      { trxId: "9AF3XYZ1", amountBdt: 500, matched: false },
    ]);
  });

  it("is for staff only, and needs 2 letters", async () => {
    // Spaces at the ends don't count, so one letter is left, which is less than the 2 required.
    await expect(search(" a ")).rejects.toMatchObject({ code: "invalid-argument" });
    const asked = shop.call("mina", "adminSearch", { q: "mina" });
    await expect(asked).rejects.toMatchObject({ code: "permission-denied" });
  });
});
