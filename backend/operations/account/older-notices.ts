import { asText } from "../../../src/lib/records";
import { sameInBoth } from "../../../src/lib/sentence";
import type { Store, StoredChange } from "../../store";
import { notify, type StoredNotice } from "./notifications";

/**
 * Older pages write to people where nobody looks any more: what they write comes to stand among the
 * notifications, under the same id, so that it comes once.
 */
export function passOnOlderNotice({ id, data }: StoredChange, store: Store): void {
  const userId = asText(data.userId);
  if (!userId || store.get(`v4Notifications/${id}`)) return;
  const title = asText(data.title);
  const notice: StoredNotice = {
    userId,
    type: "system",
    title: title ? sameInBoth(title) : undefined,
    body: sameInBoth(asText(data.body)),
    link: asText(data.linkUrl),
  };
  store.write((batch) => notify(batch, notice, id));
}
