/*
 * Lists what the AI remembers about a customer and lets staff add or remove single facts. Both
 * edits build a new list from the loaded one and pass it to `remember`, which sends it and reports
 * a refusal. The shown list comes from the live `memory` document and isn't changed locally.
 * Summary and interests are only displayed.
 */
import { X } from "lucide-react";
import { useDraftText } from "../../../../base/use-draft-state";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import type { CustomerMemory } from "../../../../chat/inbox/customer-memory";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { useBusy } from "../../../../lib/hooks";
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import type { LiveDocument } from "../../../../platform/live";
import { type Report, toMessage } from "../../../../staff/kit/DeskNotice";
import { OneLineForm } from "./OneLineForm";
import { PanelSection } from "./PanelSection";

type AssistantMemoryProps = {
  thread: InboxThread;
  memory: LiveDocument<CustomerMemory>;
  report: Report;
};

/**
 * Facts that the assistant remembers about the customer. A change sends the whole list, so
 * editing needs a loaded list.
 */
export function AssistantMemory({ thread, memory, report }: AssistantMemoryProps) {
  // Kept under the thread's id, so a half-written note belongs to its conversation.
  const [typed, setTyped] = useDraftText(`memory ${thread.id}`, "");
  const { busy, run } = useBusy();
  // An empty list counts as known only after loading has succeeded and the thread has a customer
  // key. Otherwise the defaults below would look like a customer without facts.
  const isKnown = thread.customerKey !== "" && !memory.loading && !memory.failed;
  const { summary = "", interests = [], facts = [] } = memory.value ?? {};

  /** Resolves to true if the facts were saved. */
  async function remember(next: string[]): Promise<boolean> {
    // Without this check, adding a note before the list has loaded would send that note as the
    // entire list and replace the stored facts.
    if (!isKnown) return false;
    // Clears the notice of an earlier attempt before the new one starts.
    report(null);
    const answer = await callInboxAgent("memory", { threadId: thread.id, facts: next });
    if (!answer.ok) report(toMessage(answer, ""));
    return answer.ok;
  }

  return (
    <PanelSection title="What the AI remembers">
      {summary && <p>{summary}</p>}
      {interests.length > 0 && <p>Wants: {interests.join(", ")}</p>}
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-1 empty:hidden">
        {facts.map((fact, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same fact can occur twice.
          <li key={`${at} ${fact}`} className="flex items-start gap-2">
            <span className="min-w-0 grow py-0.5">{fact}</span>
            <button
              type="button"
              aria-label={`Forget: ${fact}`}
              disabled={busy || !isKnown}
              onClick={() =>
                run(async () => {
                  // Removes by position, not by text: with "VIP" stored twice, forgetting the
                  // first leaves the second.
                  await remember(facts.filter((_, other) => other !== at));
                })
              }
              className="relative flex size-6 shrink-0 items-center justify-center rounded-full text-console-muted hover:bg-alt hover:text-console-heading disabled:opacity-50 pointer-coarse:after:absolute pointer-coarse:after:-inset-2"
            >
              <X size={14} aria-hidden="true" />
            </button>
          </li>
        ))}
      </ul>
      {isKnown && facts.length === 0 && (
        <p className="text-console-muted">
          Nothing yet. The AI saves names, cities, wanted items and promises as the chat goes.
        </p>
      )}
      {memory.failed && (
        <p className="text-console-muted">This could not be read, so nothing can be added now.</p>
      )}
      <OneLineForm
        label="Add a note for the AI"
        placeholder="Add a note (e.g. VIP, wants delivery to Sylhet)"
        value={typed}
        onChange={setTyped}
        isReady={isKnown && !busy && typed.trim() !== ""}
        onSubmit={async () => {
          // New notes go to the front. The field is emptied only after saving succeeded, so a
          // refused note can be submitted again without retyping.
          if (await remember([typed.trim(), ...facts])) setTyped("");
        }}
      >
        Add
      </OneLineForm>
    </PanelSection>
  );
}
