/* Sends money to one of Zemora's accounts, as a customer would. */
import { askServer } from "./ask-server.mjs";

const [channel, trxId, amount, sender = ""] = process.argv.slice(2);

if (!channel || !trxId || !amount) {
  console.error(`Usage: npm run pay -- CHANNEL TRANSACTION_ID AMOUNT [SENDER]

  npm run pay -- bkash 9AF3XYZ123 1450`);
  process.exit(1);
}

/**
 * Arguments arrive as text, so "1450" becomes the number 1450. A sender that was left out is sent
 * as an empty string.
 */
const payment = { channel, trxId, amountBdt: Number(amount), sender };
const { confirmed } = await askServer("/local/payments", JSON.stringify(payment));
/**
 * One payment can confirm several orders or none, which decides the wording.
 */
const count = confirmed.length;
console.log(
  count > 0
    ? `Received. ${count} ${count === 1 ? "order is" : "orders are"} confirmed.`
    : "Received. No order is confirmed yet: the customer has to report the payment, or staff assign it.",
);
