import { setImmediate } from "node:timers/promises";
import { manyConversations } from "../backend/sample/inbox/many-conversations";
import { manyOrders } from "../backend/sample/many-orders";
import { openInbox } from "../backend/testing/inbox";
import { order } from "../backend/testing/shop";
import { type Measure, median } from "./measure";

const FEW = 250;
const MANY = 10_000;
const TIMES = 21;

const STEPS = ["order", "payment", "message"] as const;
type Step = (typeof STEPS)[number];

/** How long each step of a customer takes beside this many orders of others, in milliseconds. */
async function stepTimes(orders: number): Promise<Record<Step, number>> {
  const shop = openInbox();
  shop.documents.setAll([...manyOrders(orders), ...manyConversations(100)]);
  shop.store.write((batch) => batch.update("v4SellerProducts/kettle", { stock: 1_000 }));
  shop.write("mina", "Do you have a film camera?", { uid: "mina" });
  await setImmediate();

  const times: Record<Step, number[]> = { order: [], payment: [], message: [] };
  const measure = async (step: Step, work: () => unknown) => {
    const start = performance.now();
    await work();
    // Some triggers run after the answer.
    await setImmediate();
    times[step].push(performance.now() - start);
  };
  for (let at = 0; at < TIMES; at++) {
    const trxId = `9AF3XYZ${100 + at}`;
    let orderIds: string[] = [];
    await measure("order", async () => {
      orderIds = await order(shop);
    });
    await measure("payment", async () => {
      const report = { orderIds, trxId, method: "bkash", sender: "01711000001" } as const;
      await shop.call("mina", "reportPayment", report);
      shop.receive(trxId, Number(shop.store.get(`v4Orders/${orderIds[0]}`)?.totalBdt));
    });
    await measure("message", () => shop.write("mina", `And how about number ${at}?`));
    // Every order is another customer's first.
    for (const id of orderIds) shop.store.write((batch) => batch.delete(`v4Orders/${id}`));
  }
  shop.close();
  return {
    order: median(times.order),
    payment: median(times.payment),
    message: median(times.message),
  };
}

/** Measures whether orders, payments and messages get slower with the number of orders. */
export async function benchOrders(): Promise<Measure[]> {
  // The first run is slow, because its code isn't compiled yet.
  await stepTimes(FEW);
  const few = await stepTimes(FEW);
  const many = await stepTimes(MANY);
  return STEPS.map((step) => ({
    name: `a customer's ${step} among 10,000 orders, beside one among ${FEW}`,
    value: many[step] / few[step],
    limit: 2,
    unit: "times as long",
  }));
}
