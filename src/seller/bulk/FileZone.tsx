import { FileSpreadsheet } from "lucide-react";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { useFileDrop } from "../../lib/use-file-drop";
import type { BulkUploadState } from "./use-bulk-upload";

const ACCEPTED =
  ".xlsx,.csv,.tsv,.txt,application/vnd.openxmlformats-officedocument.spreadsheetml.sheet,text/csv";

type FileZoneProps = { state: BulkUploadState; onChoose: (file: File | undefined) => void };

function firstLine(state: BulkUploadState): Bilingual {
  if (state.kind === "reading") return { en: "Reading file…", bn: "ফাইল পড়া হচ্ছে…" };
  return "fileName" in state
    ? { en: `Checked: ${state.fileName}`, bn: `চেক হয়েছে: ${state.fileName}` }
    : { en: "Drop your file here, or tap to choose", bn: "ফাইল টেনে এখানে ছাড়ুন, বা চাপ দিয়ে বেছে নিন" };
}

/** Accepts a spreadsheet by selection or drag and drop. */
export function FileZone({ state, onChoose }: FileZoneProps) {
  const { t, say } = useLang();
  const { isOver, target: dropTarget } = useFileDrop(([file]) => onChoose(file));
  return (
    <label
      htmlFor="bulk-file"
      {...dropTarget}
      className={`flex cursor-pointer flex-col items-center gap-1 rounded-card border border-dashed px-4 py-8 text-center has-disabled:cursor-default has-disabled:opacity-60 has-focus-visible:outline-2 has-focus-visible:outline-focus ${isOver ? "border-focus bg-info-tint" : "border-line-strong bg-alt"}`}
    >
      <FileSpreadsheet size={28} aria-hidden="true" className="mb-1 text-muted" />
      <span role="status" className="wrap-anywhere font-semibold">
        {say(firstLine(state))}
      </span>
      <span className="text-muted text-sm">
        {t("Excel (.xlsx) or CSV · max 5 MB", "Excel (.xlsx) বা CSV · সর্বোচ্চ 5 MB")}
      </span>
      <input
        id="bulk-file"
        type="file"
        accept={ACCEPTED}
        disabled={state.kind === "creating"}
        className="sr-only"
        onChange={({ target }) => {
          onChoose(target.files?.[0]);
          // Allows selecting the same file again.
          target.value = "";
        }}
      />
    </label>
  );
}
