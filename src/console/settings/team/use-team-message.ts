import { useState } from "react";
import type { Result } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";

export type TeamMessage = { tone: "success" | "problem"; text: Sentence };

/** Shows how something went: why it was refused, or `done` where there is something to say. */
export type Report = (result: Result<unknown>, done?: string) => boolean;

/** The one message that the page shows; it stays until it is closed or another comes. */
export function useTeamMessage() {
  const [message, setMessage] = useState<TeamMessage | null>(null);
  const report: Report = (result, done) => {
    if (!result.ok) setMessage({ tone: "problem", text: result.reason });
    else if (done) setMessage({ tone: "success", text: done });
    return result.ok;
  };
  return { message, report, close: () => setMessage(null) };
}
