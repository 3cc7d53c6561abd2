import { Check } from "lucide-react";
import { buildEnquiryWhatsAppText, type EnquiryForm } from "../../quotation/business/enquiry-form";
import { WhatsAppDesk } from "./B2BActions";

/** Stands in the form's place once it is sent. */
export const EnquiryReceived = ({ form }: { form: EnquiryForm }) => (
  <div role="status" className="flex flex-col items-center py-10 text-center">
    <span className="flex size-14 items-center justify-center rounded-full bg-b2b text-white">
      <Check size={28} strokeWidth={2.5} aria-hidden="true" />
    </span>
    <h3 className="mt-5 text-lg">Enquiry received</h3>
    <p className="mt-2 mb-6 max-w-md text-pretty text-b2b-muted">
      Thank you, {form.name.split(" ")[0] || "there"}. The Zemora B2B desk will contact you to
      discuss your terms.
    </p>
    <WhatsAppDesk look="outlined" text={buildEnquiryWhatsAppText(form)}>
      Also send it on WhatsApp
    </WhatsAppDesk>
  </div>
);
