import { type FormEvent, useState } from "react";
import { parseTypedYen, UNCLEAR_YEN } from "../../../lib/typed-numbers";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { FormSum } from "../../../staff/kit/FormSum";
import { BusyButton } from "../../../widgets/BusyButton";

type TargetEditorProps = {
  /** 0 for none. */
  targetJpy: number;
  busy: boolean;
  onSave: (targetJpy: number | null) => void;
};

/** Changes the price that triggers an alert. An empty field removes it. */
export function TargetEditor({ targetJpy, busy, onSave }: TargetEditorProps) {
  const [typed, setTyped] = useState(targetJpy > 0 ? String(targetJpy) : "");
  const target = parseTypedYen(typed);
  const isClear = !typed.trim() || target !== null;

  function save(event: FormEvent) {
    event.preventDefault();
    if (isClear) onSave(target || null);
  }

  return (
    <form onSubmit={save} className="flex flex-wrap items-end gap-2">
      <div className="min-w-0 grow basis-40 sm:max-w-56">
        <FormSum
          label="Alert under (yen)"
          placeholder="¥ target"
          autoFocus
          value={typed}
          onChange={setTyped}
          problem={!isClear && UNCLEAR_YEN}
        />
      </div>
      <BusyButton type="submit" busy={busy} disabled={!isClear} look={BUTTON_PRIMARY_CLASS}>
        Save
      </BusyButton>
    </form>
  );
}
