/*
 * Collects the three texts and the ticked products into an offer and mails it, either as a test to
 * the signed-in person or to the loaded subscribers. The offer is put together again at each
 * render, so the buttons and the letters work from the same current state. Test and real sending
 * keep separate busy flags and outcomes, so that one result doesn't replace the other.
 */
import { useState } from "react";
import { useDraftTexts } from "../../../../base/use-draft-state";
import { type CampaignOutcome, sendMarketingCampaign } from "../../../../documents/email-transport";
import type { Subscriber } from "../../../../documents/live-subscribers";
import { useBusy } from "../../../../lib/hooks";
import { counted } from "../../../../lib/words";
import { auth } from "../../../../platform/handles";
import type { LiveList } from "../../../../platform/live";
import { AdminCard } from "../../../../staff/kit/AdminCard";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { useSectionAccess } from "../../../../staff/section-access";
import { BusyButton } from "../../../../widgets/BusyButton";
import { TextArea } from "../../../../widgets/TextArea";
import { TextField } from "../../../../widgets/TextField";
import { buildOfferEmailHtml, campaignName, offerOf } from "./offer";
import { PickList } from "./PickList";
import type { OfferedPicks } from "./use-offered-picks";

type Outcome = { ok: boolean; text: string };

/**
 * Its keys are also the only names bind accepts, so a further text has to be added here first.
 */
const BLANK = { subject: "", headline: "", subheadline: "" };

/**
 * The sentence about earlier letters appears only when there were some. One letter to one reader
 * gives "Sent 1/1 (0 failed)"; with before at 2, "2 of them had this offer already" follows.
 */
const sentText = ({ sent, total, failed, before = 0 }: CampaignOutcome): string =>
  `Sent ${sent}/${total} (${failed} failed)${before > 0 ? `. ${before} of them had this offer already and did not get it twice.` : ""}`;

type OfferComposerProps = { subscribers: LiveList<Subscriber>; picks: OfferedPicks };

export function OfferComposer({ subscribers, picks }: OfferComposerProps) {
  // Somebody who may only look can still write and tick, but both buttons stay disabled.
  const { canManage } = useSectionAccess("marketing");
  const { typed, type } = useDraftTexts("offer", BLANK);
  const sending = useBusy();
  const testing = useBusy();
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  const [tested, setTested] = useState<Outcome | null>(null);
  const { rows: readers, loading, failed } = subscribers;
  const offer = offerOf(typed, picks.featured);
  // Checks the built offer and not the raw texts, so the decision rests on what the letter would
  // contain.
  const isComplete =
    Boolean(offer.subject && offer.headline && offer.subheadline) && offer.items.length > 0;
  // A running send blocks the test button as well. The size of the list isn't part of this, so a
  // test can be sent without any subscribers.
  const isReady = canManage && isComplete && !sending.busy;

  const sendTest = () =>
    testing.run(async () => {
      const to = auth.currentUser?.email;
      // Without a signed-in address nothing happens and the previous result stays.
      if (!to) return;
      setTested(null);
      // The word "preview" takes the place of a subscriber's unsubscribe token, which the tester
      // may not have.
      const letter = { to, html: buildOfferEmailHtml(offer, to, "preview") };
      // No campaign name is passed, unlike in the real send, which keeps the test apart from the
      // offer's own campaign.
      const answer = await sendMarketingCampaign([letter], `[TEST] ${offer.subject}`);
      // A missing answer counts as 0 sent and is shown as a failure.
      const ok = (answer?.sent ?? 0) > 0;
      setTested({ ok, text: ok ? `Sent to ${to}` : "Test send failed" });
    });

  const send = () =>
    sending.run(async () => {
      const question = `Send this offer to ${readers.length} opted-in subscriber(s)? This cannot be undone.`;
      // Declining leaves everything as it was, including the last outcome.
      if (!window.confirm(question)) return;
      setOutcome(null);
      // One letter is built per reader, since each contains that reader's own address and token.
      const letters = readers.map(({ email, unsubscribeToken }) => ({
        to: email,
        html: buildOfferEmailHtml(offer, email, unsubscribeToken),
      }));
      // The name is worked out from the offer. The answer may tell how many readers had it before,
      // which sentText reports.
      const answer = await sendMarketingCampaign(letters, offer.subject, campaignName(offer));
      // One failed letter is enough to mark the outcome as not ok, though the text still says how
      // many went out. No answer at all gets the general message.
      setOutcome(
        answer
          ? { ok: answer.failed === 0, text: sentText(answer) }
          : { ok: false, text: "Send failed — check the console for details." },
      );
    });

  // Ties a field to its text by name. Only the changed text is passed on, as in { headline: "Cups"
  // }.
  const bind = (name: keyof typeof BLANK) => ({
    value: typed[name],
    onChange: (text: string) => type({ [name]: text }),
  });
  return (
    <AdminCard className="grid grid-cols-1 gap-4 p-4" title="Compose Offer">
      <TextField
        label="Subject line"
        placeholder="🔥 New arrivals just landed at Zemora"
        {...bind("subject")}
      />
      <TextField label="Headline" placeholder="Fresh from Japan this week" {...bind("headline")} />
      <TextArea
        label="Subheadline"
        rows={2}
        placeholder="A few picks we think you'll like — order before they're gone."
        {...bind("subheadline")}
      />
      <PickList picks={picks} />
      {canManage && !isComplete && (
        <p className="text-console-muted">
          It can be sent once all three texts are written and a product is ticked.
        </p>
      )}
      <div className="flex flex-wrap items-center gap-3">
        <BusyButton
          look={BUTTON_SECONDARY_CLASS}
          busy={testing.busy}
          disabled={!isReady}
          onClick={sendTest}
        >
          Send test to my email
        </BusyButton>
        {tested && <OutcomeText outcome={tested} />}
      </div>
      <div className="grid grid-cols-1 justify-items-start gap-2 border-line border-t pt-4">
        <BusyButton
          look={BUTTON_PRIMARY_CLASS}
          busy={sending.busy}
          busyText="Sending…"
          disabled={!isReady || readers.length === 0}
          onClick={send}
        >
          Send to {counted(readers.length, "subscriber")}
        </BusyButton>
        {!loading && !failed && readers.length === 0 && (
          <p className="text-console-muted">No opted-in subscribers yet — nothing to send to.</p>
        )}
        {outcome && <OutcomeText outcome={outcome} />}
      </div>
    </AdminCard>
  );
}
