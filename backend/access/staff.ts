import { asText } from "../../src/lib/records";
import { cutText } from "../../src/lib/words";
import { storedFilePath } from "../../src/platform/stored-files";
import {
  attendancePhotoFolder,
  attendanceRecordId,
  checkInFields,
  isTodaySomewhere,
} from "../../src/staff/attendance";
import {
  inviteRefusal,
  isOlderThanMember,
  isSameAddress,
  memberFromInvite,
  nextStaffNumber,
} from "../../src/staff/invite-rules";
import { LEAVE_REQUEST, leaveProblem, newLeaveFields } from "../../src/staff/leave";
import type { StaffActor } from "../../src/staff/staff-actor";
import { STAFF_PROFILE } from "../../src/staff/staff-profile";
import {
  type AccessTable,
  activeStaff,
  all,
  anyone,
  byIdOnly,
  changesOnly,
  isNow,
  isUnchanged,
  master,
  moves,
  own,
  ownId,
  ownIdIn,
  type RequestedWrite,
  signedIn,
  staff,
  validFields,
  where,
} from "./rules";

const COUNTER = "config/adminIdCounter";

const memberAfter = ({ uid, readAfter }: RequestedWrite) => readAfter(`adminUsers/${uid}`);

/**
 * Accepts an open invitation to the visitor's verified address. Only an owner can readmit a
 * disabled member. A single write must use up the invitation, take the next staff number and
 * grant exactly the invited rights.
 */
function acceptsInvite(change: RequestedWrite): boolean {
  const { visitor, uid, read, readAfter } = change;
  const { createdAt, ...member } = memberAfter(change) ?? {};
  const token = String(member.acceptedFromInviteId);
  const invite = read(`adminInvites/${token}`);
  const used = readAfter(`adminInvites/${token}`);
  const former = read(`adminUsers/${uid}`);
  if (!uid || !visitor.emailVerified || former?.status === "disabled") return false;
  if (!invite || inviteRefusal(invite, Date.now()) !== null) return false;
  if (isOlderThanMember(invite, former)) return false;

  const account = { uid, email: visitor.email };
  const number = nextStaffNumber(read(COUNTER));
  return (
    isSameAddress(invite.email, visitor.email) &&
    isUnchanged(member, memberFromInvite(token, invite, account, number)) &&
    isNow(createdAt, change.now) &&
    readAfter(COUNTER)?.subAdminSeq === number &&
    used?.status === "accepted" &&
    used.acceptedBy === uid
  );
}

const usesUpInvite = (change: RequestedWrite): boolean =>
  change.id === memberAfter(change)?.acceptedFromInviteId &&
  changesOnly("status", "acceptedAt", "acceptedBy")(change) &&
  acceptsInvite(change);

const takesNextNumber = (change: RequestedWrite): boolean =>
  changesOnly("subAdminSeq")(change) &&
  change.after.subAdminSeq === nextStaffNumber(change.before) &&
  (change.visitor.isMaster || acceptsInvite(change));

/** The log shows the short id and lists the newest entries first, so both must be right. */
const signsAsOneself = all(
  own("adminUid"),
  (change) => (change.after.adminShortId ?? null) === (memberAfter(change)?.shortId ?? null),
  ({ after, now }) => isNow(after.timestamp, now),
);

const logsOneself = all(
  own("adminId"),
  ({ visitor, after }) => asText(after.adminEmail) === visitor.email,
  ({ after, now }) => isNow(after.timestamp, now),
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

/** The member's details as team records store them. */
const actorOf = ({ visitor, uid, after, read }: RequestedWrite): StaffActor => ({
  uid: uid ?? "",
  name: cutText(asText(after.adminName), 200),
  shortId: (!visitor.isMaster && asText(read(`adminUsers/${uid}`)?.shortId)) || null,
});

const isPhotoOf = (uid: string | null, address: unknown): boolean =>
  storedFilePath(address)?.startsWith(attendancePhotoFolder(uid ?? "")) ?? false;

/** Members can't backdate their attendance or change earlier entries of the day. */
const checksIn = all(activeStaff, (change) => {
  const { id, after } = change;
  const { checkInAt, ...record } = after;
  const [actor, date, photo] = [actorOf(change), asText(after.date), after.checkInPhotoURL];
  return (
    id === attendanceRecordId(actor.uid, date) &&
    isTodaySomewhere(date, Date.now()) &&
    isNow(checkInAt, change.now) &&
    isPhotoOf(actor.uid, photo) &&
    isUnchanged(record, checkInFields(actor, date, asText(photo)))
  );
});

const checksOut = all(
  activeStaff,
  own("adminUid"),
  changesOnly("checkOutAt", "checkOutPhotoURL", "status"),
  moves("status", ["incomplete"], ["present"]),
  ({ uid, after, now }) =>
    isTodaySomewhere(asText(after.date), Date.now()) &&
    isNow(after.checkOutAt, now) &&
    isPhotoOf(uid, after.checkOutPhotoURL),
);

const asksForLeave = all(activeStaff, (change) => {
  const { requestedAt, ...request } = change.after;
  const draft = LEAVE_REQUEST(request);
  return (
    isNow(requestedAt, change.now) &&
    leaveProblem(draft) === null &&
    isUnchanged(request, newLeaveFields(actorOf(change), draft))
  );
});

const decidesLeave = all(
  master,
  changesOnly("status", "reviewedBy", "reviewedAt"),
  moves("status", ["pending"], ["approved", "rejected"]),
  ({ after, now }) => isNow(after.reviewedAt, now),
);

export const staffAccess: AccessTable = {
  adminUsers: {
    read: [ownId, master],
    create: [master, all(ownId, acceptsInvite)],
    update: [
      master,
      all(ownId, acceptsInvite),
      all(ownId, activeStaff, validFields(STAFF_PROFILE)),
    ],
    delete: [master],
  },

  adminRoles: { read: [master], create: [master], update: [master], delete: [master] },

  // The document's name is the token in the link. Only people with the link can read it, and
  // nobody else can list invitations.
  adminInvites: {
    read: [byIdOnly(anyone), master],
    create: [master],
    update: [master, usesUpInvite],
  },

  [COUNTER]: { read: [signedIn], create: [takesNextNumber], update: [takesNextNumber] },

  /** Actions on the older configuration pages. */
  adminLogs: {
    read: [master],
    create: [
      all(master, logsOneself),
      all(staff("pricing", "manage"), where("type", "pricing_update"), logsOneself),
    ],
  },

  /** Announcements by the owners, and the notices that they cause. */
  broadcasts: { read: [master], create: [master], update: [master] },
  notifications: { create: [master], update: [master] },

  /** Some alerts are for owners only, and all contain customers' details. */
  staffAlerts: {
    read: [
      master,
      all(activeStaff, ownIdIn("uids")),
      all(activeStaff, where("all", true)),
      all(activeStaff, where("uids", []), where("masters", false)),
    ],
  },
  staffAlertReads: { read: [ownId], create: [marksSeen], update: [marksSeen] },
  /** Keys of outside services. Browsers can't read them. */
  secrets: {},

  /** Who is using the console now. Only the back end reads it. */
  staffPresence: { create: [isHere], update: [isHere] },

  attendanceRecords: {
    read: [own("adminUid"), master],
    create: [checksIn],
    update: [checksOut],
  },
  leaveRequests: {
    read: [own("adminUid"), master],
    create: [asksForLeave],
    update: [decidesLeave],
    delete: [all(activeStaff, own("adminUid"), where("status", "pending"))],
  },

  // Entries can't be changed or deleted. Accepting an invitation creates the first one.
  adminActivityLog: {
    read: [master],
    create: [
      all(signsAsOneself, activeStaff),
      all(signsAsOneself, where("action", "team.admin_created"), acceptsInvite),
    ],
  },
};
