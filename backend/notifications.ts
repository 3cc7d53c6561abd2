import { Time } from "./platform/values";
import type { Batch } from "./store";

export type Notice = {
  userId: string;
  /** The kind of event, such as "product_question". */
  type: string;
  title: string;
  body: string;
  /** A path of the site. */
  link: string;
};

/** Tells a user what has happened, as part of the write that makes it happen. */
export function notify(batch: Batch, notice: Notice): void {
  const id = batch.add("v4Notifications", {});
  batch.set(`v4Notifications/${id}`, {
    id,
    ...notice,
    read: false,
    createdAt: new Time(Date.now()),
  });
}
