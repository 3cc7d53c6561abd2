/*
 * Places the B2B enquiry form beside the contact details of the business and swaps it for a
 * confirmation once sent. The form's values live here in a draft, which startForm fills from the
 * page address, the signed-in account and whatever was kept earlier. BusinessEnquiryForm edits
 * that draft, and EnquiryReceived reads it afterwards for the greeting and the WhatsApp message.
 */
import { Check, Mail, Phone } from "lucide-react";
import { type ReactNode, useState } from "react";
import { useSearchParams } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { useDraftState } from "../../base/use-draft-state";
import { asRecord } from "../../lib/records";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { auth } from "../../platform/handles";
import {
  buildEnquiryWhatsAppText,
  EMPTY_ENQUIRY,
  type EnquiryForm,
} from "../../quotation/business/enquiry-form";
import { ExternalLink } from "../../widgets/ExternalLink";
import { WhatsAppIcon } from "../../widgets/WhatsAppIcon";
import { ENQUIRY_ID, WhatsAppDesk } from "./B2BActions";
import { BusinessEnquiryForm, ENQUIRY_TITLE_ID } from "./BusinessEnquiryForm";
import { COLUMN } from "./look";
import { SectionHeading } from "./SectionHeading";

/**
 * These are the contacts of the business. The list below leaves out a row whose number, link or
 * address is empty.
 */
const { bdPhone, bdPhoneHref, jpWhatsApp, jpWhatsAppHref, email } = CONTACT_INFO;

/**
 * Later spreads win: blanks first, then the item and account data, then the kept draft. If the
 * address names "drill" but the draft says "pens" under products, the form opens with "pens", so a
 * visitor's own typing is not overwritten.
 */
function startForm(item: string, kept: unknown): EnquiryForm {
  // Nobody may be signed in, hence the empty object. This email is the visitor's and hides the
  // business address of the same name within the function.
  const { displayName, email } = auth.currentUser ?? {};
  // The form's fields hold text, so a missing name or email becomes an empty string.
  const known = { products: item, name: displayName ?? "", email: email ?? "" };
  return { ...EMPTY_ENQUIRY, ...known, ...asRecord(kept) };
}

/** The section with the enquiry form for businesses. */
export function BusinessEnquirySection() {
  const { t } = useLang();
  const [query] = useSearchParams();
  // The callback receives the kept draft, if there is one, and returns the complete form to start
  // with.
  const typed = useDraftState("business enquiry", (kept) =>
    startForm(query.get("item") ?? "", kept),
  );
  const [isSent, setIsSent] = useState(false);
  // The ref sits on the box around both the form and the confirmation, so its element stays the
  // same when the content changes.
  const received = useOutcomeInView(isSent);

  return (
    <section
      id={ENQUIRY_ID}
      aria-labelledby={ENQUIRY_TITLE_ID}
      className={`grid scroll-mt-24 gap-x-14 gap-y-8 py-10 md:py-14 lg:grid-cols-[minmax(0,0.7fr)_minmax(0,1.3fr)] ${COLUMN}`}
    >
      <div>
        <SectionHeading
          eyebrow={t("Request your terms", "আপনার শর্ত জানুন")}
          title={t("Tell us about your business.", "আপনার ব্যবসার কথা জানান।")}
          text={t(
            "The Zemora B2B desk reviews every enquiry and contacts you on WhatsApp or phone to agree your price sheet.",
            "Zemora B2B টিম প্রতিটি মেসেজ দেখে। প্রাইস শিট ঠিক করতে WhatsApp বা ফোনে আপনার সাথে যোগাযোগ করবে।",
          )}
        />
        <ul className="mt-6 grid gap-1">
          {bdPhone && (
            <Contact icon={<Phone size={18} aria-hidden="true" />}>
              <a href={bdPhoneHref}>
                {t("Bangladesh", "বাংলাদেশ")} {bdPhone}
              </a>
            </Contact>
          )}
          {jpWhatsAppHref && (
            <Contact icon={<WhatsAppIcon />}>
              <ExternalLink href={jpWhatsAppHref}>
                {t("Japan (WhatsApp)", "জাপান (WhatsApp)")} {jpWhatsApp}
              </ExternalLink>
            </Contact>
          )}
          {email && (
            <Contact icon={<Mail size={18} aria-hidden="true" />}>
              <a href={`mailto:${email}?subject=${encodeURIComponent("Zemora B2B enquiry")}`}>
                {email}
              </a>
            </Contact>
          )}
        </ul>
      </div>
      <div
        ref={received}
        className="scroll-mt-24 rounded-card border md:scroll-mt-44 border-line p-5 md:p-6"
      >
        {isSent ? (
          <EnquiryReceived form={typed.value} />
        ) : (
          <BusinessEnquiryForm
            form={typed.value}
            onChange={(form) => typed.set(() => form)}
            onSent={() => {
              // Drops the kept draft, since the enquiry has gone out. The confirmation still takes
              // the name and the message from typed.value after this call.
              typed.forget();
              // Nothing here sets this back to false, so the form returns only when the section is
              // mounted afresh.
              setIsSent(true);
            }}
          />
        )}
      </div>
    </section>
  );
}

/**
 * The link inside stretches an invisible layer over the whole row, which is why the row is
 * positioned: a click on the icon or the gap follows the link too. It expects one link among its
 * children.
 */
const Contact = ({ icon, children }: { icon: ReactNode; children: ReactNode }) => (
  <li className="relative flex min-h-12 items-center gap-3 font-semibold text-sm hover:text-b2b-dark [&_a]:after:absolute [&_a]:after:inset-0">
    <span className="flex size-9 shrink-0 items-center justify-center rounded-full bg-b2b-tint text-b2b">
      {icon}
    </span>
    {children}
  </li>
);

/** Replaces the form after it was sent. */
function EnquiryReceived({ form }: { form: EnquiryForm }) {
  // English greets by the first word of the name, so "Zemora Fan" becomes "Zemora", and an empty
  // name becomes "there". Bengali uses the full name, and leaves out the comma as well when there
  // is none.
  const { t } = useLang();
  // The status role lets screen readers announce the confirmation. The WhatsApp button at its end
  // disappears when the business has no such number.
  return (
    <div role="status" className="flex flex-col items-center py-10 text-center">
      <span className="flex size-14 items-center justify-center rounded-full bg-b2b text-white">
        <Check size={28} strokeWidth={2.5} aria-hidden="true" />
      </span>
      <h3 className="mt-5 text-lg">{t("Enquiry received", "আপনার মেসেজ পেয়েছি")}</h3>
      <p className="mt-2 mb-6 max-w-md text-pretty text-muted">
        {t(
          `Thank you, ${form.name.split(" ")[0] || "there"}. The Zemora B2B desk will contact you to discuss your terms.`,
          `ধন্যবাদ${form.name && `, ${form.name}`}। শর্ত নিয়ে কথা বলতে Zemora B2B টিম আপনার সাথে যোগাযোগ করবে।`,
        )}
      </p>
      <WhatsAppDesk text={buildEnquiryWhatsAppText(form)}>
        {t("Also send it on WhatsApp", "WhatsApp-এও পাঠান")}
      </WhatsAppDesk>
    </div>
  );
}
