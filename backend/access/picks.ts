import { PRODUCT_REQUEST } from "../../src/picks/product-request";
import {
  type AccessTable,
  activeStaff,
  all,
  anyone,
  byIdOnly,
  type Change,
  fits,
  staff,
  startsNow,
  where,
} from "./rules";

const editors = staff("products", "manage");

const asksForSomething = ({ after }: Change): boolean =>
  typeof after.searchTerm === "string" && after.searchTerm !== "";

export const picksAccess: AccessTable = {
  dailyItems: {
    // Anyone may open an item by its link, whatever its state; drafts are listed for the team alone.
    read: [where("active", true), byIdOnly(anyone), activeStaff],
    create: [editors],
    update: [editors],
    delete: [editors],
  },
  productRequests: {
    read: [activeStaff],
    create: [all(fits(PRODUCT_REQUEST), startsNow, asksForSomething)],
  },
};
