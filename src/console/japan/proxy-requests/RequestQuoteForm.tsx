/*
 * Lets staff enter item cost, fee, delivery and a note, and sends them as the customer's quote.
 * The fields start from the request's quote or, failing that, its estimate, and go through a draft
 * tied to the request. Amounts stay text while typed and are parsed on each render for the total
 * and for sending. If the request's price changes meanwhile, a warning names the colleague once
 * the name is found.
 */
import { type FormEvent, useEffect, useState } from "react";
import { useDraftTexts } from "../../../base/use-draft-state";
import { focusForm } from "../../../lib/focus";
import { useBusy } from "../../../lib/hooks";
import { formatTaka, roundHalfUp } from "../../../lib/money";
import type { Sentence } from "../../../lib/sentence";
import { parseTypedTaka } from "../../../lib/typed-numbers";
import { quoteV4ProxyRequest } from "../../../proxy/change-request";
import type { ProxyRequest } from "../../../proxy/request";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { AmountField } from "../../../widgets/AmountField";
import { BusyButton } from "../../../widgets/BusyButton";
import { Problem } from "../../../widgets/FormError";
import { Notice } from "../../../widgets/Notice";
import { TextArea } from "../../../widgets/TextArea";
import { findQuoteAuthor, reportStaffDone } from "./staff-actions";

/**
 * `as const` keeps the keys exact, so `typed[key]` is checked against the fields of the draft.
 */
const AMOUNTS = [
  { key: "item", label: "Item cost (৳)" },
  { key: "fee", label: "Zemora fee (৳)" },
  { key: "delivery", label: "Delivery (৳, optional)" },
] as const;

/**
 * Takes the first real number, and 0 counts as one: `textOf(null, 1250.5)` gives "1251",
 * `textOf(0, 300)` gives "0" and no number gives an empty text.
 */
function textOf(...amounts: (number | null | undefined)[]): string {
  const amount = amounts.find((amount) => typeof amount === "number");
  return typeof amount === "number" ? String(roundHalfUp(amount)) : "";
}

/** Warns if a colleague has sent another price since the form was opened. */
function OtherPrice({ id, subtotalBdt }: Pick<ProxyRequest, "id" | "subtotalBdt">) {
  // Stays empty until the author is found, and "Somebody" stands in for it.
  const [by, setBy] = useState("");
  useEffect(() => {
    // The activity log receives the name shortly after the price.
    const timer = setTimeout(() => findQuoteAuthor(id).then(setBy), 500);
    return () => clearTimeout(timer);
  }, [id]);
  return (
    <Notice tone="warning" role="status" className="sm:col-span-3">
      {by || "Somebody"} has sent {formatTaka(subtotalBdt ?? 0)} meanwhile. Another price takes its
      place.
    </Notice>
  );
}

type RequestQuoteFormProps = { request: ProxyRequest; onClose: () => void };

/** Sets the price for the customer. */
export function RequestQuoteForm({ request, onClose }: RequestQuoteFormProps) {
  const { estimate, productCostBdt, feeBdt, shippingBdt } = request;
  const { busy, run } = useBusy();
  // `useState` keeps the price from the first render, so later changes of the request can be told
  // apart from it.
  const [openedAtBdt] = useState(request.subtotalBdt);
  const { typed, type, forget } = useDraftTexts(`quote ${request.id}`, {
    item: textOf(productCostBdt, estimate?.itemBdt),
    fee: textOf(feeBdt, estimate?.feeBdt),
    delivery: textOf(shippingBdt, estimate?.deliveryBdt),
    note: request.quoteNote,
  });
  const [problem, setProblem] = useState<Sentence>("");

  const item = parseTypedTaka(typed.item);
  const fee = parseTypedTaka(typed.fee);
  // An empty delivery counts as 0, but text that can't be parsed gives null and blocks sending.
  const delivery = typed.delivery.trim() ? parseTypedTaka(typed.delivery) : 0;
  // Null as soon as one part is invalid. For 1000, 200 and no delivery it is 1200; the button
  // leaves out a total of null or 0.
  const total = item === null || fee === null || delivery === null ? null : item + fee + delivery;

  async function send() {
    // The form turns off the browser's own checks, so bad amounts are stopped here. The test also
    // narrows the three values to numbers for the code below.
    if (item === null || fee === null || delivery === null) {
      return setProblem("Enter valid, non-negative amounts.");
    }
    const quoteNote = typed.note.trim();
    // An empty delivery is left out of the quote, while a typed "0" is sent as 0, so the two stay
    // different. The note is left out if it holds nothing but spaces.
    const quote = {
      productCostBdt: item,
      feeBdt: fee,
      ...(typed.delivery.trim() && { shippingBdt: delivery }),
      ...(quoteNote && { quoteNote }),
    };
    // The own quote may change the request's price before the form closes. The warning is
    // therefore hidden while `busy`, or it would announce this very quote as a colleague's.
    const saved = await quoteV4ProxyRequest(request.id, quote, request);
    // The draft is forgotten only after this point, so a failed send loses nothing that was typed.
    if (!saved.ok) return setProblem(saved.reason);
    forget();
    reportStaffDone(request.id);
    onClose();
  }

  // Without `preventDefault` the browser would submit the form itself and reload the page.
  function submit(event: FormEvent) {
    event.preventDefault();
    run(send);
  }

  return (
    <form ref={focusForm} noValidate onSubmit={submit} className={`${panelClass()} sm:grid-cols-3`}>
      {AMOUNTS.map(({ key, label }) => (
        <AmountField
          key={key}
          label={label}
          value={typed[key]}
          onChange={(text) => type({ [key]: text })}
        />
      ))}
      <div className="sm:col-span-3">
        <TextArea
          label="Note to the customer (optional)"
          rows={2}
          value={typed.note}
          onChange={(note) => type({ note })}
        />
      </div>
      {request.subtotalBdt !== openedAtBdt && !busy && (
        <OtherPrice key={request.subtotalBdt} {...request} />
      )}
      <div className="flex flex-wrap items-center gap-2 sm:col-span-3">
        <BusyButton type="submit" busy={busy} look={BUTTON_PRIMARY_CLASS}>
          Send quote{total ? ` · ${formatTaka(total)}` : ""}
        </BusyButton>
        <Button disabled={busy} onClick={onClose}>
          Cancel
        </Button>
        <p className="min-w-0 flex-1 basis-64 text-console-muted text-xs">
          The customer gets a notification and can accept it on their Quotes page.
        </p>
        <Problem text={problem} className="basis-full" />
      </div>
    </form>
  );
}
