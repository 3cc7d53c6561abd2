/*
 * Holds the payment choices of a shop order with their texts in two languages, and names the
 * method of an existing order in English. `orderPaymentLabel` looks at the stored payment method
 * first, then at cash on delivery, and last at the buyer's choice in the table.
 */
import { isCodOrder, type PayoutOrder } from "../pricing/seller-money";
import type { PaymentMethod } from "../shop/operations";

/** How a shop order can be paid, in the order in which buyers see it. */
export const SHOP_PAYMENT_OPTIONS: {
  /**
   * Compared with the `payChoice` of an order, so a changed id would no longer match orders stored
   * with the old one.
   */
  id: PaymentMethod;
  label: string;
  labelBn: string;
  hint: string;
  hintBn: string;
}[] = [
  {
    id: "bkash",
    label: "bKash",
    labelBn: "বিকাশ",
    hint: "Send Money after you place the order, then enter the TrxID — it confirms automatically.",
    hintBn: "অর্ডার করার পর সেন্ড মানি করুন, তারপর TrxID দিন — নিজে থেকেই কনফার্ম হবে।",
  },
  {
    id: "nagad",
    label: "Nagad",
    labelBn: "নগদ",
    hint: "Send Money after you place the order, then enter the TrxID.",
    hintBn: "অর্ডার করার পর সেন্ড মানি করুন, তারপর TrxID দিন।",
  },
  {
    id: "bank",
    label: "Bank transfer",
    labelBn: "ব্যাংক ট্রান্সফার",
    hint: "Transfer to Zemora’s bank account, then enter the reference number.",
    hintBn: "Zemora-র ব্যাংক অ্যাকাউন্টে টাকা পাঠান, তারপর রেফারেন্স নম্বর দিন।",
  },
  {
    id: "cod",
    label: "Cash on Delivery",
    labelBn: "ক্যাশ অন ডেলিভারি",
    hint: "Pay the courier in cash. Zemora calls you to confirm the order first.",
    hintBn: "কুরিয়ারকে নগদ টাকা দিন। আগে Zemora ফোন করে অর্ডার কনফার্ম করবে।",
  },
];

/** How an order was or is to be paid, for customers and staff alike. */
export function orderPaymentLabel(order: PayoutOrder): string {
  // Tested before the buyer's choice, so a stored "wallet" reads "Zem Wallet" whatever `payChoice`
  // says.
  if (order.paymentMethod === "shurjopay") return "ShurjoPay (online)";
  if (order.paymentMethod === "wallet") return "Zem Wallet";
  if (isCodOrder(order)) return "Cash on Delivery";
  const option = SHOP_PAYMENT_OPTIONS.find(({ id }) => id === order.payChoice);
  // A `payChoice` of "nagad" gives "Nagad (pay now)"; one that matches no id gives the general
  // name.
  return option ? `${option.label} (pay now)` : "bKash / Nagad / bank";
}
