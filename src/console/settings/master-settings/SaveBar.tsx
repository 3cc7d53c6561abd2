/*
 * Draws the bar below the settings form: the list of errors, a one-line status, and the buttons to
 * undo, to put back the standard prices and to save. It keeps no state. What it shows and which
 * buttons work follow from the form's errors and change count and from `busy`, and the parent
 * carries out the actions.
 */
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { SettingErrors } from "./SettingErrors";
import type { SettingsForm } from "./use-settings-form";

type SaveBarProps = {
  form: SettingsForm;
  busy: boolean;
  onUndo: () => void;
  onStandard: () => void;
  onSave: () => void;
};

function Status({ errors, changeCount }: SettingsForm) {
  // Errors go first because the form counts no price changes while a price is invalid, so "No
  // changes." could appear right after typing.
  if (errors.length > 0) return "Fix the values listed above before saving.";
  if (changeCount === 0) return "No changes.";
  return (
    <>
      <b>{changeCount}</b> {changeCount === 1 ? "change" : "changes"} not saved yet.
    </>
  );
}

export function SaveBar({ form, busy, onUndo, onStandard, onSave }: SaveBarProps) {
  // An invalid form may have a change count of 0, so Undo is also enabled by errors alone. Save
  // needs a valid form and at least one change.
  const isValid = form.errors.length === 0;
  const isUnchanged = form.changeCount === 0;
  return (
    <div className="flex flex-wrap items-center gap-2 border-line border-t bg-white px-4 py-3 md:px-6 lg:rounded-b-2xl">
      <SettingErrors errors={form.errors} />
      <p role="status" className="min-w-0 flex-1 basis-60">
        <Status {...form} />
      </p>
      <Button disabled={busy || (isValid && isUnchanged)} onClick={onUndo}>
        Undo changes
      </Button>
      <Button
        title="Put back the standard October 2026 prices (you still need to save)"
        disabled={busy}
        onClick={onStandard}
      >
        Standard prices
      </Button>
      <BusyButton
        busy={busy}
        disabled={!isValid || isUnchanged}
        look={BUTTON_PRIMARY_CLASS}
        onClick={onSave}
      >
        Save
      </BusyButton>
    </div>
  );
}
