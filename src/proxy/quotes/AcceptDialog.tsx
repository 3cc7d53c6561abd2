/*
 * Asks a customer to confirm a quote and shows the number of the order that results. The request
 * can change while the dialog is open, so consent is stored as the accepted amount and compared
 * with the current one on each render. Confirming checks the variant first, then the consent, and
 * only then sends the acceptance. The resulting order number replaces the form with a success
 * notice and marks the dialog as done.
 */
import type { User } from "firebase/auth";
import { useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { formatTaka } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { WEIGHT_PROMISE } from "../../order/weight-promise";
import { Checkbox } from "../../widgets/Checkbox";
import { Notice } from "../../widgets/Notice";
import { TextField } from "../../widgets/TextField";
import { acceptV4ProxyQuote, NO_CHOICE } from "../change-request";
import { needsVariantChoice } from "../request";
import { QuoteActionDialog, type QuoteDialogProps } from "./QuoteActionDialog";
import { ACCEPTING_MEANS } from "./texts";

/** Turns the quote into an order at the displayed price. */
export function AcceptDialog({ user, request, ...dialog }: QuoteDialogProps & { user: User }) {
  const { t, say } = useLang();
  const { subtotalBdt } = request;
  // State without a setter keeps the price from the first render. The form compares it with the
  // current price to show the warning about a change, for example from 5,000 to 5,400.
  const [firstBdt] = useState(subtotalBdt);
  /** The price that the customer accepted. If it changes, they have to accept it again. */
  const [agreedBdt, setAgreedBdt] = useState<number | null>(null);
  // Empty as long as there is no order. Any other value both swaps the form for the success notice
  // and sets `isDone`.
  const [orderId, setOrderId] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const [variant, setVariant] = useState("");
  // Both refs point at wrappers around a field, and `accept` looks up the `input` inside them to
  // move the focus there.
  const choice = useRef<HTMLDivElement>(null);
  const agreement = useRef<HTMLDivElement>(null);
  // Ticking the box at 5,000 stores 5,000. If the price becomes 5,400, the two differ, so the box
  // unticks itself without an effect. The null check matters because a request without a price
  // would otherwise count as agreed from the start: null equals null.
  const isAgreed = agreedBdt !== null && agreedBdt === subtotalBdt;

  async function accept() {
    // Spaces alone don't count as a choice. This check precedes the one for consent, so when both
    // are missing, the customer is first sent to the upper field.
    if (needsVariantChoice(request) && !variant.trim()) {
      setProblem(NO_CHOICE);
      choice.current?.querySelector("input")?.focus();
      return;
    }
    if (!isAgreed) {
      setProblem({
        en: "Please confirm you understand shipping and customs charges are covered as described.",
        bn: "ডেলিভারি আর কাস্টমসের কথাটি বুঝে থাকলে টিক দিন।",
      });
      agreement.current?.querySelector("input")?.focus();
      return;
    }
    // Removes the message of an earlier attempt, so that it isn't displayed while this one runs.
    setProblem("");
    // The quote was already accepted in another tab.
    if (request.status === "accepted" && request.orderId) return setOrderId(request.orderId);
    // The whole request is passed, not just its id, together with the variant exactly as typed.
    const accepted = await acceptV4ProxyQuote(user, request, variant);
    // After a refusal `orderId` stays empty, so the form keeps the typed variant and the tick, and
    // the customer can try again.
    if (accepted.ok) setOrderId(accepted.data.orderId);
    else setProblem(accepted.reason);
  }

  return (
    <QuoteActionDialog
      {...dialog}
      title={t("Confirm quote acceptance", "কোটেশন মেনে নিচ্ছেন?")}
      confirm={{
        text: t("Confirm Quote Acceptance", "হ্যাঁ, অর্ডার করুন"),
        busyText: t("Accepting…", "অর্ডার হচ্ছে…"),
        color: "proxy",
      }}
      onConfirm={accept}
      cancelText={t("Go Back", "ফিরে যান")}
      problem={problem}
      isDone={orderId !== ""}
    >
      {orderId ? (
        <Notice tone="success" role="status">
          {t(
            `Quote accepted. Order ${orderId} has been created.`,
            "কোটেশন মেনে নিয়েছেন, আপনার অর্ডার তৈরি হয়েছে।",
          )}
        </Notice>
      ) : (
        <>
          {subtotalBdt !== null && (
            <p className="flex items-baseline justify-between gap-4">
              <span className="font-semibold">{t("Sourcing subtotal", "মোট")}</span>
              <b className="font-display text-xl tabular-nums">{formatTaka(subtotalBdt)}</b>
            </p>
          )}
          {firstBdt !== null && subtotalBdt !== null && firstBdt !== subtotalBdt && (
            <Notice tone="warning" role="alert">
              {t(
                `Zemora has changed the price from ${formatTaka(firstBdt)} to ${formatTaka(subtotalBdt)}.`,
                `Zemora দাম বদলেছে: আগে ${formatTaka(firstBdt)}, এখন ${formatTaka(subtotalBdt)}।`,
              )}
            </Notice>
          )}
          {needsVariantChoice(request) && (
            <div ref={choice}>
              <TextField
                label={t("Which size or colour?", "কোন সাইজ বা রং?")}
                hint={t(
                  "The shop has it in several. Write it as the shop’s page does.",
                  "শপে কয়েকটি আছে। শপের পেজে যেমন লেখা, তেমন লিখুন।",
                )}
                placeholder={t("e.g. 26.5 cm, Black", "যেমন 26.5 cm, Black")}
                maxLength={500}
                value={variant}
                onChange={setVariant}
              />
            </div>
          )}
          <p className="text-sm">{say(ACCEPTING_MEANS)}</p>
          <p className="text-sm">{say(WEIGHT_PROMISE)}</p>
          <div ref={agreement}>
            <Checkbox
              checked={isAgreed}
              onChange={(isTicked) => setAgreedBdt(isTicked ? subtotalBdt : null)}
            >
              {t(
                "I understand that shipping and applicable customs charges, when not already included above, will be confirmed separately.",
                "আমি জানি, ডেলিভারি আর কাস্টমস উপরের দামে না থাকলে আলাদা করে জানানো হবে।",
              )}
            </Checkbox>
          </div>
        </>
      )}
    </QuoteActionDialog>
  );
}
