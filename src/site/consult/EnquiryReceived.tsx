/*
 * Confirms a sent enquiry, greets the sender by name and offers the same enquiry as a ready-made
 * WhatsApp message.
 */
import { Check } from "lucide-react";
import { useLang } from "../../base/lang";
import { buildEnquiryWhatsAppText, type EnquiryForm } from "../../quotation/business/enquiry-form";
import { WhatsAppDesk } from "./B2BActions";

/** Stands in the form's place once it is sent. */
export function EnquiryReceived({ form }: { form: EnquiryForm }) {
  // English greets by first name and Bengali by the full name as typed. "Akash Roy" gives "Akash",
  // while an empty name or one with a leading space gives an empty first word and so "there". In
  // Bengali an empty name drops the comma as well.
  const { t } = useLang();
  return (
    <div role="status" className="flex flex-col items-center py-10 text-center">
      <span className="flex size-14 items-center justify-center rounded-full bg-b2b text-white">
        <Check size={28} strokeWidth={2.5} aria-hidden="true" />
      </span>
      <h3 className="mt-5 text-lg">{t("Enquiry received", "আপনার মেসেজ পেয়েছি")}</h3>
      <p className="mt-2 mb-6 max-w-md text-pretty text-b2b-muted">
        {t(
          `Thank you, ${form.name.split(" ")[0] || "there"}. The Zemora B2B desk will contact you to discuss your terms.`,
          `ধন্যবাদ${form.name && `, ${form.name}`}। শর্ত নিয়ে কথা বলতে Zemora B2B টিম আপনার সাথে যোগাযোগ করবে।`,
        )}
      </p>
      <WhatsAppDesk look="outlined" text={buildEnquiryWhatsAppText(form)}>
        {t("Also send it on WhatsApp", "WhatsApp-এও পাঠান")}
      </WhatsAppDesk>
    </div>
  );
}
