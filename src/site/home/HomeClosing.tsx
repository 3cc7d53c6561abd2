/*
 * Closes the home page with a form for finding an order, links to the two ways of buying, and a
 * line with contact numbers. The section holds no state: the texts come from the language hook,
 * the numbers from the shared contact data, and submitting the form is left to the handler from
 * the tracking hook.
 */
import { Link2, Search } from "lucide-react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { proxyPaths, shopPaths } from "../../base/paths";
import { useTrackOrder } from "../../frame/use-track-order";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";

/** Links for existing and new customers at the end of the page. */
export function HomeClosing() {
  // Takes the English text first and the Bengali one second, so a changed text has to be changed
  // in both places.
  const { t } = useLang();
  // Either number may be empty. The contact line appears if at least one is set, and the filter
  // drops the other before joining: with both there is a dot between them, with one there is no
  // stray separator, and with none the paragraph is left out.
  const { bdPhone, jpWhatsApp } = CONTACT_INFO;
  return (
    <section className="mx-auto w-full max-w-3xl px-4 py-10 text-center md:px-6 md:py-14">
      <HomeTrackForm />
      <hr className="my-10 border-line" />
      <h2 className="text-lg md:text-xl">
        {t("Have a link already? Start there.", "লিংক আছে? সেখান থেকেই শুরু করুন।")}
      </h2>
      <p className="mt-2 text-muted">
        {t(
          "Paste any Japanese product link and you get the full price in Taka before you pay anything.",
          "যেকোনো জাপানি পণ্যের লিংক দিন — কিছু পে করার আগেই টাকায় পুরো দাম দেখবেন।",
        )}
      </p>
      <div className="mt-5 flex flex-wrap items-center justify-center gap-x-6 gap-y-2">
        <Link to={proxyPaths.request} className={buttonClass("proxy")}>
          <Link2 size={18} aria-hidden="true" />
          {t("Paste a Japanese link", "জাপানি লিংক দিন")}
        </Link>
        <Link
          to={shopPaths.home}
          className="inline-flex min-h-11 items-center font-semibold underline underline-offset-4 hover:no-underline"
        >
          {t("Or browse stock in Bangladesh", "অথবা বাংলাদেশের স্টক দেখুন")}
        </Link>
      </div>
      {(bdPhone || jpWhatsApp) && (
        <p className="mt-6 text-muted text-sm">
          {t("Questions?", "প্রশ্ন আছে?")}{" "}
          {[bdPhone && `WhatsApp ${bdPhone}`, jpWhatsApp && `${t("Japan", "জাপান")} ${jpWhatsApp}`]
            .filter(Boolean)
            .join(" · ")}
        </p>
      )}
    </section>
  );
}

/** Opens the public tracking page. */
function HomeTrackForm() {
  // Gives the field no value and no change handler, so typing doesn't render the section again.
  // The submit handler comes from a hook that is called inside the markup below; it must therefore
  // run on every render and can't be moved behind a condition. The placeholder shows both accepted
  // forms, a phone number and an order number with its leading #.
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
        <TextField
          name="order"
          autoComplete="off"
          aria-label={t("Phone number or order number", "ফোন নম্বর বা অর্ডার নম্বর")}
          placeholder={`01700000000${t(" or ", " বা ")}#AB12CD34`}
          className="min-w-0 grow text-left"
        />
        <button type="submit" className={`${buttonClass()} shrink-0`}>
          <Search size={18} aria-hidden="true" />
          {t("Track", "ট্র্যাক করুন")}
        </button>
      </div>
    </form>
  );
}
