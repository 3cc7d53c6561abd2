/*
 * Fetches a CSV of orders when the button is pressed, then either saves it under the given file
 * name or shows why the load failed.
 */
import { useState } from "react";
import { downloadCsv } from "../../lib/download";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import type { CallOptions } from "../../platform/operations";
import { ActionButton } from "../../staff/kit/ActionButton";
import { Problem } from "../../widgets/FormError";

/** How to call the operation for it. */
export const EXPORT: CallOptions = { fallback: "Could not export. Try again.", isRead: true };

type ExportOrdersButtonProps = {
  fileName: string;
  /**
   * Shown in the button's label; at 0 the button is disabled.
   */
  count: number;
  /** Asks the back end, because a page shows only the newest orders. */
  load: () => Promise<Result<string>>;
};

export function ExportOrdersButton({ fileName, count, load }: ExportOrdersButtonProps) {
  // An empty sentence means there is no problem to show.
  const [problem, setProblem] = useState<Sentence>("");
  return (
    <>
      <ActionButton
        disabled={count === 0}
        onClick={async () => {
          const csv = await load();
          // A success wipes the reason left by an earlier failure. Until the new answer arrives,
          // the old reason stays on screen.
          setProblem(csv.ok ? "" : csv.reason);
          if (csv.ok) downloadCsv(fileName, csv.data);
        }}
      >
        Export CSV ({count})
      </ActionButton>
      <Problem text={problem} />
    </>
  );
}
