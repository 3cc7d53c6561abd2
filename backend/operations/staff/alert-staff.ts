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

/** Those who may do what waits in a section, or in one of several. */
export const membersWhoManage = ({ find }: Pick<Store, "find">, sections: Sections): string[] =>
  find({ collection: "adminUsers" })
    .filter(({ data }) => {
      const permissions = normalizePermissions(data.permissions);
      const rights = { isMaster: false, status: asText(data.status), permissions };
      return [sections].flat().some((section) => hasPermission(rights, section, "manage"));
    })
    .map(({ id }) => id);

/** The owners' accounts: no record on the team names them. */
export function ownersOf({ find }: Store): string[] {
  const accounts = OWNER_EMAILS.flatMap((email) =>
    find({ collection: "users", where: [{ field: "email", op: "==", value: email }] }),
  );
  return [...new Set([...accounts.map(({ id }) => id), OWNER_UID])].filter(Boolean);
}

/** Some tags hold what a customer has typed, and a name with a slash would be no document. */
const alertPath = (tag: string): string => `staffAlerts/${tag.replaceAll("/", "-")}`;

export const lastAlert = ({ get }: Pick<Store, "get">, tag: string): Plain | null =>
  get(alertPath(tag));

/** Nobody else can send such money, or open such a desk. */
export const OWNERS_ALONE = [] as const;

type Recipients = {
  /** Whose work it is; everybody who may do it unless such a member is named. */
  member?: string;
  /** Owners can do everything, and hear of everything unless told otherwise. */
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
 * Tells those who may do what waits in a section. A newer alert takes the place of its tag's last;
 * `more` is kept with it.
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

/** Tells somebody on the team of their own affairs. */
export const alertMember = (store: Store, uid: string, alert: Alert): void =>
  writeAlert(store, { uids: [uid], masters: false }, alert);
