import type { ReactNode } from "react";

type StatTileProps = {
  label: string;
  value: ReactNode;
  note?: ReactNode;
  color?: string;
};

export function StatTile({ label, value, note, color }: StatTileProps) {
  return (
    <div className="rounded-2xl border border-line bg-white px-4 py-3">
      <p className="font-medium text-console-muted text-xs">{label}</p>
      <p
        className="mt-0.5 font-extrabold text-console-heading text-lg tabular-nums"
        style={{ color }}
      >
        {value}
      </p>
      {note && <p className="text-console-faint text-xs">{note}</p>}
    </div>
  );
}
