import { asRecord, asText, type UnknownRecord } from "../lib/records";
import { dhakaDayKey, HOUR_MS, MINUTE_MS } from "../lib/time";
import { OWNER_EMAILS, OWNER_UID } from "../platform/settings";

export type StaffAccess = "none" | "team" | "master";

/** "manage" includes "view". */
export type PermissionLevel = "none" | "view" | "manage";

/** Sections of the staff console, in display order. */
export const PERMISSION_SECTION_LABELS = {
  dashboard: "Dashboard",
  orders: "Orders",
  products: "Products (Daily Items)",
  quotations: "Quotations",
  pricing: "Pricing & Tiers",
  hero: "Hero Slides / Videos",
  chats: "Messages",
  reviews: "Reviews & Q&A",
  marketing: "Marketing",
  requests: "Product Requests",
  support: "Support Tickets",
  messenger: "Messenger Inbox",
  social: "Social Media",
  marketplace: "V4 Marketplace (Zem Shop / Auction / Proxy)",
} as const;

export type PermissionSection = keyof typeof PERMISSION_SECTION_LABELS;

export const PERMISSION_SECTIONS = Object.keys(PERMISSION_SECTION_LABELS) as PermissionSection[];

export type PermissionMap = Record<PermissionSection, PermissionLevel>;

const everySection = (level: PermissionLevel): PermissionMap =>
  Object.fromEntries(PERMISSION_SECTIONS.map((section) => [section, level])) as PermissionMap;

export const NO_PERMISSIONS: PermissionMap = everySection("none");
export const ALL_MANAGE_PERMISSIONS: PermissionMap = everySection("manage");

/** Permissions for known sections only; missing sections stay missing. */
export const readPermissions = (value: unknown): Partial<PermissionMap> =>
  Object.fromEntries(
    Object.entries(asRecord(value)).filter(
      ([section, level]) =>
        Object.hasOwn(PERMISSION_SECTION_LABELS, section) &&
        (level === "none" || level === "view" || level === "manage"),
    ),
  );

/** Like `readPermissions`, with "none" for missing sections. */
export const normalizePermissions = (value: unknown): PermissionMap => ({
  ...NO_PERMISSIONS,
  ...readPermissions(value),
});

type Person = { uid: string; email: string | null; emailVerified: boolean };

/** Compares letter case, too: the access rules do the same. */
export const isOwnerEmail = (email: string | null | undefined): boolean =>
  Boolean(email) && OWNER_EMAILS.includes(email as string);

/** Anybody can register with an owner's address, so it counts only once it is verified. */
export const isOwner = (person: Person): boolean =>
  (person.emailVerified && isOwnerEmail(person.email)) ||
  (OWNER_UID !== "" && person.uid === OWNER_UID);

/** Returns the role in the staff console. An unverified address has none. */
export function staffRoleFor(
  person: Person | null,
  ownerEmails: readonly string[],
  ownerUid: string,
  record: { status?: unknown } | null,
): StaffAccess {
  if (!person?.emailVerified) return "none";
  if (person.email && ownerEmails.includes(person.email)) return "master";
  if (ownerUid && person.uid === ownerUid) return "master";
  return record?.status === "active" ? "team" : "none";
}

const RECENT_SIGN_IN_MS = 12 * HOUR_MS;
const CLOCK_ALLOWANCE_MS = 5 * MINUTE_MS;

export const isRecentSignIn = (
  signedInAt: number,
  now: number,
  window = RECENT_SIGN_IN_MS,
): boolean =>
  Number.isFinite(signedInAt) &&
  signedInAt > 0 &&
  signedInAt <= now + CLOCK_ALLOWANCE_MS &&
  now - signedInAt <= window;

export type StaffRights = {
  isMaster: boolean;
  /** "active" or "disabled", as stored; null without a record. */
  status: string | null;
  permissions: PermissionMap;
  /** Short staff id, such as "SA-007". */
  shortId: string | null;
  /** The desk that an owner has assigned to this member. */
  desk: string | null;
  /** Tasks finished since midnight in Bangladesh. */
  doneToday: number;
};

export const NO_RIGHTS: StaffRights = {
  isMaster: false,
  status: null,
  permissions: NO_PERMISSIONS,
  shortId: null,
  desk: null,
  doneToday: 0,
};

/** Owners have full rights without a staff record. */
export const OWNER_RIGHTS: StaffRights = {
  ...NO_RIGHTS,
  isMaster: true,
  status: "active",
  permissions: ALL_MANAGE_PERMISSIONS,
};

/** The current rights from a record in `adminUsers`. */
export function rightsOfRecord(record: UnknownRecord, now: number): StaffRights {
  const countedToday = record.doneDay === dhakaDayKey(now);
  return {
    isMaster: false,
    status: asText(record.status) || null,
    permissions:
      record.status === "active" ? normalizePermissions(record.permissions) : NO_PERMISSIONS,
    shortId: asText(record.shortId) || null,
    desk: asText(record.desk) || null,
    doneToday: (countedToday && Number(record.doneToday)) || 0,
  };
}

export function hasPermission(
  { isMaster, status, permissions }: Pick<StaffRights, "isMaster" | "status" | "permissions">,
  section: PermissionSection,
  level: "view" | "manage",
): boolean {
  if (isMaster) return true;
  if (status !== "active") return false;
  const held = permissions[section];
  return held === "manage" || (level === "view" && held === "view");
}
