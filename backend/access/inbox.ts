/*
 * Sets who may read and write conversations, the assistant's knowledge, reminders and support
 * tickets from a browser. The rules above the table combine a check of the fields with one of
 * their values, and the table joins them to the staff or customer they apply to. One passing rule
 * in a list is enough, while an operation without a list is refused. Knowledge entries show this:
 * a manager can create an unpublished entry and later change its `draft`, but other changes need
 * the `master` rule.
 */
import { CUSTOMER_PROFILE } from "../../src/account/customer-profile";
import { KNOWLEDGE_ENTRY, UNANSWERED_QUESTION } from "../../src/chat/inbox/knowledge";
import { SUPPORT_TICKET, TICKET_MESSAGE } from "../../src/chat/support/support-ticket";
import { asList, asText } from "../../src/lib/records";
import { MESSENGER_REMINDER } from "../../src/older/messenger-reminder";
import { Time } from "../platform/values";
import {
  type AccessTable,
  all,
  changesOnly,
  ignoringFields,
  isCreatedNow,
  isNow,
  master,
  moves,
  ownId,
  staff,
  validFields,
  type WriteRule,
} from "./rules";

/**
 * Also stands alone as a read rule, so these staff can see collections that they can't write.
 */
const team = staff("messenger");
const manager = staff("messenger", "manage");

const support = staff("support");

/**
 * The fixed `from` keeps staff from writing in the customer's name, and `sentAt` must match the
 * time of the write. A text of spaces alone is refused.
 */
const answersTicket: WriteRule = all(
  validFields(TICKET_MESSAGE),
  ({ after, now }) =>
    after.from === "admin" && isNow(after.sentAt, now) && asText(after.text).trim() !== "",
);

/** Only owners decide what the assistant tells customers. Other staff can make proposals. */
const proposesEntry: WriteRule = all(
  manager,
  validFields(
    KNOWLEDGE_ENTRY,
    ...(["title", "body", "tags", "status", "version", "history"] as const),
    ...(["draft", "createdBy", "createdAt"] as const),
  ),
  isCreatedNow,
  ({ after }) =>
    after.status === "draft" && after.version === 0 && asList(after.history).length === 0,
);

/**
 * Works once for each question: after "taught" or "dismissed" the status is no longer "open", so a
 * second manager can't overwrite the first one's answer.
 */
const settlesQuestion: WriteRule = all(
  manager,
  validFields(UNANSWERED_QUESTION, "status", "answeredBy", "answeredAt", "knowledgeId"),
  moves("status", ["open"], ["taught", "dismissed"]),
);

/** Accepts any time, even one in the past. */
const setsReminder: WriteRule = all(
  ignoringFields(["reminderAt"], validFields(MESSENGER_REMINDER)),
  isCreatedNow,
  ({ uid, after }) =>
    after.createdByUid === uid && after.status === "pending" && after.reminderAt instanceof Time,
);

/**
 * Nothing but the status may change, so a reminder's time and text stay as created. A dismissed
 * reminder can't be reopened, since "dismissed" is not among the starting states.
 */
const dismissesReminder: WriteRule = all(
  changesOnly("status"),
  moves("status", ["pending", "notified"], ["dismissed"]),
);

/** Conversations with customers. Only the back end writes them. */
export const inboxAccess: AccessTable = {
  /** Staff who handle orders also send news about them to customers. */
  inboxThreads: { read: [team, staff("marketplace")] },
  "inboxThreads/*/messages": { read: [team] },
  "inboxThreads/*/events": { read: [team] },
  agentFollowups: { read: [team] },
  agentStats: { read: [team] },
  "agentStats/*/threads": { read: [team] },

  /** Delivery profiles use their customer's user id; the assistant's notes use other ids. */
  customerProfiles: {
    read: [ownId, team],
    create: [all(ownId, validFields(CUSTOMER_PROFILE))],
    update: [all(ownId, validFields(CUSTOMER_PROFILE))],
  },

  agentSettings: { read: [team], create: [master], update: [master] },
  agentSettingsVersions: { read: [team], create: [master] },
  agentKnowledge: {
    read: [team],
    create: [all(master, validFields(KNOWLEDGE_ENTRY)), proposesEntry],
    update: [
      all(master, validFields(KNOWLEDGE_ENTRY)),
      all(manager, validFields(KNOWLEDGE_ENTRY, "draft")),
    ],
  },
  agentUnanswered: { read: [team], update: [settlesQuestion] },

  messengerReminders: {
    read: [team],
    create: [all(team, setsReminder)],
    update: [all(team, dismissesReminder)],
  },

  supportTickets: {
    read: [support, team],
    update: [all(support, validFields(SUPPORT_TICKET, "status"))],
  },
  "supportTickets/*/messages": { read: [support], create: [all(support, answersTicket)] },
  /** Orders agreed in a chat that staff haven't approved yet. */
  chatOrderDrafts: { read: [staff("marketplace")] },
  paymentProofs: { read: [staff("marketplace"), team] },
};
