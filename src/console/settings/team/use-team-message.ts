import { useState } from "react";
import type { Result } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";

/** Shows the reason for a refusal, or `done` if there is one. Returns true on success. */
export type ReportResult = (result: Result<unknown>, done?: string) => boolean;

/** The page's single message. It stays until it is closed or replaced. */
export function useTeamMessage() {
  const [message, setMessage] = useState<DeskMessage | null>(null);
  const report: ReportResult = (result, done) => {
    if (!result.ok) setMessage({ ok: false, text: inEnglish(result.reason) });
    else if (done) setMessage({ ok: true, text: done });
    return result.ok;
  };
  return { message, report, close: () => setMessage(null) };
}
