import { useLang } from "../../base/lang";
import { formatDateTime } from "../../lib/time-text";
import type { LotAddendum } from "../auction-listing";

/** What the seller has added since the lot was listed. */
export function LotAddendaList({ addenda }: { addenda: readonly LotAddendum[] }) {
  const { t } = useLang();
  if (addenda.length === 0) return null;
  return (
    <div className="grid gap-2">
      <h3 className="text-base">{t("Added by the seller", "বিক্রেতা পরে যা জানিয়েছেন")}</h3>
      {addenda.map(({ text, atMs }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: notes are only ever added at the end.
        <div key={at} className="rounded-card bg-warning-tint px-4 py-3 text-sm">
          <p className="text-muted text-xs">{formatDateTime(atMs)}</p>
          <p className="wrap-anywhere whitespace-pre-line">{text}</p>
        </div>
      ))}
    </div>
  );
}
