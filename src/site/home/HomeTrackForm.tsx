/*
 * Shows a form with one field that takes a phone number or an order number, and leaves submitting
 * to the handler from the shared tracking hook.
 */
import { Search } from "lucide-react";
import { useLang } from "../../base/lang";
import { useTrackOrder } from "../../frame/use-track-order";
import { buttonClass } from "../../widgets/button-class";
import { fieldClass } from "../../widgets/Field";

/** The way to the public tracking page. */
export function HomeTrackForm() {
  // The input is uncontrolled: the browser keeps the typed text, and the field's name identifies
  // it in the submitted form. The hook for the handler is called inside the markup, so this
  // component must not return early before it.
  const { t } = useLang();
  return (
    <form onSubmit={useTrackOrder()}>
      <h2 className="text-lg md:text-xl">{t("Where is my order?", "আমার অর্ডার কোথায়?")}</h2>
      <p className="mt-2 text-muted">
        {t(
          "Type the phone number you ordered with, or the order number from our message. Works for website, Messenger, WhatsApp and phone orders.",
          "যে নম্বর দিয়ে অর্ডার করেছেন বা মেসেজে পাওয়া অর্ডার নম্বর লিখুন। ওয়েবসাইট, মেসেঞ্জার, হোয়াটসঅ্যাপ ও ফোনের সব অর্ডার।",
        )}
      </p>
      <div className="mx-auto mt-5 flex max-w-xl gap-2 max-sm:flex-col">
        <input
          id="home-track"
          name="order"
          autoComplete="off"
          aria-label={t("Phone number or order number", "ফোন নম্বর বা অর্ডার নম্বর")}
          placeholder={`01700000000${t(" or ", " বা ")}#AB12CD34`}
          className={fieldClass}
        />
        <button type="submit" className={`${buttonClass()} shrink-0`}>
          <Search size={18} aria-hidden="true" />
          {t("Track", "ট্র্যাক করুন")}
        </button>
      </div>
    </form>
  );
}
