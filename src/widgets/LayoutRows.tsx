import { useLang } from "../base/lang";

/** Lists the facts that a page would show, in previews of its layout. */
export function LayoutRows({ rows }: { rows: readonly string[] }) {
  const { t } = useLang();
  return (
    <dl className="divide-y divide-line text-sm">
      {rows.map((row) => (
        <div key={row} className="grid gap-x-4 py-2 sm:grid-cols-2">
          <dt className="font-semibold">{row}</dt>
          <dd className="text-muted">{t("Not available in this preview", "এই নমুনায় নেই")}</dd>
        </div>
      ))}
    </dl>
  );
}
