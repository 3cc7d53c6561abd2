/*
 * Decides which color each status of an enquiry, account or order has, and draws the pills for
 * accounts and orders. The enquiry colors are exported as a table, because the enquiry card uses
 * them for more than a pill.
 */
import { ownValue } from "../../../lib/records";
import { B2B_ACCOUNT_STATUSES, type B2BAccountStatus } from "../../../quotation/business/account";
import type { B2BEnquiryStatus } from "../../../quotation/business/enquiry";
import { type B2BOrderStatus, b2bOrderStatusLabel } from "../../../quotation/business/order";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, BLUE, GREEN, GREY, RED } from "../../../staff/kit/pill-colors";

const ORANGE = { bg: "#FFEDD5", color: "#9A3412" };
const STONE = { bg: "#E7E5E4", color: "#44403C" };
const SKY = { bg: "#E0F2FE", color: "#075985" };

type Colors = typeof AMBER;

/**
 * The Record type makes the compiler ask for a color as soon as a status is added. The same holds
 * for the two tables below.
 */
export const ENQUIRY_COLORS: Record<B2BEnquiryStatus, Colors> = {
  new: RED,
  contacted: AMBER,
  agreed: GREEN,
  not_now: GREY,
};

const ACCOUNT_COLORS: Record<B2BAccountStatus, Colors> = {
  negotiating: AMBER,
  active: GREEN,
  paused: GREY,
};

const ORDER_COLORS: Record<B2BOrderStatus, Colors> = {
  quote: BLUE,
  confirmed: AMBER,
  buying: ORANGE,
  in_japan: STONE,
  shipped: SKY,
  delivered: GREEN,
  cancelled: GREY,
};

export const AccountPill = ({ status }: { status: B2BAccountStatus }) => (
  <Pill label={B2B_ACCOUNT_STATUSES[status]} {...ACCOUNT_COLORS[status]} />
);

/**
 * Takes any string, so an unknown status is possible. ownValue then finds no color and the pill
 * turns grey.
 */
export const OrderPill = ({ status }: { status: string }) => (
  <Pill label={b2bOrderStatusLabel(status)} {...(ownValue(ORDER_COLORS, status) ?? GREY)} />
);
