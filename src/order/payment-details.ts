import { asRecord, asText, isRecord } from "../lib/records";
import { PHONE_METHODS, type PhoneMethod } from "./payment-methods";

/** The stored number that each is sent to; several may share one. */
const NUMBER_OF = {
  bkash: "bkashNumber",
  nagad: "bkashNumber",
} as const satisfies Record<PhoneMethod, string>;

type NumberField = (typeof NUMBER_OF)[keyof typeof NUMBER_OF];

export type PhoneNumbers = Record<NumberField, string>;

/** Where customers send their money; a number may be empty. */
export type PaymentDetails = PhoneNumbers & {
  bank: { bankName: string; accountName: string; accountNumber: string; branch: string } | null;
};

/** Every number that customers send money to, with what is sent there. */
export const PHONE_ACCOUNTS = [...new Set<NumberField>(Object.values(NUMBER_OF))].map((field) => {
  const methods = PHONE_METHODS.filter(({ key }) => NUMBER_OF[key] === field);
  return { field, methods, names: methods.map(({ label }) => label.en) };
});

export const mapPhoneNumbers = (read: (field: NumberField) => string): PhoneNumbers =>
  Object.fromEntries(PHONE_ACCOUNTS.map(({ field }) => [field, read(field)])) as PhoneNumbers;

/** A number that only fills the field until staff have set the real one. */
const isPlaceholder = (number: string): boolean => number.startsWith("017000000");

/** The number that customers may be told to pay to; empty when there is none yet. */
export const payableNumber = (stored: string | undefined): string => {
  const number = stored?.trim() ?? "";
  return isPlaceholder(number) ? "" : number;
};

/** Reads `config/orderSettings`: where customers send their money. */
export function toPaymentDetails(data: Record<string, unknown> | undefined): PaymentDetails {
  const { bankDetails, ...stored } = asRecord(data);
  const bank = asRecord(bankDetails);
  return {
    ...mapPhoneNumbers((field) => asText(stored[field])),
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
