import {
  inviteRefusal,
  isSameAddress,
  memberFromInvite,
  nextStaffNumber,
} from "../../src/staff/invite-rules";
import {
  type AccessTable,
  activeStaff,
  all,
  anyone,
  byIdOnly,
  type Change,
  changesOnly,
  isNow,
  isSame,
  master,
  own,
  ownId,
  signedIn,
  where,
} from "./rules";

const COUNTER = "config/adminIdCounter";

const memberAfter = ({ uid, readAfter }: Change) => readAfter(`adminUsers/${uid}`);

/**
 * The visitor accepts an open invitation to their own address. One write has to do all of it: use
 * the invitation up, take the next staff number, and give exactly what the invitation says.
 */
function acceptsInvite(change: Change): boolean {
  const { visitor, uid, read, readAfter } = change;
  const { createdAt, ...member } = memberAfter(change) ?? {};
  const token = String(member.acceptedFromInviteId);
  const invite = read(`adminInvites/${token}`);
  const used = readAfter(`adminInvites/${token}`);
  if (!uid || !invite || inviteRefusal(invite, Date.now()) !== null) return false;

  const account = { uid, email: visitor.email, name: String(member.name) };
  const number = nextStaffNumber(read(COUNTER));
  return (
    isSameAddress(invite.email, visitor.email) &&
    isSame(member, memberFromInvite(token, invite, account, number)) &&
    readAfter(COUNTER)?.subAdminSeq === number &&
    used?.status === "accepted" &&
    used.acceptedBy === uid
  );
}

const usesUpInvite = (change: Change): boolean =>
  change.id === memberAfter(change)?.acceptedFromInviteId &&
  changesOnly("status", "acceptedAt", "acceptedBy")(change) &&
  acceptsInvite(change);

const takesNextNumber = (change: Change): boolean =>
  changesOnly("subAdminSeq")(change) &&
  change.after.subAdminSeq === nextStaffNumber(change.before) &&
  (change.visitor.isMaster || acceptsInvite(change));

/** The log shows the short id, and the newest entries first. */
const signsAsOneself = all(
  own("adminUid"),
  (change) => (change.after.adminShortId ?? null) === (memberAfter(change)?.shortId ?? null),
  ({ after }) => isNow(after.timestamp),
);

const marksSeen = all(
  ownId,
  activeStaff,
  changesOnly("seenAt"),
  ({ after }) => typeof after.seenAt === "number",
);

const isHere = all(
  ownId,
  activeStaff,
  changesOnly("at", "name"),
  ({ after }) => typeof after.at === "number" && String(after.name).length <= 60,
);

export const staffAccess: AccessTable = {
  adminUsers: {
    read: [ownId, master],
    create: [master, all(ownId, acceptsInvite)],
    update: [master, all(ownId, acceptsInvite)],
    delete: [master],
  },

  adminRoles: { read: [master], create: [master], update: [master], delete: [master] },

  // The link's token is the document's name: whoever holds it may read, and nobody else may list.
  adminInvites: {
    read: [byIdOnly(anyone), master],
    create: [master],
    update: [master, usesUpInvite],
  },

  [COUNTER]: { read: [signedIn], create: [takesNextNumber], update: [takesNextNumber] },

  /** What was done on the older configuration pages. */
  adminLogs: { read: [master] },

  staffAlerts: { read: [activeStaff] },
  staffAlertReads: { read: [ownId], create: [marksSeen], update: [marksSeen] },
  /** Keys of outside services: no browser reads them. */
  secrets: {},

  /** Who is in the console now; the back end alone reads it. */
  staffPresence: { create: [isHere], update: [isHere] },

  // Nobody changes or deletes what was done. The first entry comes with the invitation.
  adminActivityLog: {
    read: [master],
    create: [
      all(signsAsOneself, activeStaff),
      all(signsAsOneself, where("action", "team.admin_created"), acceptsInvite),
    ],
  },
};
