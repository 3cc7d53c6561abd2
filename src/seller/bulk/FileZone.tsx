import { FileSpreadsheet } from "lucide-react";
import { useFileDrop } from "../../lib/use-file-drop";
import type { BulkUploadState } from "./use-bulk-upload";

const ACCEPTED =
  ".xlsx,.csv,.tsv,.txt,application/vnd.openxmlformats-officedocument.spreadsheetml.sheet,text/csv";

type FileZoneProps = { state: BulkUploadState; onChoose: (file: File | undefined) => void };

function firstLine(state: BulkUploadState): string {
  if (state.kind === "reading") return "Reading file…";
  return "fileName" in state
    ? `Checked: ${state.fileName}`
    : "Drop your file here, or tap to choose";
}

/** Accepts a spreadsheet by selection or drag and drop. */
export function FileZone({ state, onChoose }: FileZoneProps) {
  const { isOver, target: dropTarget } = useFileDrop(([file]) => onChoose(file));
  return (
    <label
      htmlFor="bulk-file"
      {...dropTarget}
      className={`flex cursor-pointer flex-col items-center gap-1 rounded-card border border-dashed px-4 py-8 text-center has-disabled:cursor-default has-disabled:opacity-60 has-focus-visible:outline-2 has-focus-visible:outline-focus ${isOver ? "border-focus bg-info-tint" : "border-line-strong bg-alt"}`}
    >
      <FileSpreadsheet size={28} aria-hidden="true" className="mb-1 text-muted" />
      <span role="status" className="wrap-anywhere font-semibold">
        {firstLine(state)}
      </span>
      <span className="text-muted text-sm">Excel (.xlsx) or CSV · max 5 MB</span>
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
