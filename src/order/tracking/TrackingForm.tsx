import { X } from "lucide-react";
import { type FormEvent, useId } from "react";
import { useLang } from "../../base/lang";
import { BusyButton } from "../../widgets/BusyButton";
import { fieldClass } from "../../widgets/Field";
import type { OrderSearch } from "./use-order-search";

/** One search box for phone numbers and order numbers. */
export function TrackingForm({ search }: { search: OrderSearch }) {
  const { t } = useLang();
  const id = useId();
  const { text, setText, hint, busy, input, submit, clear } = search;
  const hints = {
    empty: t("Type a phone number or an order number.", "ফোন নম্বর বা অর্ডার নম্বর লিখুন।"),
    "type the order number": t(
      "Now type the order number from your message — it looks like #AB12CD34.",
      "এবার আপনার মেসেজের অর্ডার নম্বরটি লিখুন — দেখতে #AB12CD34 এর মতো।",
    ),
  };
  const send = (event: FormEvent) => {
    event.preventDefault();
    submit();
  };
  return (
    <form onSubmit={send} className="mt-6">
      <label htmlFor={id} className="mb-1.5 block font-semibold text-sm">
        {t("Phone number or order number", "ফোন নম্বর বা অর্ডার নম্বর")}
      </label>
      <div className="flex gap-2">
        <div className="relative min-w-0 flex-1">
          <input
            ref={input}
            id={id}
            type="text"
            enterKeyHint="search"
            autoComplete="off"
            spellCheck={false}
            aria-describedby={`${id}-hint`}
            placeholder={t("01712 345678  or  #AB12CD34", "01712 345678  বা  #AB12CD34")}
            value={text}
            onChange={({ target }) => setText(target.value)}
            className={`${fieldClass} placeholder:text-sm ${text && "pr-11"}`}
          />
          {text && (
            <button
              type="button"
              disabled={busy}
              aria-label={t("Clear", "মুছুন")}
              onClick={clear}
              className="absolute inset-y-0 right-0 flex w-11 items-center justify-center text-muted hover:text-ink focus-visible:-outline-offset-2"
            >
              <X size={18} aria-hidden="true" />
            </button>
          )}
        </div>
        <BusyButton type="submit" busy={busy}>
          {t("Track", "ট্র্যাক করুন")}
        </BusyButton>
      </div>
      <p id={`${id}-hint`} role="status" className={`mt-2 text-sm ${hint ? "" : "text-muted"}`}>
        {hint
          ? hints[hint]
          : t(
              "Phone number: see all your orders. Order number: see one order with its item and payment.",
              "ফোন নম্বর: আপনার সব অর্ডার দেখুন। অর্ডার নম্বর: একটি অর্ডারের পণ্য ও পেমেন্ট দেখুন।",
            )}
      </p>
    </form>
  );
}
