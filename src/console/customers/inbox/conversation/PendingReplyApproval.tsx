/*
 * Shows a suggested reply as one editable field per part and lets staff with `canManage` send or
 * discard it. The fields show the suggestion until the first edit; from then on they show the
 * stored edit, which holds all parts as one JSON array. Sending takes the non-blank parts, the
 * choice about product cards and the suggestion's time. Both buttons run through the shared
 * `actions`, so neither can start while another action on the conversation is running.
 */
import { useState } from "react";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { counted } from "../../../../lib/words";
import { panelClass } from "../../../../staff/kit/panel-class";
import { Checkbox } from "../../../../widgets/Checkbox";
import { TextArea } from "../../../../widgets/TextArea";
import { useUnsent } from "../../unsent";
import { ThreadButton } from "./ThreadButton";
import type { ThreadActions } from "./use-thread-actions";

type PendingReplyApprovalProps = {
  thread: InboxThread;
  canManage: boolean;
  actions: ThreadActions;
};

/** The assistant's suggested reply. Staff can edit and send it. */
export function PendingReplyApproval({
  thread: { id: threadId, pending },
  canManage,
  actions,
}: PendingReplyApprovalProps) {
  // The hooks run even without a suggestion, which is why `pending` is checked only below them and
  // the key uses `pending?.createdAt`.
  const [withCards, setWithCards] = useState(true);
  // The key contains the time, so that edits don't carry over to the next suggestion.
  const edited = useUnsent(`${threadId} reply of ${pending?.createdAt}`);
  if (!pending) return null;
  const { reason, cards, createdAt } = pending;
  // The stored text is always JSON written by `editPart`, never plain text. Changing the format on
  // one side breaks the other.
  const parts: string[] = edited.unsent ? JSON.parse(edited.unsent.text) : pending.parts;
  // Compares contents, not whether anything was typed: an edit that is undone by hand counts as
  // unedited again, and the button goes back to "Send".
  const isEdited = parts.join("\n") !== pending.parts.join("\n");
  // Parts "Hi", "  " and "Bye" are sent as "Hi" and "Bye". Emptying a field therefore drops that
  // part, and if all are blank the send button is disabled. Trimming is only the test; the sent
  // text keeps its spaces.
  const filled = parts.filter((part) => part.trim());

  // Writes every part, not just the changed one, because the stored array replaces the whole
  // suggestion on the next render. Blank parts stay in it, so the fields keep their indexes while
  // staff type.
  const editPart = (at: number, text: string) =>
    edited.write(JSON.stringify(parts.map((part, other) => (other === at ? text : part))));

  // `createdAt` tells the call which suggestion was on the screen when staff approved it.
  const approve = () =>
    actions.run("approve", () =>
      callInboxAgent("approve", { threadId, parts: filled, withCards, createdAt }),
    );

  return (
    // A new suggestion can appear under the finger that is sending the old one.
    <div ref={ignoreDoubleTaps}>
      <section
        key={createdAt}
        aria-label="AI reply waiting for your OK"
        className={`${panelClass("amber")} gap-1! p-2!`}
      >
        {parts.map((part, at) => (
          <TextArea
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts keep their order.
            key={at}
            aria-label={parts.length > 1 ? `AI reply, part ${at + 1}` : "AI reply"}
            rows={Math.min(5, Math.ceil(part.length / 70))}
            value={part}
            readOnly={!canManage}
            onChange={(text) => editPart(at, text)}
            className="[&_textarea:focus]:max-h-60 [&_textarea]:field-sizing-content [&_textarea]:max-h-18 [&_textarea]:min-h-9 [&_textarea]:py-1.5"
          />
        ))}
        {cards.length > 0 && (
          <div className="-my-2">
            <Checkbox checked={withCards} disabled={!canManage} onChange={setWithCards}>
              Also send {counted(cards.length, "product card")} (photo, current Zem Shop price, "I
              want this" button)
            </Checkbox>
          </div>
        )}
        <div className="flex items-center gap-2">
          <h3
            title={`AI reply waiting for your OK · ${reason}`}
            className="min-w-0 grow truncate font-body font-bold text-console-heading text-sm"
          >
            AI reply waiting for your OK · <span className="font-medium">{reason}</span>
          </h3>
          {canManage && (
            <>
              <ThreadButton
                actions={actions}
                name="approve"
                primary
                disabled={filled.length === 0}
                onClick={approve}
              >
                {isEdited ? "Send edited" : "Send"}
              </ThreadButton>
              <ThreadButton
                actions={actions}
                name="discard"
                onClick={() =>
                  actions.run("discard", () => callInboxAgent("discard", { threadId }))
                }
              >
                Discard
              </ThreadButton>
            </>
          )}
        </div>
        {isEdited && (
          <p className="text-console-muted text-xs">Your edits teach the AI how you write.</p>
        )}
      </section>
    </div>
  );
}
