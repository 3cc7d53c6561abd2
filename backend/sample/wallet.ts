import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const opened = new Time("2026-03-14T04:30:00Z");

export const walletDocuments: Record<string, Plain> = {
  [`v4Wallets/${PEOPLE.customer.uid}`]: {
    uid: PEOPLE.customer.uid,
    balanceBdt: 1_850,
    liteBdt: 400,
    referralCode: "ZEM-NUSRAT",
    createdAt: opened,
    updatedAt: opened,
  },
};
