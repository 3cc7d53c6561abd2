/*
 * Takes a shop link and an optional target price, and sends them as one "add" action. The form
 * checks only what it can tell from the text; whether a site can be read is decided by the answer
 * to that action. Success empties both fields, while a refusal leaves them as typed.
 */
import { type FormEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedYen } from "../../../lib/typed-numbers";
import { sendPriceWatchAction } from "../../../proxy/change-buying";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { OutcomeText } from "../../../staff/kit/OutcomeText";
import { AmountField } from "../../../widgets/AmountField";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextField } from "../../../widgets/TextField";

/** Adds a link to the watched items. */
export function WatchForm() {
  const { busy, run } = useBusy();
  const [url, setUrl] = useState("");
  const [target, setTarget] = useState("");
  // Shown here, because the new row can be anywhere in the sorted list.
  const [outcome, setOutcome] = useState<{ ok: boolean; text: Sentence } | null>(null);
  // The target may be left empty, but text that isn't a yen amount blocks the form instead of
  // being ignored.
  const isTargetClear = !target.trim() || parseTypedYen(target) !== null;
  const isReady = /^https?:\/\//i.test(url.trim()) && isTargetClear;

  function add(event: FormEvent) {
    event.preventDefault();
    // The same condition disables the button; here it also stops a submit that comes another way.
    if (!isReady) return;
    run(async () => {
      // Takes away the last result, so an old "watched now" can't be mistaken for the answer to
      // this link.
      setOutcome(null);
      // An empty target or 0 is sent as null, which means no target.
      const action = { action: "add", url, targetJpy: parseTypedYen(target) || null } as const;
      const added = await sendPriceWatchAction(action);
      // Leaves before the fields are cleared, so the link can be corrected and sent again.
      if (!added.ok) return setOutcome({ ok: false, text: added.reason });
      setOutcome({ ok: true, text: "The item is watched now." });
      setUrl("");
      setTarget("");
    });
  }

  return (
    <AdminCard>
      <form onSubmit={add} className="grid grid-cols-1 gap-3">
        <div className="grid grid-cols-1 items-start gap-3 md:grid-cols-[minmax(0,1fr)_14rem_auto]">
          <TextField
            label="Amazon Japan, Mercari or Rakuten link"
            type="url"
            inputMode="url"
            autoComplete="off"
            placeholder="https://jp.mercari.com/item/m38412075561"
            value={url}
            onChange={setUrl}
          />
          <AmountField
            label="Alert under (¥, optional)"
            placeholder="e.g. 12000"
            value={target}
            onChange={setTarget}
            currency="yen"
          />
          <BusyButton
            type="submit"
            busy={busy}
            disabled={!isReady}
            look={`${BUTTON_PRIMARY_CLASS} md:mt-[26px]`}
          >
            Watch
          </BusyButton>
        </div>
        {outcome && <OutcomeText outcome={outcome} />}
      </form>
    </AdminCard>
  );
}
