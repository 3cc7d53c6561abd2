/*
 * Lets a customer find an older shop request by its code and phone number and shows its progress,
 * facts, courier and help. The form is filled from the search kept in the history entry, or else
 * from the order ID in the address. Submitting keeps the search, asks findShopRequest and puts the
 * answer in either the request or the error state. Those two states decide what stands below the
 * form: the guide is there only while both are empty. RequestHelp gets startOver, which brings the
 * page back to that first view.
 */
import { type FormEvent, useState } from "react";
import { useParams } from "react-router";
import { useHistoryState } from "../../base/history-state";
import { PageFrame } from "../../frame/PageFrame";
import { useBusy } from "../../lib/hooks";
import { asRecord, asText } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { orderRef } from "../../order/order-ref";
import { InfoOpening } from "../../site/pages/InfoFrame";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { FormError } from "../../widgets/FormError";
import { ServiceStripe } from "../../widgets/ServiceStripe";
import { SignInLink } from "../../widgets/SignInLink";
import { TextField } from "../../widgets/TextField";
import { findShopRequest, SIGN_IN_FIRST } from "../find-shop-request";
import type { ShopRequest } from "../shop-request";
import { JourneyTimeline } from "./JourneyTimeline";
import { CourierTracking, RequestFacts } from "./RequestFacts";
import { RequestHelp } from "./RequestHelp";

/**
 * Icon, title and text of each card. The title is also the React key, so no two cards may share
 * one.
 */
const GUIDE = [
  ["📋", "Submit Request", "Browse Zemora Shop and place your shopping request."],
  ["✅", "Confirm Payment", "Send bKash/Nagad payment and receive your order ID."],
  ["📦", "Track Here", "Use your order ID + phone to see real-time status."],
];

/**
 * What a history entry holds has no known type, so it is read field by field into two texts.
 * startOver passes null to get the pair for no search at all.
 */
const readSearched = (kept: unknown) => {
  const { code, phone } = asRecord(kept);
  return { code: asText(code), phone: asText(phone) };
};

/** The tracking page for older shop requests. E-mails link to it. */
export function ShopTrackV2() {
  // The address may lack an ID, as /shop/track does. The empty default lets the rest of the
  // component treat it as text.
  const { orderId = "" } = useParams();
  const [searched, setSearched] = useHistoryState("request", readSearched);
  // A search kept in the history entry wins over the link, so what the customer typed is still
  // there on coming back. With no kept code, the ID in the address supplies it:
  // ab12cd34SampleRequest gives AB12CD34. The initial value is used on the first render only;
  // later changes come from typing or startOver.
  const [code, setCode] = useState(searched.code || orderRef(orderId));
  const [phone, setPhone] = useState(searched.phone);
  // Also compared with SIGN_IN_FIRST below the form, to add a sign-in link under that one message.
  // The comparison is by value, so the reason must be passed on unchanged.
  const [error, setError] = useState<Sentence>("");
  const [request, setRequest] = useState<ShopRequest | null>(null);
  const { busy, run } = useBusy();
  // Spaces alone count as empty. This only decides whether a search may start; the texts are
  // passed on as typed.
  const isReady = code.trim() !== "" && phone.trim() !== "";

  function search(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page, losing its state.
    event.preventDefault();
    if (!isReady) return;
    run(async () => {
      // The message of the previous search goes before the new one starts, so it isn't read as the
      // answer to the new one.
      setError("");
      // Kept before the answer is known, so a failed search also fills the form again on return.
      // It is not repeated by itself: the customer has to press the button.
      setSearched({ code, phone });
      // The full ID from the address goes along with the typed code, since the code is only a
      // short form of it. On /shop/track it is empty and the lookup has just the code and phone.
      const found = await findShopRequest({ linkId: orderId, code, phone });
      if (found.ok) setRequest(found.data);
      else setError(found.reason);
    });
  }

  // The kept search is emptied together with the fields; otherwise coming back to this history
  // entry would fill in the old code and phone again. The code stays blank even on a page opened
  // from a link, because the address is read only for the initial value.
  function startOver() {
    setRequest(null);
    setSearched(readSearched(null));
    setCode("");
    setPhone("");
    setError("");
  }

  return (
    <PageFrame>
      <div lang="en" translate="yes" className="flex-1 bg-page">
        <ServiceStripe />
        <div className="mx-auto w-full max-w-5xl px-4 pt-10 pb-16 md:px-6 md:pt-16">
          <InfoOpening eyebrow="Zemora Shop" title="Track Your Request" centred>
            Enter your order details below to receive real-time updates on your shipment status.
          </InfoOpening>
          <form
            onSubmit={search}
            className="mx-auto grid max-w-2xl gap-4 rounded-card border border-line bg-white p-4 sm:grid-cols-2 sm:p-6"
          >
            <TextField
              label="Order ID"
              placeholder="e.g. A1B2C3D4"
              hint="8-character code from your confirmation message"
              autoComplete="off"
              spellCheck={false}
              value={code}
              onChange={(text) => setCode(text.toUpperCase())}
            />
            <TextField
              label="Phone Number"
              type="tel"
              autoComplete="tel"
              placeholder="+880 1..."
              value={phone}
              onChange={setPhone}
            />
            <BusyButton
              type="submit"
              busy={busy}
              busyText="TRACKING..."
              disabled={!isReady}
              className="sm:col-span-2"
            >
              TRACK
            </BusyButton>
          </form>
          <div className="mx-auto mt-4 max-w-2xl">
            <FormError text={error} />
            {error === SIGN_IN_FIRST && (
              <SignInLink className={`mt-3 ${buttonClass("plain")}`}>Sign in</SignInLink>
            )}
          </div>
          {request && (
            <section
              aria-label="Your request"
              className="mt-8 grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_340px]"
            >
              <JourneyTimeline request={request} />
              <div className="grid grid-cols-1 gap-4">
                <RequestFacts request={request} />
                <CourierTracking request={request} />
                <RequestHelp requestId={request.id} onLeave={startOver} />
              </div>
            </section>
          )}
          {!request && !error && (
            <ul className="mt-8 grid gap-4 sm:grid-cols-3">
              {GUIDE.map(([icon, title, text]) => (
                <li key={title} className="rounded-card border border-line bg-white p-4">
                  <span aria-hidden="true" className="text-2xl">
                    {icon}
                  </span>
                  <h2 className="mt-2 text-base">{title}</h2>
                  <p className="mt-1 text-muted text-sm">{text}</p>
                </li>
              ))}
            </ul>
          )}
        </div>
      </div>
    </PageFrame>
  );
}
