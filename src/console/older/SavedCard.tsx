import type { ReactNode } from "react";
import { useBusy } from "../../lib/hooks";
import type { Edit } from "../../lib/record-edit";
import type { Result } from "../../lib/result";
import { AdminCard } from "../../staff/kit/AdminCard";
import { Button } from "../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../staff/kit/button-classes";
import { ChangedByColleague } from "../../staff/kit/ChangedByColleague";
import { type Report, toMessage } from "../../staff/kit/DeskNotice";
import { BusyButton } from "../../widgets/BusyButton";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { StoredForm } from "./use-stored-form";

type SavedCardProps<T extends object> = {
  title?: string;
  text?: ReactNode;
  /** The card shows its fields only after the document has loaded. */
  form: StoredForm<T>;
  saveText: string;
  busyText?: string;
  /** False for members who may only view. */
  canSave?: boolean;
  save: (edit: Edit<T>) => Promise<Result>;
  /** Message after saving. */
  savedText: string;
  report: Report;
  /** Fills in the default values, without saving them. */
  restore?: { text: string; run: () => void };
  /** Keeps the buttons visible, for cards that are longer than the window. */
  isLong?: boolean;
  children: ReactNode;
};

/** A group of older settings with its own save button. */
export function SavedCard<T extends object>({
  title,
  text,
  form,
  saveText,
  busyText,
  canSave = true,
  save,
  savedText,
  report,
  restore,
  isLong = false,
  children,
}: SavedCardProps<T>) {
  const { busy, run } = useBusy();
  return (
    <AdminCard title={title} className="p-4">
      {text && <p className="mt-1 max-w-prose text-console-muted">{text}</p>}
      <div className={title && "mt-4"}>
        <WhenLoaded of={form}>
          {/* Locked during a save: the answer replaces the form, which would discard typed text. */}
          <fieldset disabled={busy} className="grid min-w-0 grid-cols-1 gap-4">
            {children}
          </fieldset>
          <div
            className={`-mx-4 mt-4 -mb-4 flex flex-wrap justify-end gap-2 rounded-b-2xl border-line border-t bg-white px-4 py-3 ${isLong ? "sticky bottom-0 z-10" : ""}`}
          >
            <ChangedByColleague form={form} />
            {restore && (
              <Button disabled={busy} onClick={restore.run}>
                {restore.text}
              </Button>
            )}
            <BusyButton
              busy={busy}
              busyText={busyText}
              disabled={!canSave}
              look={BUTTON_PRIMARY_CLASS}
              onClick={() => run(async () => report(toMessage(await form.save(save), savedText)))}
            >
              {saveText}
            </BusyButton>
          </div>
        </WhenLoaded>
      </div>
    </AdminCard>
  );
}
