/*
 * Lets staff prepare a message about one order and pass it on by WhatsApp link, inbox or
 * clipboard. The text is worked out on each render from the language, the chosen template, the
 * order facts and the payment settings, until staff type something, from when their own string
 * replaces it. The same text feeds the link, the inbox buttons and the copy buttons, so they can't
 * drift apart. Copying and inbox sending both report into a single outcome line at the bottom,
 * where the newest result replaces the one before.
 */
import { Check } from "lucide-react";
import { useState } from "react";
import { useV4UserProfile } from "../../account/live-profile";
import { callInboxAgent } from "../../chat/inbox/call-inbox-agent";
import { INBOX_CHANNEL_LABELS, isInMetaInbox } from "../../chat/inbox/channels";
import { useCustomerThreads } from "../../chat/inbox/find-customer-threads";
import type { InboxThread } from "../../chat/inbox/inbox-thread";
import { useBusy } from "../../lib/hooks";
import { whatsappLink } from "../../lib/phone";
import { inEnglish } from "../../lib/sentence";
import { useCopied } from "../../lib/use-copied";
import {
  type OrderFacts,
  type UpdateTemplateKey,
  updateTemplatesFor,
} from "../../order/customer-updates";
import { buildUpdateIn } from "../../order/customer-updates-in-bengali";
import { useOrderPaymentSettings } from "../../order/report-payment";
import { META_INBOX_URL } from "../../platform/team-accounts";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../staff/kit/button-classes";
import { BusyButton } from "../../widgets/BusyButton";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";

type CustomerUpdateProps = {
  facts: OrderFacts;
  phone: string;
  buyerId: string;
  orderId: string;
  kind: UpdateTemplateKey;
  /** The latest event, such as "Order created". */
  highlight?: string;
  onClose?: () => void;
};

type Outcome = { ok: boolean; text: string };

const NOT_COPIED: Outcome = {
  ok: false,
  text: "Could not copy — select the text and copy it.",
};

/** A message about an order. Staff can edit it, and send it by WhatsApp or through the inbox. */
export function CustomerUpdate(props: CustomerUpdateProps) {
  const { facts, phone, buyerId, orderId, kind, highlight, onClose } = props;
  // Holds the template together with the kind it was picked under, so that a later change of the
  // kind prop can be noticed and the pick dropped.
  const [chosen, setChosen] = useState({ kind, template: kind });
  // Null until staff edit the message.
  const [edited, setEdited] = useState<string | null>(null);
  // Null shows nothing: the status line is then empty and its CSS hides it.
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const { copy } = useCopied();
  const { value: payment } = useOrderPaymentSettings();
  const threads = useCustomerThreads(phone, buyerId, orderId);
  // Setting state while rendering makes React render again at once, before the stale template
  // reaches the screen. The new state carries the current kind, so the condition is false the
  // second time and there is no loop.
  if (chosen.kind !== kind) setChosen({ kind, template: kind });

  const { value: profile } = useV4UserProfile(buyerId);
  const [asked, setAsked] = useState<"en" | "bn" | null>(null);
  // The staff's pick wins, then the language in the buyer's profile, then English. With no pick, a
  // ready message in English turns to Bengali when a profile with "bn" arrives.
  const language = asked ?? profile?.language ?? "en";

  // An empty string counts as edited, because ?? falls through only on null, so staff can clear
  // the box without the ready message coming back. The payment fields are spread last and win over
  // facts of the same name; until they have loaded, nothing is added.
  const text = edited ?? buildUpdateIn(language, chosen.template, { ...facts, ...payment });
  const whatsapp = whatsappLink(phone, text);
  // Undefined until the threads are known. The Messenger button therefore also tests threads
  // itself, or it would show during loading for a customer who does have a Meta conversation.
  const isOnMeta = threads?.some(isInMetaInbox);

  // The edit has to go too: it takes precedence over the template, so the new choice would
  // otherwise change nothing in the message box.
  function choose(template: UpdateTemplateKey) {
    setChosen({ kind, template });
    setEdited(null);
  }

  // The argument is the sentence to show on success, not what is copied; the clipboard gets the
  // current message.
  async function copyText(copied: string) {
    setOutcome((await copy(text)) ? { ok: true, text: copied } : NOT_COPIED);
  }

  return (
    <section className="grid grid-cols-1 gap-3 rounded-[9px] border border-line p-3">
      <div className="flex flex-wrap items-center gap-2">
        <h3 className="mr-auto text-console-heading text-sm">
          {highlight ? `${highlight} — tell the customer` : "Message the customer"}
        </h3>
        <Select
          aria-label="Which update"
          value={chosen.template}
          onChange={(chosen) => choose(chosen)}
          className="sm:w-auto"
          options={updateTemplatesFor(facts).map(({ key, label }) => [key, label] as const)}
        />
        <Select
          aria-label="Language"
          value={language}
          onChange={(chosen) => {
            // As with a new template, an edit would hide the newly chosen language, so it is
            // discarded.
            setAsked(chosen);
            setEdited(null);
          }}
          className="sm:w-auto"
          options={[
            ["en", "English"],
            ["bn", "বাংলা"],
          ]}
        />
        {onClose && (
          <button type="button" onClick={onClose} className={BUTTON_SECONDARY_CLASS}>
            Close
          </button>
        )}
      </div>
      <TextArea aria-label="Message" rows={10} value={text} onChange={setEdited} />
      {edited !== null && (
        <button
          type="button"
          onClick={() => setEdited(null)}
          className="min-h-9 justify-self-start underline underline-offset-2"
        >
          Reset to the ready message
        </button>
      )}
      <div className="flex flex-wrap items-center gap-2">
        {whatsapp ? (
          <ExternalLink href={whatsapp} className={BUTTON_PRIMARY_CLASS}>
            Send on WhatsApp
          </ExternalLink>
        ) : (
          <span className="text-console-muted">No phone number for WhatsApp</span>
        )}
        <SendToInbox threads={threads ?? []} text={text} onOutcome={setOutcome} />
        {threads && !isOnMeta && (
          <a
            href={META_INBOX_URL}
            target="_blank"
            rel="noreferrer"
            onClick={() => copyText("Copied — paste it in the chat.")}
            className={BUTTON_SECONDARY_CLASS}
          >
            Copy &amp; open Messenger
          </a>
        )}
        <button
          type="button"
          onClick={() => copyText("Copied.")}
          className={BUTTON_SECONDARY_CLASS}
        >
          Copy
        </button>
      </div>
      <p
        role="status"
        className={`flex items-center gap-1.5 font-medium empty:hidden ${outcome?.ok ? "text-success" : "text-live"}`}
      >
        {outcome?.ok && <Check size={15} aria-hidden="true" />}
        {outcome?.text}
      </p>
      <p className="text-console-muted text-xs">
        Nothing is sent by itself — you choose where it goes. Messenger only delivers inside 24
        hours of the customer's last message.
      </p>
    </section>
  );
}

type SendToInboxProps = {
  threads: InboxThread[];
  text: string;
  /** Receives null when sending starts. */
  onOutcome: (outcome: Outcome | null) => void;
};

/** A button for each of the customer's latest conversations. */
function SendToInbox({ threads, text, onOutcome }: SendToInboxProps) {
  // One busy flag covers both buttons, so no second send can start while one is running.
  const { busy, run } = useBusy();
  // Tells which button shows the busy look, as the flag alone can't.
  const [sendingTo, setSendingTo] = useState("");
  /**
   * Reuse the id for the same text: after a lost answer, the next try must not send a second
   * message.
   */
  const [tried, setTried] = useState({ content: "", id: "" });
  // Remembers conversation and text together. After a send, that button stays disabled for this
  // text; changing a word enables it again, and going back to the sent wording disables it once
  // more.
  const [sent, setSent] = useState<readonly string[]>([]);
  const contentOf = (threadId: string) => `${threadId} ${text}`;

  const send = ({ id: threadId }: InboxThread, label: string) =>
    run(async () => {
      onOutcome(null);
      setSendingTo(threadId);
      const content = contentOf(threadId);
      // If sending "Hi" fails, pressing again with "Hi" to the same conversation uses the same id.
      // Changing the text to "Hi!" or choosing the other conversation gives different content and
      // so a new id.
      const messageId = tried.content === content ? tried.id : crypto.randomUUID();
      // Stored before the call, so the id is still known when the answer is a failure.
      setTried({ content, id: messageId });
      const answer = await callInboxAgent("send", { threadId, text, messageId });
      if (answer.ok) {
        setSent((before) => [...before, content]);
        setTried({ content: "", id: "" });
        return onOutcome({ ok: true, text: `Sent in ${label}.` });
      }
      // An empty reason falls back to a general sentence, so the advice after it never stands
      // alone.
      const reason = inEnglish(answer.reason) || "Could not send.";
      onOutcome({ ok: false, text: `${reason} Use WhatsApp or Copy instead.` });
    });

  // The web filter must come before the cut to two. For the channels web, A, B this gives buttons
  // for A and B; cutting first would leave A alone.
  return threads
    .filter(({ channel }) => channel !== "web")
    .slice(0, 2)
    .map((thread) => {
      const label = INBOX_CHANNEL_LABELS[thread.channel];
      const isSent = sent.includes(contentOf(thread.id));
      return (
        <BusyButton
          key={thread.id}
          busy={busy && sendingTo === thread.id}
          disabled={busy || isSent}
          onClick={() => send(thread, label)}
          look={BUTTON_SECONDARY_CLASS}
        >
          {isSent ? "Sent" : "Send"} in {label}
        </BusyButton>
      );
    });
}
