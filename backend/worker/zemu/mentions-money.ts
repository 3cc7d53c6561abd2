import { latinDigits } from "../../../src/lib/numbers";

const AMOUNT = /(?:৳|\b(?:taka|tk|bdt|rs)\b\.?) ?\d|\d ?(?:৳|taka|tk|bdt|টাকা)/i;

/** Whether a text contains an amount in Taka. */
export const mentionsMoney = (text: string): boolean => AMOUNT.test(latinDigits(text));
