import {
  type ChatCustomer,
  type ChatSide,
  type ChatSubject,
  chatSummary,
  GENERAL_SUBJECT,
  newChat,
  otherSide,
  SENT_MESSAGE,
  unreadField,
} from "../../src/chat/support/support-chat";
import { asNumber, asRecord, asText } from "../../src/lib/records";
import type { Plain } from "../platform/values";
import {
  type AccessTable,
  all,
  changesOnly,
  isCreatedNow,
  isNow,
  isUnchanged,
  own,
  parentMatches,
  type RequestedWrite,
  staff,
  validFields,
  type WriteRule,
} from "./rules";

const customer = own("customer.uid");
const team = [staff("chats"), staff("messenger")];

/** Only the buyer may open a chat about an order. */
function subjectOf({ uid, after, read }: RequestedWrite): ChatSubject | null {
  if (after.type === "general") return GENERAL_SUBJECT;
  const orderId = asText(after.orderId);
  const order = read(`orders/${orderId}`);
  return order && order.userId === uid
    ? { type: "order", orderId, orderNumber: asText(order.orderNumber) }
    : null;
}

function startsEmpty(change: RequestedWrite): boolean {
  const { visitor, after } = change;
  const subject = subjectOf(change);
  const { name, phone, email, uid } = asRecord(after.customer);
  const person = { name, phone, email, uid } as ChatCustomer;
  return (
    subject !== null &&
    // The team treats these as the customer's own. A chat about an order may use the order's
    // instead.
    (subject.type === "order" || (phone === "" && (email === "" || email === visitor.email))) &&
    isNow(after.createdAt, change.now) &&
    [name, phone, email].every((text) => typeof text === "string" && text.length <= 200) &&
    isUnchanged(after, newChat(subject, person, after.createdAt))
  );
}

const countsOneMore = (field: string, before: Plain | null, after: Plain | null): boolean =>
  asNumber(after?.[field]) === asNumber(before?.[field]) + 1;

/** The team's list shows this preview as it is stored. */
const isSummary = ({ lastMessage, lastMessageAt }: Plain, now: number): boolean =>
  lastMessage === chatSummary(asText(lastMessage), lastMessageAt).lastMessage &&
  isNow(lastMessageAt, now);

/** Writing a message raises the other side's unread count; reading resets one's own. */
const writesOrReads = (side: ChatSide): WriteRule[] => {
  const raised = unreadField(otherSide(side));
  const cleared = unreadField(side);
  return [
    all(
      changesOnly("lastMessage", "lastMessageAt", raised),
      ({ before, after, now }) => countsOneMore(raised, before, after) && isSummary(after, now),
    ),
    all(changesOnly(cleared), ({ after }) => after[cleared] === 0),
  ];
};

/** Messages must name their real sender and raise the unread count. */
const sendsMessageAs = (side: ChatSide) =>
  all(validFields(SENT_MESSAGE), isCreatedNow, ({ path, after, read, readAfter }) => {
    const [collection, chatId] = path.split("/");
    const chat = `${collection}/${chatId}`;
    return (
      after.sender === side &&
      after.read === false &&
      asText(after.text).trim() !== "" &&
      countsOneMore(unreadField(otherSide(side)), read(chat), readAfter(chat))
    );
  });

const stampsEmail = all(
  changesOnly("lastAdminEmailAt"),
  ({ after }) => typeof after.lastAdminEmailAt === "number",
);

/** Guests' chats go through the worker, which checks their tokens. */
export const chatsAccess: AccessTable = {
  chats: {
    read: [customer, ...team],
    create: [all(customer, startsEmpty)],
    update: [
      ...[...writesOrReads("customer"), stampsEmail].map((rule) => all(customer, rule)),
      ...writesOrReads("admin").flatMap((rule) => team.map((member) => all(member, rule))),
    ],
  },
  "chats/*/messages": {
    read: [parentMatches(customer), ...team],
    create: [
      all(parentMatches(customer), sendsMessageAs("customer")),
      ...team.map((member) => all(member, sendsMessageAs("admin"))),
    ],
  },
};
