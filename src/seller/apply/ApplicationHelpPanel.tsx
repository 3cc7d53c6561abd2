/*
 * Shows a side panel next to the application form with a checklist, an explanation of the current
 * step and ways to get help. The checklist is worked out from the current answers on each render,
 * so it has no progress state that could drift from the form. The step key picks the explanation,
 * and the contact lines depend on which details are configured. The parent owns the answers and
 * the draft, and carries out "Start over" itself.
 */
import { Circle, CircleCheck } from "lucide-react";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { normalizeMobile, validateKycForm } from "../seller-kyc";
import { type Answers, applicationOf, type StepKey } from "./application-steps";

/**
 * Shared by the steps that explain a question. The review step has a heading of its own because it
 * asks for nothing new.
 */
const WHY: Bilingual = { en: "Why we ask", bn: "কেন জানতে চাই" };

/**
 * The Record type requires an entry for every StepKey, so a new step fails type checking until its
 * help is written.
 */
const STEP_HELP: Record<StepKey, { title: Bilingual; text: Bilingual }> = {
  store: {
    title: WHY,
    text: {
      en: "Your store name is shown on every product. The categories tell the review team what to check and where your products appear.",
      bn: "স্টোরের নাম প্রতিটি পণ্যে দেখা যায়। ক্যাটাগরি দেখে আমাদের টিম বোঝে কী যাচাই করতে হবে আর পণ্য কোথায় দেখাবে।",
    },
  },
  owner: {
    title: WHY,
    text: {
      en: "Every seller is checked before selling, so buyers can trust Zem Shop. Your NID and phone are private — only the Zemora review team sees them.",
      bn: "বিক্রির আগে প্রত্যেক বিক্রেতাকে যাচাই করা হয়, যাতে ক্রেতারা Zem Shop-এ ভরসা পান। আপনার NID ও ফোন নম্বর গোপন থাকে, শুধু Zemora-র টিম দেখে।",
    },
  },
  address: {
    title: WHY,
    text: {
      en: "Zemora plans pickup and delivery from where your stock is kept. Buyers only see your district.",
      bn: "পণ্য যেখানে থাকে, সেখান থেকেই নিয়ে ডেলিভারি দেওয়া হয়। ক্রেতারা শুধু আপনার জেলা দেখেন।",
    },
  },
  products: {
    title: WHY,
    text: {
      en: "A short, honest description helps Zemora approve you faster and tells us how you keep stock correct.",
      bn: "অল্প কথায় ঠিকঠাক লিখলে অনুমোদন তাড়াতাড়ি হয়। স্টকের হিসাব কীভাবে রাখেন, সেটিও বুঝতে পারি।",
    },
  },
  review: {
    title: { en: "Before you send", bn: "পাঠানোর আগে" },
    text: {
      en: "Check that your name matches your NID. After you send, Zemora reviews it and may call or WhatsApp you.",
      bn: "আপনার নাম NID-র সাথে মেলে কি না দেখুন। পাঠানোর পর Zemora দেখবে, দরকার হলে ফোন বা WhatsApp করবে।",
    },
  },
};

/**
 * The optional mark just adds a note to the label. It doesn't affect how isDone is worked out.
 */
type ChecklistItem = { label: Bilingual; isDone: boolean; optional?: boolean };

/**
 * Ticks show progress and don't replace validation. Several items check just that something was
 * entered: an NID number of any form counts as done, while one made of spaces is trimmed to
 * nothing and doesn't.
 */
function checklistOf(answers: Answers): ChecklistItem[] {
  const { kyc, files } = answers;
  // The store and product answers are taken from the assembled application, so the checklist
  // judges the same values that applicationOf produces.
  const { storeName, categoriesSummary, productsDescription } = applicationOf(answers);
  // NID photos need both sides, so one picture leaves the item open. A phone counts once
  // normalizeMobile accepts it, and the address once the "address" validation reports no problems,
  // so these two follow the rules in seller-kyc. For the trade licence either a file or a number
  // is enough.
  return [
    {
      label: { en: "Store name and what you sell", bn: "স্টোরের নাম ও কী বিক্রি করেন" },
      isDone: Boolean(storeName.trim() && categoriesSummary),
    },
    {
      label: { en: "Your NID number", bn: "আপনার NID নম্বর" },
      isDone: Boolean(kyc.nidNumber.trim()),
    },
    {
      label: { en: "Photos of your NID — both sides", bn: "NID-র দুই পাশের ছবি" },
      isDone: Boolean(files.nidFront && files.nidBack),
    },
    {
      label: { en: "A mobile number in Bangladesh or Japan", bn: "বাংলাদেশ বা জাপানের মোবাইল নম্বর" },
      isDone: normalizeMobile(kyc.phone) !== null,
    },
    {
      label: { en: "Business and stock address", bn: "ব্যবসা ও পণ্য রাখার ঠিকানা" },
      isDone: Object.keys(validateKycForm(kyc, files, "address")).length === 0,
    },
    {
      label: { en: "A short description of your products", bn: "পণ্যের ছোট বর্ণনা" },
      isDone: Boolean(productsDescription.trim()),
    },
    {
      label: { en: "Trade licence", bn: "ট্রেড লাইসেন্স" },
      isDone: Boolean(files.tradeLicence || kyc.tradeLicenceNumber.trim()),
      optional: true,
    },
  ];
}

/**
 * The minimum height of 11 spacing units is 44 pixels at the default font size, which makes the
 * links easy to tap on a phone.
 */
const LINK = "inline-flex min-h-11 items-center font-medium underline hover:no-underline";

type ApplicationHelpPanelProps = {
  step: StepKey;
  answers: Answers;
  /**
   * Controls whether the note about saved answers and the "Start over" button appear.
   */
  isDraftSaved: boolean;
  onStartOver: () => void;
};

export function ApplicationHelpPanel({
  step,
  answers,
  isDraftSaved,
  onStartOver,
}: ApplicationHelpPanelProps) {
  const { t, say } = useLang();
  const { title, text } = STEP_HELP[step];
  // Each contact line is rendered when its link or address is non-empty, so a blank entry leaves
  // no dead link behind.
  const { jpWhatsApp, jpWhatsAppHref, bdPhone, bdPhoneHref, email } = CONTACT_INFO;
  return (
    <aside className="grid gap-5 self-start rounded-card border border-line bg-alt p-4 text-sm lg:sticky lg:top-36">
      <section>
        <h3 className="text-base">{t("Keep these ready", "হাতের কাছে রাখুন")}</h3>
        <ul className="mt-2 grid gap-2">
          {checklistOf(answers).map(({ label, isDone, optional }) => {
            // The capital letter matters: JSX treats a lowercase tag as an HTML element, not as
            // the component held in the variable.
            const Mark = isDone ? CircleCheck : Circle;
            // The icon is hidden from screen readers, so the extra text says whether the item is
            // done. The English label serves as the key in both languages, which keeps rows in
            // place when the language changes and requires the labels to be distinct.
            return (
              <li key={label.en} className="flex gap-2">
                <Mark
                  size={18}
                  aria-hidden="true"
                  className={`mt-px shrink-0 ${isDone ? "text-success" : "text-muted"}`}
                />
                <span>
                  {say(label)}
                  {optional && t(" (optional)", " (না দিলেও চলে)")}
                  <span className="sr-only">
                    {isDone ? t(" — done", ": হয়েছে") : t(" — not yet", ": বাকি আছে")}
                  </span>
                </span>
              </li>
            );
          })}
        </ul>
      </section>
      <section>
        <h3 className="text-base">{say(title)}</h3>
        <p className="mt-1 text-muted">{say(text)}</p>
      </section>
      <section>
        <h3 className="text-base">{t("Need help?", "সাহায্য লাগবে?")}</h3>
        <div className="flex flex-col">
          {jpWhatsAppHref && (
            <ExternalLink href={jpWhatsAppHref} className={LINK}>
              WhatsApp {jpWhatsApp}
            </ExternalLink>
          )}
          {bdPhoneHref && (
            <a href={bdPhoneHref} className={LINK}>
              {t(`Call ${bdPhone}`, `ফোন করুন: ${bdPhone}`)}
            </a>
          )}
          {email && <p>{t(`Or email ${email}`, `অথবা ইমেইল করুন: ${email}`)}</p>}
        </div>
      </section>
      {isDraftSaved && (
        <section className="border-line border-t pt-4">
          <p className="text-muted">
            {t(
              "Your answers are saved on this device, so you can come back later. Your NID number, licence number and photos are not saved — add them again if you return.",
              "আপনার লেখা এই ফোন বা কম্পিউটারে থেকে যাবে, পরে এসে শেষ করতে পারবেন। NID নম্বর, লাইসেন্স নম্বর ও ছবি রাখা হয় না, ফিরে এলে আবার দিন।",
            )}
          </p>
          <button
            type="button"
            onClick={onStartOver}
            className={`mt-3 ${buttonClass("plain", "small")}`}
          >
            {t("Start over", "আবার শুরু করুন")}
          </button>
        </section>
      )}
    </aside>
  );
}
