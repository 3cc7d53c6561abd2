/*
 * Decides who may read and write quotations and the staged items that feed them. Each action has a
 * list of alternative rules, and one fitting rule is enough. Every write needs the manage level,
 * while reading needs only the default view level. Quotations have no delete rule, so deleting one
 * is refused.
 */
import { QUOTATION } from "../../src/older/quotation/quotation";
import { STAGED_QUOTE_ITEM } from "../../src/older/quotation/staged-item";
import {
  type AccessTable,
  all,
  ignoringFields,
  isCreatedNow,
  isNow,
  type RequestedWrite,
  staff,
  validFields,
} from "./rules";

const writers = staff("quotations", "manage");

const CONTENT = [
  ...(["quoteNumber", "customer", "items", "rate", "deliveryMethod", "deliveryFee"] as const),
  ...(["discount", "notes", "validity", "grandTotal", "status", "revisionNote"] as const),
] as const;

/**
 * The email comes first, and the uid counts only when the email is empty or missing.
 */
const namesVisitor = ({ visitor, after }: RequestedWrite): boolean =>
  after.createdBy === (visitor.email || visitor.uid);

/**
 * `sentAt` isn't among the named fields, so `validFields` would refuse it even as null. It is
 * taken out there and checked last: a quotation created as sent needs the present time, any other
 * an explicit null.
 */
const writes = all(
  ignoringFields(
    ["sentAt"],
    validFields(
      QUOTATION,
      ...CONTENT,
      "createdAt",
      "createdBy",
      "versionNumber",
      "previousVersionId",
    ),
  ),
  isCreatedNow,
  namesVisitor,
  ({ after, now }) => (after.status === "sent" ? isNow(after.sentAt, now) : after.sentAt === null),
);

/**
 * Leaves out `createdAt`, `createdBy` and the version fields, which therefore stay as they were at
 * creation.
 */
const revises = validFields(QUOTATION, ...CONTENT, "sentAt");

const replaces = validFields(QUOTATION, "supersededBy");

/**
 * Payments change apart from the content: a write of `paidBDT` and `dueBDT` passes, but one that
 * also changes `grandTotal` fits none of the three update rules.
 */
const countsPayments = validFields(
  QUOTATION,
  ...(["payments", "paidBDT", "dueBDT", "paymentStatus", "lastPaymentAtMs"] as const),
  ...(["paymentsUpdatedAt", "paymentsUpdatedBy"] as const),
);

/**
 * The status can only end as "used", and the item's content can't change along with it.
 */
const usesUp = all(
  validFields(STAGED_QUOTE_ITEM, "status", "usedAt"),
  ({ after }) => after.status === "used",
);

/** Quotations of the older builder, and items that the team's browser extension sends to it. */
export const quotationsAccess: AccessTable = {
  quotations: {
    read: [staff("quotations")],
    create: [all(writers, writes)],
    update: [revises, replaces, countsPayments].map((rule) => all(writers, rule)),
  },
  quoteStaging: {
    read: [staff("quotations")],
    create: [all(writers, validFields(STAGED_QUOTE_ITEM), isCreatedNow)],
    update: [all(writers, usesUp)],
    delete: [writers],
  },
};
