import { asText } from "../../../src/lib/records";
import type { Store, StoredChange } from "../../store";
import { notify } from "./notifications";

/**
 * Older pages write to people where nobody looks any more: what they write comes to stand among the
 * notifications, under the same id, so that it comes once.
 */
export function passOnOlderNotice({ id, data }: StoredChange, store: Store): void {
  const userId = asText(data.userId);
  if (!userId || store.get(`v4Notifications/${id}`)) return;
  const [title, body, link] = [data.title, data.body, data.linkUrl].map(asText);
  store.write((batch) =>
    notify(
      batch,
      { userId, type: "system", title: title || undefined, body: body ?? "", link: link ?? "" },
      id,
    ),
  );
}
