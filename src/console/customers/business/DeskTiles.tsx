/*
 * Turns the figures of the desk into a line of five tiles, which keep their places while the
 * records load.
 */
import { formatTakaRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { AMBER, RED } from "../../../staff/kit/pill-colors";
import { STAT_LINE_CLASS, StatTile } from "../../../staff/kit/StatTile";
import type { DeskFigures } from "./desk-figures";

type DeskTilesProps = { figures: DeskFigures; loading: boolean };

export function DeskTiles({ figures, loading }: DeskTilesProps) {
  const { newEnquiries, activeAccounts, negotiatingAccounts, openOrders, dueBdt } = figures;
  // A color marks a tile that asks for action, and is left undefined at zero so that the tile
  // stays plain. The labels serve as React keys and must differ.
  const tiles = [
    {
      label: "New enquiries",
      value: newEnquiries,
      note: "Waiting for a reply",
      color: newEnquiries > 0 ? RED.color : undefined,
    },
    {
      label: "Accounts",
      value: activeAccounts,
      note: `active · ${negotiatingAccounts} negotiating`,
    },
    {
      label: "Open quotes & orders",
      value: openOrders,
      note: formatTakaRounded(figures.openBdt),
    },
    {
      label: "B2B sales · 30 days",
      value: formatTakaRounded(figures.salesBdt),
      note: `${counted(figures.sales, "order")} confirmed`,
    },
    {
      label: "Still to collect",
      value: formatTakaRounded(dueBdt),
      note: "Confirmed orders, not yet paid",
      color: dueBdt > 0 ? AMBER.color : undefined,
    },
  ];
  // While loading, the placeholders are spread after the tile and so replace its value, note and
  // color. The label remains. Five tiles leave a gap in two columns, so the last one spans both on
  // small screens.
  return (
    <div className={`${STAT_LINE_CLASS} *:last:max-md:col-span-2`}>
      {tiles.map((tile) => (
        <StatTile
          key={tile.label}
          {...tile}
          {...(loading && { value: "…", note: "…", color: undefined })}
        />
      ))}
    </div>
  );
}
