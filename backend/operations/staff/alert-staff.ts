import { sumOf } from "../../../src/lib/numbers";
import { asText } from "../../../src/lib/records";
import { OWNER_EMAILS, OWNER_UID } from "../../../src/platform/settings";
import {
  hasPermission,
  normalizePermissions,
  type PermissionSection,
} from "../../../src/staff/rules";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import { platformsOf } from "./presence";

export type Alert = { title: string; body: string; link: string; tag: string };

export type Sections = PermissionSection | readonly PermissionSection[];

/** Staff who may manage one of these sections. */
export const membersWhoManage = ({ find }: Pick<Store, "find">, sections: Sections): string[] =>
  find({ collection: "adminUsers" })
    .filter(({ data }) => {
      const permissions = normalizePermissions(data.permissions);
      const rights = { isMaster: false, status: asText(data.status), permissions };
      return [sections].flat().some((section) => hasPermission(rights, section, "manage"));
    })
    .map(({ id }) => id);

/** The owners' accounts, which have no member record. */
export function ownersOf({ find }: Store): string[] {
  const accounts = OWNER_EMAILS.flatMap((email) =>
    find({ collection: "users", where: [{ field: "email", op: "==", value: email }] }),
  );
  return [...new Set([...accounts.map(({ id }) => id), OWNER_UID])].filter(Boolean);
}

/** Tags may contain text from customers, and a slash would break the path. */
const alertPath = (tag: string): string => `staffAlerts/${tag.replaceAll("/", "-")}`;

export const lastAlert = ({ get }: Pick<Store, "get">, tag: string): Plain | null =>
  get(alertPath(tag));

/** Marks an alert as done, so that it isn't new for anybody who comes later. */
export function endAlert(store: Store, tag: string): void {
  const alert = lastAlert(store, tag);
  if (alert && !alert.done) store.write((batch) => batch.update(alertPath(tag), { done: true }));
}

/** Limits an alert to the owners. */
export const OWNERS_ONLY = [] as const;

type Recipients = {
  /** The responsible member. Without one, all staff with the right get the alert. */
  member?: string;
  /** Whether owners get the alert too; true by default. */
  masters?: boolean;
};

type Alerted = { uids: string[]; masters: boolean };

function writeAlert(store: Store, { uids, masters }: Alerted, alert: Alert, more: Plain = {}) {
  const reached = new Set(masters ? [...uids, ...ownersOf(store)] : uids);
  store.write((batch) =>
    batch.set(alertPath(alert.tag), {
      ...more,
      ...alert,
      uids,
      all: false,
      masters,
      devices: sumOf([...reached], (uid) => platformsOf(store, uid).length),
      createdAt: new Time(Date.now()),
    }),
  );
}

/**
 * Alerts staff who may manage one of these sections. A newer alert replaces the last one with the
 * same tag. `more` is stored with it.
 */
export function alertStaff(
  store: Store,
  sections: Sections,
  alert: Alert,
  { member = "", masters: isForOwners = true }: Recipients = {},
  more: Plain = {},
): void {
  const able = membersWhoManage(store, sections);
  const uids = able.includes(member) ? [member] : able;
  writeAlert(store, { uids, masters: isForOwners || uids.length === 0 }, alert, more);
}

/** Sends an alert to a single member of staff. */
export const alertMember = (store: Store, uid: string, alert: Alert): void =>
  writeAlert(store, { uids: [uid], masters: false }, alert);
