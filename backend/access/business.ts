/*
 * Controls enquiries from business customers and the accounts and orders that follow from them.
 * Anyone can send an enquiry, while reading and everything later is left to `master`. An enquiry
 * can be linked to an account afterwards, but its other details stay as sent.
 */
import { B2B_ACCOUNT } from "../../src/quotation/business/account";
import { CONSULT_REQUEST } from "../../src/quotation/business/enquiry";
import { B2B_ORDER } from "../../src/quotation/business/order";
import {
  type AccessTable,
  all,
  ignoringFields,
  isCreatedNow,
  master,
  type RequestedWrite,
  validFields,
  where,
} from "./rules";

/**
 * An empty text counts as missing, because the rule tests whether the value is truthy.
 */
const REQUIRED = ["company", "name", "phone", "item"];

/** Anyone may send an enquiry, but not under another customer's account. */
const asksForTerms = all(
  validFields(CONSULT_REQUEST),
  where("status", "new"),
  isCreatedNow,
  ({ uid, after }: RequestedWrite) =>
    REQUIRED.every((field) => after[field]) && [uid, "guest"].includes(after.customerId as string),
);

/**
 * One rule serves both creating and updating, so an agreement can be rewritten with any valid
 * fields.
 */
const keepsAccount = all(master, validFields(B2B_ACCOUNT));
const keepsOrder = all(master, validFields(B2B_ORDER));

/** Business customers with their own prices: enquiries, agreements and orders. */
export const businessAccess: AccessTable = {
  consultRequests: {
    read: [master],
    create: [asksForTerms],
    update: [
      all(
        master,
        ignoringFields(["accountId", "updatedAt"], validFields(CONSULT_REQUEST, "status")),
      ),
    ],
  },
  b2bAccounts: { read: [master], create: [keepsAccount], update: [keepsAccount] },
  b2bOrders: { read: [master], create: [keepsOrder], update: [keepsOrder] },
};
