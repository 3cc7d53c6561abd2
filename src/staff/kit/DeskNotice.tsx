import { X } from "lucide-react";
import { useEffect, useState } from "react";
import type { Result } from "../../lib/result";
import { inEnglish } from "../../lib/sentence";
import { SECOND_MS } from "../../lib/time";
import { Notice } from "../../widgets/Notice";

/** The result of the last action at a desk. */
export type DeskMessage = {
  ok: boolean;
  text: string;
  undo?: () => void;
  /** Leads on to the next step of the same record. */
  next?: { label: string; take: () => void };
};

/** Turns a `Result` into a message: `done`, or the reason for the refusal. */
export const toMessage = (answer: Result<unknown>, done: string): DeskMessage =>
  answer.ok ? { ok: true, text: done } : { ok: false, text: inEnglish(answer.reason) };

export type Report = (message: DeskMessage | null) => void;

/** Success messages disappear after a while; errors stay until they are closed. */
export function useDeskMessage(): [DeskMessage | null, Report] {
  const [message, report] = useState<DeskMessage | null>(null);
  useEffect(() => {
    if (!message?.ok) return;
    const timer = setTimeout(() => report(null), 8 * SECOND_MS);
    return () => clearTimeout(timer);
  }, [message]);
  return [message, report];
}

/** The text, with buttons for the next step and for the way back, if there are any. */
export const MessageText = ({ message: { text, undo, next } }: { message: DeskMessage }) => (
  <>
    <p className="wrap-anywhere min-w-0 grow">{text}</p>
    {next && <MessageButton onClick={next.take}>{next.label}</MessageButton>}
    {undo && <MessageButton onClick={undo}>Undo</MessageButton>}
  </>
);

const MessageButton = (button: { onClick: () => void; children: string }) => (
  <button type="button" {...button} className="-my-3 h-11 shrink-0 px-2 font-semibold underline" />
);

type DeskNoticeProps = { message: DeskMessage | null; onClose: () => void };

/** Stays visible while the list scrolls. */
export const DeskNotice = ({ message, onClose }: DeskNoticeProps) =>
  message && (
    <Notice
      tone={message.ok ? "success" : "problem"}
      role={message.ok ? "status" : "alert"}
      className="sticky top-bar z-30"
    >
      <div className="flex items-start gap-3">
        <div className="flex min-w-0 grow flex-wrap gap-x-3 max-sm:justify-end">
          <MessageText message={message} />
        </div>
        <button
          type="button"
          aria-label="Dismiss"
          onClick={onClose}
          className="-m-3 flex size-11 shrink-0 items-center justify-center"
        >
          <X size={16} aria-hidden="true" />
        </button>
      </div>
    </Notice>
  );
