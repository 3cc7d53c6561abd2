import { type ReactNode, useState } from "react";
import { downloadCsv } from "../../lib/download";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import type { CallOptions } from "../../platform/operations";
import { Problem } from "../../widgets/FormError";
import { ActionButton } from "./ActionButton";

/** How to ask the back end for a spreadsheet. */
export const EXPORT: CallOptions = { fallback: "Could not export. Try again.", isRead: true };

type ExportButtonProps = {
  fileName: string;
  load: () => Promise<Result<string>>;
  disabled: boolean;
  children: ReactNode;
};

/** Downloads a spreadsheet that the back end makes, because a page has only the newest rows. */
export function ExportButton({ fileName, load, disabled, children }: ExportButtonProps) {
  const [problem, setProblem] = useState<Sentence>("");
  return (
    <>
      <ActionButton
        disabled={disabled}
        onClick={async () => {
          const csv = await load();
          setProblem(csv.ok ? "" : csv.reason);
          if (csv.ok) downloadCsv(fileName, csv.data);
        }}
      >
        {children}
      </ActionButton>
      <Problem text={problem} />
    </>
  );
}
