/*
 * Edits one target price as text and hands it over as a number, or as null for no target. Sending
 * it is left to the row.
 */
import { type FormEvent, useState } from "react";
import { parseTypedYen } from "../../../lib/typed-numbers";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { AmountField } from "../../../widgets/AmountField";
import { BusyButton } from "../../../widgets/BusyButton";

type TargetEditorProps = {
  /** 0 for none. */
  targetJpy: number;
  busy: boolean;
  onSave: (targetJpy: number | null) => void;
};

/** Changes the price that triggers an alert. An empty field removes it. */
export function TargetEditor({ targetJpy, busy, onSave }: TargetEditorProps) {
  // Read only when the editor mounts. The row mounts it anew at each opening, so text that wasn't
  // saved is dropped.
  const [typed, setTyped] = useState(targetJpy > 0 ? String(targetJpy) : "");
  const target = parseTypedYen(typed);
  // An empty field is valid; text that can't be read as yen isn't.
  const isClear = !typed.trim() || target !== null;

  function save(event: FormEvent) {
    event.preventDefault();
    // A typed 0 also becomes null, so both mean no target.
    if (isClear) onSave(target || null);
  }

  return (
    <form onSubmit={save} className="flex flex-wrap items-end gap-2">
      <AmountField
        label="Alert under (yen)"
        placeholder="¥ target"
        autoFocus
        value={typed}
        onChange={setTyped}
        currency="yen"
        className="min-w-0 grow basis-40 sm:max-w-56"
      />
      <BusyButton type="submit" busy={busy} disabled={!isClear} look={BUTTON_PRIMARY_CLASS}>
        Save
      </BusyButton>
    </form>
  );
}
