import { HERO_BANNER } from "../../src/banners/hero-banner";
import { asText } from "../../src/lib/records";
import {
  type AccessTable,
  activeStaff,
  all,
  changesOnly,
  isNow,
  type RequestedWrite,
  staff,
  where,
} from "./rules";

const MAX_QUERY_LENGTH = 500;

const logsOwnSearch = ({ uid, after, now }: RequestedWrite): boolean =>
  typeof after.query === "string" &&
  after.query.length > 0 &&
  after.query.length <= MAX_QUERY_LENGTH &&
  typeof after.sessionId === "string" &&
  after.sessionId.length <= 40 &&
  (after.userId === null || after.userId === uid) &&
  isNow(after.timestamp, now);

/** Every visitor can read the name, so it can't be an email address. */
const namesNoEmail = ({ after, changed }: RequestedWrite): boolean =>
  !changed.includes("updatedBy") || !asText(after.updatedBy).includes("@");

const banner = all(
  staff("hero", "manage"),
  changesOnly(...Object.keys(HERO_BANNER.fields), "createdAt"),
  namesNoEmail,
);

/** Content of the public pages, and search terms. */
export const siteAccess: AccessTable = {
  heroBanners: {
    read: [where("active", true), staff("hero")],
    create: [banner],
    update: [banner],
    delete: [staff("hero", "manage")],
  },
  searchLogs: {
    read: [activeStaff],
    create: [all(changesOnly("query", "sessionId", "userId", "timestamp"), logsOwnSearch)],
  },
  /** Only the server writes these: a browser could choose a token that it knows. */
  subscribers: { read: [staff("marketing")] },
};
