import { asText } from "../../../src/lib/records";
import { untranslated } from "../../../src/lib/sentence";
import type { Store, StoredChange } from "../../store";
import { notify, type StoredNotice } from "./notifications";

/**
 * Older pages write notices to a collection that no page shows any more. This copies them to the
 * current notices under the same id, so that each appears only once.
 */
export function copyOlderNotice({ id, data }: StoredChange, store: Store): void {
  const userId = asText(data.userId);
  if (!userId || store.get(`v4Notifications/${id}`)) return;
  const title = asText(data.title);
  const notice: StoredNotice = {
    userId,
    type: "system",
    title: title ? untranslated(title) : undefined,
    body: untranslated(asText(data.body)),
    link: asText(data.linkUrl),
  };
  store.write((batch) => notify(batch, notice, id));
}
