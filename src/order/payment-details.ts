import { asRecord, asText, isRecord } from "../lib/records";
import type { PaymentDetails } from "./operations";

/** A number that only fills the field until staff have set the real one. */
const isPlaceholder = (bkashNumber: string): boolean => bkashNumber.startsWith("017000000");

/** The number that customers may be told to pay to; empty when there is none yet. */
export const payableBkashNumber = (stored: string | undefined): string => {
  const number = stored?.trim() ?? "";
  return isPlaceholder(number) ? "" : number;
};

/** Reads `config/orderSettings`: where customers send their money. */
export function toPaymentDetails(data: Record<string, unknown> | undefined): PaymentDetails {
  const { bkashNumber, bankDetails } = asRecord(data);
  const bank = asRecord(bankDetails);
  return {
    bkashNumber: asText(bkashNumber),
    bank: isRecord(bankDetails)
      ? {
          bankName: asText(bank.bankName),
          accountName: asText(bank.accountName),
          accountNumber: asText(bank.accountNumber),
          branch: asText(bank.branch),
        }
      : null,
  };
}
