import { asRecord, asText, type UnknownRecord } from "../lib/records";
import { toMillis, toMillisOrNull } from "../lib/time";
import { normalizePermissions } from "./rules";

/** The reason for the invited person; null while the invitation can be accepted. */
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
 * Somebody with two invitations may use only one. The older link would restore rights that an
 * owner has removed since.
 */
export function isOlderThanMember(invite: unknown, member: unknown): boolean {
  const { status, createdAt } = asRecord(member);
  return status === "active" && toMillis(asRecord(invite).createdAt) < toMillis(createdAt);
}

/** Ignores letter case. */
export const isSameAddress = (a: unknown, b: unknown): boolean =>
  String(a).toLowerCase() === String(b).toLowerCase();

/** `config/adminIdCounter` holds the last number in use. */
export const nextStaffNumber = (counter: unknown): number =>
  (Number(asRecord(counter).subAdminSeq) || 0) + 1;

/** "SA-001", "SA-1000" */
export const shortStaffId = (number: number): string => `SA-${String(number).padStart(3, "0")}`;

/**
 * The staff record for an account that accepts this invitation, without `createdAt`. The back end
 * refuses any other.
 */
export const memberFromInvite = (
  token: string,
  invite: UnknownRecord,
  account: { uid: string; email: string },
  staffNumber: number,
) => ({
  uid: account.uid,
  email: account.email.toLowerCase(),
  // The inviter chooses the name: records are signed with it.
  name: asText(invite.name) || account.email.toLowerCase(),
  roleId: String(invite.roleId),
  status: "active",
  isMaster: false,
  permissions: normalizePermissions(invite.permissions),
  shortId: shortStaffId(staffNumber),
  invitedBy: String(invite.createdBy),
  acceptedFromInviteId: token,
});
