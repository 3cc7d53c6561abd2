import { useState } from "react";
import type { Result } from "../../../lib/result";
import { inEnglish } from "../../../lib/sentence";
import type { DeskMessage } from "../../../staff/kit/DeskNotice";

/** Shows how something went: why it was refused, or `done` where there is something to say. */
export type ReportResult = (result: Result<unknown>, done?: string) => boolean;

/** The one message that the page shows; it stays until it is closed or another comes. */
export function useTeamMessage() {
  const [message, setMessage] = useState<DeskMessage | null>(null);
  const report: ReportResult = (result, done) => {
    if (!result.ok) setMessage({ ok: false, text: inEnglish(result.reason) });
    else if (done) setMessage({ ok: true, text: done });
    return result.ok;
  };
  return { message, report, close: () => setMessage(null) };
}
