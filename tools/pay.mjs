import { existsSync } from "node:fs";
import { join } from "node:path";
import { root } from "./prepare.mjs";

/** Lets money arrive on one of the service's accounts, as if a customer had sent it. */
const [channel, trxId, amount, sender = ""] = process.argv.slice(2);

if (!channel || !trxId || !amount) {
  console.error(`Say how, with which transaction ID and how much:

  npm run pay -- bkash 9AF3XYZ123 1450

The number it was sent from may follow.`);
  process.exit(1);
}

// The site's own settings may name another port.
const settings = join(root, ".env");
if (existsSync(settings)) process.loadEnvFile(settings);
const port = process.env.PORT?.trim() || "5173";

const response = await fetch(`http://127.0.0.1:${port}/local/payments`, {
  method: "POST",
  headers: { "Content-Type": "application/json" },
  body: JSON.stringify({ channel, trxId, amountBdt: Number(amount), sender }),
}).catch(() => null);

if (!response) {
  console.error(`Nothing answers at port ${port}. Start the site first: npm start`);
  process.exit(1);
}
const answer = await response.json();
if (!response.ok) {
  console.error(answer.error.message);
  process.exit(1);
}
const count = answer.confirmed.length;
console.log(
  count > 0
    ? `Received. It confirmed ${count} ${count === 1 ? "order" : "orders"}.`
    : "Received. No order is confirmed yet: it waits for the customer's report, or for staff.",
);
