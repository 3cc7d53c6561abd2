/*
 * Decides who may read and change daily items and product requests. The rules in a list are
 * alternatives, while `all` needs every one of its conditions. Creating a product request names no
 * kind of caller, only the permitted fields, a present creation time and a search term.
 */
import { PRODUCT_REQUEST } from "../../src/picks/product-request";
import {
  type AccessTable,
  activeStaff,
  all,
  anyone,
  byIdOnly,
  changesOnly,
  ignoringFields,
  isCreatedNow,
  isNow,
  type RequestedWrite,
  staff,
  validFields,
  where,
} from "./rules";

const editors = staff("products", "manage");

/**
 * The field check alone doesn't demand a search term, so a request with just a link is refused
 * here.
 */
const asksForSomething = ({ after }: RequestedWrite): boolean =>
  typeof after.searchTerm === "string" && after.searchTerm !== "";

/**
 * `handledAt` is left out of the field check because its value depends on the status: the present
 * for `done`, and null for any other, so reopening a request must clear it.
 */
const handlesRequest = all(
  ignoringFields(["handledAt"], validFields(PRODUCT_REQUEST, "status")),
  ({ after, now }) =>
    after.status === "done" ? isNow(after.handledAt, now) : after.handledAt === null,
);

/** Staff who confirm orders may mark ordered items as sold. */
const marksSold = all(
  changesOnly("status", "soldAt", "soldBy"),
  ({ after }: RequestedWrite) => after.status === "sold" && after.soldBy === "order-time",
);

const requestManagers = staff("requests", "manage");

export const picksAccess: AccessTable = {
  dailyItems: {
    // Anyone with the link may open an item in any state; only the team can list drafts.
    read: [where("active", true), byIdOnly(anyone), activeStaff],
    create: [editors],
    update: [editors, all(staff("orders", "manage"), marksSold)],
    delete: [editors],
  },
  productRequests: {
    read: [staff("requests")],
    create: [
      all(
        validFields(PRODUCT_REQUEST, "searchTerm", "link", "email", "createdAt"),
        isCreatedNow,
        asksForSomething,
      ),
    ],
    update: [all(requestManagers, handlesRequest)],
    delete: [requestManagers],
  },
};
