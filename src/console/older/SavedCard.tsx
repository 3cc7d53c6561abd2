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
  /** What it edits: without an answer there is nothing to edit, and nothing to save. */
  form: StoredForm<T>;
  saveText: string;
  busyText?: string;
  /** Whoever may only look can't save. */
  canSave?: boolean;
  save: (edit: Edit<T>) => Promise<Result>;
  /** What people read once it is done. */
  savedText: string;
  report: Report;
  /** Puts the standard values back, which then still have to be saved. */
  restore?: { text: string; run: () => void };
  /** Its buttons stay in view, for it is longer than a window. */
  isLong?: boolean;
  children: ReactNode;
};

/** A part of the older settings that is saved by its own button. */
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
          {/* What is typed during a save would be lost when its answer comes. */}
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
