/*
 * Renders a dropdown that assigns a desk to one member or leaves the choice to them. The selected
 * value is row.desk, not a local copy, so a new choice lasts only once the parent passes an
 * updated row.
 */
import { useBusy } from "../../../../lib/hooks";
import type { DeskKey } from "../../../../staff/desk-keys";
import type { TeamOverviewRow } from "../../../../staff/operations";
import { Select } from "../../../../widgets/Select";
import { STAFF_DESKS } from "../../../desks";

/**
 * Receives the key of the "They choose" option as well as real desk keys, so an implementation
 * must handle both.
 */
export type ChooseDesk = (uid: string, desk: DeskKey | "") => Promise<void>;

type DeskSelectProps = { row: TeamOverviewRow; onChoose: ChooseDesk };

/** Assigns the desk that opens for a member, on all devices. */
export function DeskSelect({ row, onChoose }: DeskSelectProps) {
  // Going through run disables this member's dropdown while onChoose is pending; other rows have
  // their own busy state.
  const { busy, run } = useBusy();
  return (
    <Select
      aria-label={`Desk for ${row.name || row.email}`}
      value={row.desk}
      disabled={busy}
      onChange={(chosen) => run(() => onChoose(row.uid, chosen))}
      options={[["", "They choose"], ...STAFF_DESKS.map(({ key, label }) => [key, label] as const)]}
    />
  );
}
