/*
 * Handles the life of a staff invitation, stored under its token: created as "pending", then
 * "revoked" or "accepted". Inviting copies the role's permissions into the invitation, and
 * accepting builds the member record from that copy. Each change runs in a transaction inside
 * changeTeam, so its checks and writes rest on the same state of the data; refusals are thrown as
 * Refused.
 */
import { doc, getDoc, serverTimestamp, Timestamp } from "firebase/firestore";
import { consolePaths, withQuery } from "../base/paths";
import { asRecord } from "../lib/records";
import { Refused, type Result } from "../lib/result";
import { DAY_MS } from "../lib/time";
import { auth, db } from "../platform/handles";
import { documentRefOrNull } from "../platform/live";
import { runTransaction } from "../platform/transaction";
import { activityEntry, activityLog, logAdminActivity } from "./activity";
import { changeTeam } from "./change-team";
import {
  inviteRefusal,
  isOlderThanMember,
  isSameAddress,
  memberFromInvite,
  nextStaffNumber,
} from "./invite-rules";
import {
  type AdminInvite,
  invites,
  members,
  roles,
  staffCounter,
  toGivenRole,
  toInvite,
  toMember,
} from "./records";
import { normalizePermissions } from "./rules";

const INVITE_VALID_DAYS = 7;

/** 24 random bytes as hexadecimal digits. */
export const newInviteToken = (): string =>
  Array.from(crypto.getRandomValues(new Uint8Array(24)), (byte) =>
    byte.toString(16).padStart(2, "0"),
  ).join("");

export const inviteUrl = (token: string): string =>
  location.origin + withQuery(consolePaths.acceptInvite, { token });

/**
 * Invites somebody by e-mail. Records show the member's `name`, or else the address. The link works even if the letter can't be sent.
 * Calling again with the same `token`, after a lost answer, updates the same invitation.
 */
export const inviteAdmin = (
  email: string,
  roleId: string,
  roleName: string,
  token: string = newInviteToken(),
  name = "",
): Promise<Result<{ emailSent: boolean }>> =>
  changeTeam(
    "inviteAdmin",
    async () => {
      const to = email.trim().toLowerCase();
      const inviter = auth.currentUser?.email;
      await runTransaction(db, async (transaction) => {
        // Reading the role inside the transaction makes the copied permissions match the role at
        // the moment the invitation is saved.
        const role = toGivenRole(await transaction.get(doc(roles, roleId)));
        transaction.set(doc(invites, token), {
          email: to,
          name: name.trim(),
          roleId,
          roleName,
          permissions: normalizePermissions(role.permissions),
          token,
          status: "pending",
          expiresAt: Timestamp.fromMillis(Date.now() + INVITE_VALID_DAYS * DAY_MS),
          createdBy: inviter || "unknown",
          createdAt: serverTimestamp(),
        });
      });

      const letter = {
        to,
        roleName,
        inviteUrl: inviteUrl(token),
        invitedBy: inviter || "Zemora Admin",
      };
      // The invitation is saved by now, even if the letter module fails to load.
      const emailSent = await import("../documents/letters")
        .then(({ sendAdminInviteEmail }) => sendAdminInviteEmail(letter))
        .catch(() => false);
      // Logged whether or not the letter went out, and not awaited, so the result doesn't wait for
      // the log.
      logAdminActivity({
        action: "team.admin_invited",
        entityType: "adminInvite",
        entityId: to,
        summary: `Invited ${to} as ${roleName}`,
      });
      return { emailSent };
    },
    "Failed to create invite.",
  );

/** Fails if the invitation has already been accepted. */
export const revokeAdminInvite = (token: string): Promise<Result> =>
  changeTeam("revokeAdminInvite", () =>
    runTransaction(db, async (transaction) => {
      // Read in the transaction: if somebody accepts at the same moment, this runs again and sees
      // "accepted".
      const { email, status } = toInvite(await transaction.get(doc(invites, token)));
      if (status === "accepted") {
        throw new Refused(`${email} has accepted this invite already. Disable the member instead.`);
      }
      transaction.update(doc(invites, token), { status: "revoked" });
    }),
  );

export async function getAdminInvite(token: string): Promise<AdminInvite | null> {
  // A token that yields no reference skips the read and gives null, the same as an invitation that
  // doesn't exist.
  const reference = documentRefOrNull("adminInvites", token);
  const invite = reference && (await getDoc(reference));
  return invite?.exists() ? toInvite(invite) : null;
}

/**
 * Makes the signed-in account a member and marks the invitation as used, in one transaction. The
 * back end checks both again.
 */
export const acceptAdminInvite = ({ id: token }: { id: string }): Promise<Result> =>
  changeTeam("acceptAdminInvite", async () => {
    const user = auth.currentUser;
    const email = user?.email;
    if (!user || !email) throw new Refused("Not signed in.");
    // Stands outside the callback so that it outlives a repeat. If the first run was saved but its
    // answer lost, the repeat finds acceptedBy set to this user and ends quietly, where
    // inviteRefusal would report the invitation as already used.
    let isSent = false;
    await runTransaction(db, async (transaction) => {
      const stored = (await transaction.get(doc(invites, token))).data();
      // The platform repeats a transaction when its answer was lost.
      if (isSent && stored?.acceptedBy === user.uid) return;
      const refusal = inviteRefusal(stored, Date.now());
      if (refusal) throw new Refused(refusal);
      const invite = asRecord(stored);
      if (!isSameAddress(invite.email, email)) {
        throw new Refused(`This invite is for ${invite.email}, but you're signed in as ${email}.`);
      }

      // Firestore wants all reads of a transaction before its first write, so the member and the
      // counter are both read before anything is set.
      const former = await transaction.get(doc(members, user.uid));
      if (toMember(former).status === "disabled") {
        throw new Refused("Your access is switched off. Ask a master admin to switch it on again.");
      }
      // For an active member who joined on day 10, an invitation from day 5 is refused, while one
      // from day 12 goes on and replaces the record.
      if (isOlderThanMember(invite, former.data())) {
        throw new Refused("You are on the team already. Open the staff console.");
      }

      // With 7 stored, this member gets 8 and the short id "SA-008". Two people accepting at once
      // can't share a number, because the counter is read and written in one transaction.
      const number = nextStaffNumber((await transaction.get(staffCounter)).data());
      const member = memberFromInvite(token, invite, { uid: user.uid, email }, number);
      transaction.set(staffCounter, { subAdminSeq: number }, { merge: true });
      // Without merge, this replaces the whole former record, including its createdAt, which
      // isOlderThanMember compares with later invitations.
      transaction.set(doc(members, user.uid), { ...member, createdAt: serverTimestamp() });
      transaction.update(doc(invites, token), {
        status: "accepted",
        acceptedAt: serverTimestamp(),
        acceptedBy: user.uid,
      });
      // Written with the transaction, so the entry exists exactly when the membership does.
      transaction.set(
        doc(activityLog),
        activityEntry(user, member.shortId, {
          action: "team.admin_created",
          entityType: "adminUser",
          entityId: user.uid,
          summary: `${member.email} (${member.shortId}) accepted invite — ${invite.roleName}`,
        }),
      );
      // Set before the commit, so it says only that a run reached its end. After a conflict the
      // repeat also finds it true, but acceptedBy isn't this user yet and the work is done again.
      isSent = true;
    });
  });
