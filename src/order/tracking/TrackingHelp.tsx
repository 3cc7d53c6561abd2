/*
 * Closes the page with ways to reach support and a link to the orders of a signed-in customer. It
 * depends on neither the search nor its outcome, so it looks the same before a search, after a
 * result and after a failure. The notices above it rely on that place: one tells the visitor to
 * "message us below".
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { whatsappLink } from "../../lib/phone";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { SUPPORT_WHATSAPP_BD, SUPPORT_WHATSAPP_JP } from "../support-numbers";

/** Contact options for customers who need help with an order. */
export function TrackingHelp() {
  const { t } = useLang();
  // Put into both chat links as the opening message, in the language the page is shown in.
  const message = t(
    "Hello Zemora, I need help with my order.",
    "হ্যালো Zemora, আমার অর্ডার নিয়ে সাহায্য দরকার।",
  );
  // An entry whose number is empty gets no button, so one of the two support numbers can be left
  // unset. The label also serves as the React key, so the labels must stay different in both
  // languages.
  const chats = [
    { label: t("WhatsApp Bangladesh", "WhatsApp বাংলাদেশ"), number: SUPPORT_WHATSAPP_BD },
    { label: t("WhatsApp Japan", "WhatsApp জাপান"), number: SUPPORT_WHATSAPP_JP },
  ];
  return (
    <section className="mt-10 border-line border-t pt-6">
      <h2 className="text-base">
        {t("Can’t find it, or something looks wrong?", "খুঁজে পাচ্ছেন না, বা কিছু ঠিক মনে হচ্ছে না?")}
      </h2>
      <p className="mt-1 text-muted text-sm">
        {t(
          "Message us with your phone number. A real person on the Zemora team replies.",
          "আপনার ফোন নম্বর লিখে আমাদের মেসেজ দিন। Zemora টিমের একজন নিজে উত্তর দেবেন।",
        )}
      </p>
      <div className="mt-3 flex flex-wrap gap-2">
        {chats.map(
          ({ label, number }) =>
            number && (
              <ExternalLink
                key={label}
                href={whatsappLink(number, message)}
                className={buttonClass("plain")}
              >
                {label}
              </ExternalLink>
            ),
        )}
      </div>
      <Link
        to={accountPaths.orders}
        className="mt-2 inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline"
      >
        {t("Signed in? See your orders", "সাইন ইন করা আছে? আপনার অর্ডারগুলো দেখুন")}
      </Link>
    </section>
  );
}
