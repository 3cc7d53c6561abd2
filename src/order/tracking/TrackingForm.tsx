/*
 * Draws the search box and passes what happens in it to the shared search object. It keeps no
 * state itself: the text, the hint and the busy flag come from `search`, and typing, sending and
 * clearing go back through its functions. The line under the box normally explains what each kind
 * of number shows, and a hint replaces it when the visitor has to do something first. That line
 * has the status role, so screen readers announce the change.
 */
import { X } from "lucide-react";
import type { FormEvent } from "react";
import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { TextField } from "../../widgets/TextField";
import type { OrderSearch } from "./use-order-search";

/** One search box for phone numbers and order numbers. */
export function TrackingForm({ search }: { search: OrderSearch }) {
  const { t } = useLang();
  // `submit` gets no text passed in, so `setText` has to keep the search up to date on each
  // change. `input` is the ref that gives the search access to the field.
  const { text, setText, hint, busy, input, submit, clear } = search;
  // The keys must match the values that `hint` can take, because the text is looked up by the hint
  // itself.
  const hints = {
    empty: t("Type a phone number or an order number.", "ফোন নম্বর বা অর্ডার নম্বর লিখুন।"),
    "type the order number": t(
      "Now type the order number from your message — it looks like #AB12CD34.",
      "এবার আপনার মেসেজের অর্ডার নম্বরটি লিখুন — দেখতে #AB12CD34 এর মতো।",
    ),
  };
  const send = (event: FormEvent) => {
    // Without this the browser would send the form itself and load the page anew, which would lose
    // the search.
    event.preventDefault();
    submit();
  };
  return (
    <form onSubmit={send} className="mt-6">
      <TextField
        ref={input}
        label={t("Phone number or order number", "ফোন নম্বর বা অর্ডার নম্বর")}
        hint={
          <span role="status" className={hint ? "text-ink" : ""}>
            {hint
              ? hints[hint]
              : t(
                  "Phone number: see all your orders. Order number: see one order with its item and payment.",
                  "ফোন নম্বর: আপনার সব অর্ডার দেখুন। অর্ডার নম্বর: একটি অর্ডারের পণ্য ও পেমেন্ট দেখুন।",
                )}
          </span>
        }
        enterKeyHint="search"
        autoComplete="off"
        spellCheck={false}
        placeholder={t("01712 345678  or  #AB12CD34", "01712 345678  বা  #AB12CD34")}
        value={text}
        onChange={setText}
        after={
          text && (
            <button
              type="button"
              disabled={busy}
              aria-label={t("Clear", "মুছুন")}
              onClick={clear}
              className="-mr-3 flex h-full w-11 items-center justify-center hover:text-ink focus-visible:-outline-offset-2"
            >
              <X size={18} aria-hidden="true" />
            </button>
          )
        }
        beside={
          <BusyButton type="submit" busy={busy}>
            {t("Track", "ট্র্যাক করুন")}
          </BusyButton>
        }
        className="[&_input]:placeholder:text-sm"
      />
    </form>
  );
}
