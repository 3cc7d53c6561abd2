import { asText } from "../../../src/lib/records";
import type { Trigger } from "../triggers";

/** What a guest and the team have said about an order belongs to the account that takes it over. */
const handOverChat: Trigger["run"] = ({ id, before, data }, store) => {
  const uid = asText(data.userId);
  if (!uid || before?.userId === uid) return;
  store.write((batch) => {
    for (const { path } of store.find({
      collection: "chats",
      where: [{ field: "orderId", op: "==", value: id }],
    }))
      batch.update(path, { "customer.uid": uid });
  });
};

export const olderTriggers: Trigger[] = [
  { changed: "orders", name: "the chat of a guest's order", run: handOverChat },
];
