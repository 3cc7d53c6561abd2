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

const membersWhoManage = ({ find }: Store, section: PermissionSection): string[] =>
  find({ collection: "adminUsers" })
    .filter(({ data }) => {
      const status = asText(data.status);
      const permissions = normalizePermissions(data.permissions);
      return hasPermission({ isMaster: false, status, permissions }, section, "manage");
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

type Recipients = {
  /** Whose work it is; everybody who may do it unless such a member is named. */
  member?: string;
  /** Owners can do everything, and hear of everything unless told otherwise. */
  masters?: boolean;
};

/**
 * Tells those who may do what waits in a section. A newer alert takes the place of its tag's last;
 * `more` is kept with it.
 */
export function alertStaff(
  store: Store,
  section: PermissionSection,
  alert: Alert,
  { member = "", masters: isForOwners = true }: Recipients = {},
  more: Plain = {},
): void {
  const able = membersWhoManage(store, section);
  const uids = able.includes(member) ? [member] : able;
  const masters = isForOwners || uids.length === 0;
  const reached = new Set(masters ? [...uids, ...ownersOf(store)] : uids);
  store.write((batch) =>
    batch.set(alertPath(alert.tag), {
      ...more,
      ...alert,
      ...{ uids, all: false, masters },
      devices: sumOf([...reached], (uid) => platformsOf(store, uid).length),
      createdAt: new Time(Date.now()),
    }),
  );
}
