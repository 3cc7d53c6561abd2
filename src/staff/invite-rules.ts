import { asRecord, type UnknownRecord } from "../lib/records";
import { toMillis, toMillisOrNull } from "../lib/time";
import { normalizePermissions } from "./rules";

/** Why an invitation can't be accepted (any more), as the invited person reads it; null while it can. */
export function inviteRefusal(
  invite: { status?: unknown; expiresAt?: unknown } | null | undefined,
  now: number,
): string | null {
  if (!invite) return "This invite link is invalid or has been revoked.";
  if (invite.status !== "pending") return `This invite has already been ${invite.status}.`;
  const expiresAt = toMillisOrNull(invite.expiresAt);
  return expiresAt !== null && expiresAt < now
    ? "This invite link has expired — ask a master admin to send a new one."
    : null;
}

/**
 * Whoever was sent two links joins by one of them. The other would give back what an owner has taken
 * from them since.
 */
export function isOlderThanMember(invite: unknown, member: unknown): boolean {
  const { status, createdAt } = asRecord(member);
  return status === "active" && toMillis(asRecord(invite).createdAt) < toMillis(createdAt);
}

/** Letter case makes no difference in an address. */
export const isSameAddress = (a: unknown, b: unknown): boolean =>
  String(a).toLowerCase() === String(b).toLowerCase();

/** The number after the last one that `config/adminIdCounter` says was handed out. */
export const nextStaffNumber = (counter: unknown): number =>
  (Number(asRecord(counter).subAdminSeq) || 0) + 1;

/** "SA-001", "SA-1000" */
export const shortStaffId = (number: number): string => `SA-${String(number).padStart(3, "0")}`;

/**
 * The staff record that an invitation gives to the account that accepts it, without its
 * `createdAt`. The back end lets nobody write any other.
 */
export const memberFromInvite = (
  token: string,
  invite: UnknownRecord,
  account: { uid: string; email: string; name: string },
  staffNumber: number,
) => ({
  uid: account.uid,
  email: account.email.toLowerCase(),
  name: account.name,
  roleId: String(invite.roleId),
  status: "active",
  isMaster: false,
  permissions: normalizePermissions(invite.permissions),
  shortId: shortStaffId(staffNumber),
  invitedBy: String(invite.createdBy),
  acceptedFromInviteId: token,
});
