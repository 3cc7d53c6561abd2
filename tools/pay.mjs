import { askServer } from "./ask-server.mjs";

/** Lets money arrive on one of the service's accounts, as if a customer had sent it. */
const [channel, trxId, amount, sender = ""] = process.argv.slice(2);

if (!channel || !trxId || !amount) {
  console.error(`Say how, with which transaction ID and how much:

  npm run pay -- bkash 9AF3XYZ123 1450

The number it was sent from may follow.`);
  process.exit(1);
}

const payment = { channel, trxId, amountBdt: Number(amount), sender };
const { confirmed } = await askServer("/local/payments", JSON.stringify(payment));
const count = confirmed.length;
console.log(
  count > 0
    ? `Received. It confirmed ${count} ${count === 1 ? "order" : "orders"}.`
    : "Received. No order is confirmed yet: it waits for the customer's report, or for staff.",
);
