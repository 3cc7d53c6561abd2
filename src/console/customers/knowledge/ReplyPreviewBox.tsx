/*
 * Sends sample customer messages to the agent's preview operation along with unpublished knowledge
 * or style notes, and lists the replies. The member edits the samples as lines of one text box,
 * and they are split up only when the preview is asked for. Each result is then shown as its error
 * or its reply parts, followed by notes on what else would happen.
 */
import { useState } from "react";
import type { PreviewResult, TriedKnowledge } from "../../../chat/inbox/agent-operations";
import { callInboxAgent } from "../../../chat/inbox/call-inbox-agent";
import type { Sentence } from "../../../lib/sentence";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { panelClass } from "../../../staff/kit/panel-class";
import { Problem } from "../../../widgets/FormError";
import { TextArea } from "../../../widgets/TextArea";

/**
 * Joined with line breaks to fill the box, so a sample must not contain a line break itself.
 */
const PREVIEW_SAMPLE_MESSAGES = [
  "Assalamu alaikum, delivery koto din lage?",
  "Sylhet e delivery den?",
  "bKash e pay korle kivabe confirm hobe?",
];

/**
 * The label of the text box names this number too, so change both together.
 */
const MOST_SAMPLES = 5;

/**
 * replaceIds lists stored entries that the tried knowledge stands in for. The entry editor passes
 * the id of the edited entry, or an empty list while it has none.
 */
type ReplyPreviewBoxProps = {
  /** Unpublished knowledge to include, in addition to everything live. */
  tried: { knowledge: TriedKnowledge[]; replaceIds: string[]; styleNotes?: string };
};

/** Shows how the assistant would answer if these changes were live. */
export function ReplyPreviewBox({ tried }: ReplyPreviewBoxProps) {
  const [text, setText] = useState(PREVIEW_SAMPLE_MESSAGES.join("\n"));
  const [results, setResults] = useState<PreviewResult[]>([]);
  const [problem, setProblem] = useState<Sentence>("");

  async function preview() {
    // Old replies go before the request starts, so they can't be taken for answers to the changed
    // text, even if the request fails.
    setResults([]);
    setProblem("");
    const lines = text.split("\n").map((line) => line.trim());
    // Blank lines are dropped before the cut and don't use up the limit: seven lines of which two
    // are blank still give five samples.
    const samples = lines.filter(Boolean).slice(0, MOST_SAMPLES);
    const answer = await callInboxAgent("preview", { samples, ...tried });
    if (answer.ok) setResults(answer.data.results ?? []);
    else setProblem(answer.reason);
  }

  return (
    <section className={panelClass()}>
      <h3 className="font-body font-bold text-console-heading text-sm">
        Try it before it goes live
      </h3>
      <TextArea
        label="One customer message per line (max 5). Nothing is sent to anyone."
        value={text}
        onChange={setText}
      />
      <div>
        <ActionButton onClick={preview}>Preview replies</ActionButton>
      </div>
      <Problem text={problem} />
      <ul className="grid grid-cols-1 gap-4 empty:hidden" aria-label="Replies">
        {results.map((result, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same message can occur twice.
          <li key={at} className="grid grid-cols-1 justify-items-start gap-1.5">
            <PreviewedReply {...result} />
          </li>
        ))}
      </ul>
    </section>
  );
}

/**
 * An error takes the place of the reply parts, but the notes below still appear if their flags are
 * set.
 */
function PreviewedReply({ sample, parts, error, ...result }: PreviewResult) {
  // Flags that are not set leave falsy values, which the filter removes, so the joined line has no
  // stray dots.
  const notes = [
    result.needsApproval && `Would wait for OK (${result.reason})`,
    result.handoff && "Would hand to a person",
    result.unanswered && `Still unanswered: ${result.unanswered}`,
  ].filter(Boolean);
  return (
    <>
      <p className="wrap-anywhere text-console-muted text-xs">Customer: {sample}</p>
      {error ? (
        <Problem text={error} />
      ) : (
        parts.map((part, at) => (
          <p
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts keep their order.
            key={at}
            className="wrap-anywhere whitespace-pre-line rounded-card bg-[#E3F1EE] px-3 py-2 text-[#0B3D37]"
          >
            {part}
          </p>
        ))
      )}
      {notes.length > 0 && <p className="text-warning text-xs">{notes.join(" · ")}</p>}
    </>
  );
}
