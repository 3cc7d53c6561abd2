import { useBusy } from "../../../../lib/hooks";
import type { DeskKey } from "../../../../staff/desk-keys";
import { INPUT_CLASS } from "../../../../staff/kit/button-classes";
import type { TeamOverviewRow } from "../../../../staff/operations";
import { STAFF_DESKS } from "../../../desks";

export type ChooseDesk = (uid: string, desk: DeskKey | "") => Promise<void>;

type DeskSelectProps = { row: TeamOverviewRow; onChoose: ChooseDesk };

/** Assigns the desk that opens for a member, on all devices. */
export function DeskSelect({ row, onChoose }: DeskSelectProps) {
  const { busy, run } = useBusy();
  return (
    <select
      aria-label={`Desk for ${row.name || row.email}`}
      value={row.desk}
      disabled={busy}
      onChange={({ target }) => run(() => onChoose(row.uid, target.value as DeskKey | ""))}
      className={INPUT_CLASS}
    >
      <option value="">They choose</option>
      {STAFF_DESKS.map(({ key, label }) => (
        <option key={key} value={key}>
          {label}
        </option>
      ))}
    </select>
  );
}
