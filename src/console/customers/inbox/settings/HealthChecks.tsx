/*
 * Offers three actions for the inbox and shows how each one ended. `button` ties an action to
 * `check`, which notes its name, runs it and shows the sentence that it resolves to. Actions
 * therefore report a refusal by returning its reason. The AI check also fills `health`, which is
 * shown as a box with a line for each model. All three share one busy flag, so starting one
 * disables the others.
 */
import { useState } from "react";
import type { AiHealth } from "../../../../chat/inbox/agent-operations";
import { callInboxAgent } from "../../../../chat/inbox/call-inbox-agent";
import { runChatMoneyBackfill } from "../../../../chat/inbox/chat-money";
import { useBusy } from "../../../../lib/hooks";
import { asList, asNumber } from "../../../../lib/records";
import { inEnglish, type Sentence } from "../../../../lib/sentence";
import { SECOND_MS } from "../../../../lib/time";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { panelClass } from "../../../../staff/kit/panel-class";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Notice } from "../../../../widgets/Notice";

/** Checks whether the assistant works, and completes missing data of conversations. */
export function HealthChecks() {
  const { busy, run } = useBusy();
  // Name of the action started last. It isn't cleared at the end, so it means something only
  // together with `busy`: the pressed button looks busy, the others are just disabled.
  const [running, setRunning] = useState("");
  const [message, setMessage] = useState("");
  const [health, setHealth] = useState<AiHealth | null>(null);

  /** `work` resolves to the result as a sentence. */
  const check = (name: string, work: () => Promise<Sentence>) =>
    run(async () => {
      setRunning(name);
      // Empties the status line while the action runs, so the previous result isn't taken for the
      // new one.
      setMessage("");
      setMessage(inEnglish(await work()));
    });

  const checkAi = async () => {
    // Removes the old box before the call. If the call is refused, no outdated "The AI is
    // answering." remains beside the reason.
    setHealth(null);
    const answer = await callInboxAgent("ai-health", {});
    if (!answer.ok) return answer.reason;
    setHealth(answer.data);
    // The box already tells the result, so the status line stays empty.
    return "";
  };

  const fillNames = async () => {
    const answer = await callInboxAgent("names", {});
    if (!answer.ok) return answer.reason;
    // Both counts pass through asNumber before they enter the sentence. With 3 and 5 it reads
    // "Names filled for 3 of 5 chats without one."
    const [filled, tried] = [asNumber(answer.data.filled), asNumber(answer.data.tried)];
    return `Names filled for ${filled} of ${tried} chats without one.`;
  };

  const refreshMoney = async () => {
    const answer = await runChatMoneyBackfill();
    if (!answer.ok) return answer.reason;
    return `Order tags refreshed for ${answer.data.customers} customers.`;
  };

  // `name` must differ from button to button, because it is compared with `running` to find the
  // one that was pressed.
  const button = (name: string, text: string, work: () => Promise<Sentence>, look: string) => (
    <BusyButton
      look={look}
      busy={busy && running === name}
      disabled={busy}
      onClick={() => check(name, work)}
    >
      {text}
    </BusyButton>
  );
  return (
    <section className={panelClass()}>
      <h3 className="font-body text-console-heading text-sm">Health</h3>
      <p className="text-console-muted text-xs">
        Is the AI answering? Names and paid/due tags also refresh by themselves when you open the
        inbox.
      </p>
      <div className="flex flex-wrap gap-2">
        {button("ai", "Check the AI", checkAi, BUTTON_PRIMARY_CLASS)}
        {button("names", "Get missing names from Meta", fillNames, BUTTON_SECONDARY_CLASS)}
        {button("money", "Refresh paid / due tags", refreshMoney, BUTTON_SECONDARY_CLASS)}
      </div>
      {health && <HealthBox health={health} />}
      <p role="status" className="font-medium empty:hidden">
        {message}
      </p>
    </section>
  );
}

/**
 * The tone and the headline follow the overall `ok`, while each line follows the `ok` of its own
 * model. The list goes through asList before it is mapped.
 */
const HealthBox = ({ health: { ok, models } }: { health: AiHealth }) => (
  <Notice tone={ok ? "success" : "problem"} role="status">
    <p className="font-semibold">
      {ok
        ? "The AI is answering."
        : "No AI model is answering — replies, suggestions and previews will fail until this is fixed."}
    </p>
    <ul>
      {(asList(models) as AiHealth["models"]).map((model) => (
        <li key={model.model}>{modelLine(model)}</li>
      ))}
    </ul>
  </Notice>
);

/**
 * An answer after 1,840 ms gives "1.8 s" behind the model's name. A failure shows at most 120
 * characters of the error, so a long one can't flood the box, or just the name if there is no
 * error text.
 */
function modelLine({ model, ok, ms, error }: AiHealth["models"][number]): string {
  if (ok) return `✓ ${model} · ${(ms / SECOND_MS).toFixed(1)} s`;
  return error ? `✗ ${model} · ${error.slice(0, 120)}` : `✗ ${model}`;
}
