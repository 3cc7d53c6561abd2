import { Circle, CircleCheck } from "lucide-react";
import { CONTACT_INFO } from "../../base/contact-info";
import { readablePhone } from "../../lib/phone";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { normalizeBdMobile, validateKycForm } from "../seller-kyc";
import { type Answers, applicationOf, type StepKey } from "./application-steps";

const WHY = "Why we ask";

const STEP_HELP: Record<StepKey, { title: string; text: string }> = {
  store: {
    title: WHY,
    text: "Your store name is shown on every product. The categories tell the review team what to check and where your products appear.",
  },
  owner: {
    title: WHY,
    text: "Every seller is checked before selling, so buyers can trust Zem Shop. Your NID and phone are private — only the Zemora review team sees them.",
  },
  address: {
    title: WHY,
    text: "Zemora plans pickup and delivery from where your stock is kept. Buyers only see your district.",
  },
  products: {
    title: WHY,
    text: "A short, honest description helps Zemora approve you faster and tells us how you keep stock correct.",
  },
  review: {
    title: "Before you send",
    text: "Check that your name matches your NID. After you send, Zemora reviews it and may call or WhatsApp you.",
  },
};

type ChecklistItem = { label: string; isDone: boolean; optional?: boolean };

function checklistOf(answers: Answers): ChecklistItem[] {
  const { kyc, files } = answers;
  const { storeName, categoriesSummary, productsDescription } = applicationOf(answers);
  return [
    {
      label: "Store name and what you sell",
      isDone: Boolean(storeName.trim() && categoriesSummary),
    },
    { label: "Your NID number", isDone: Boolean(kyc.nidNumber.trim()) },
    {
      label: "Photos of your NID — both sides",
      isDone: Boolean(files.nidFront && files.nidBack),
    },
    { label: "A Bangladeshi mobile number", isDone: normalizeBdMobile(kyc.phone) !== null },
    {
      label: "Business and stock address",
      isDone: Object.keys(validateKycForm(kyc, files, "address")).length === 0,
    },
    {
      label: "A short description of your products",
      isDone: Boolean(productsDescription.trim()),
    },
    {
      label: "Trade licence",
      isDone: Boolean(files.tradeLicence || kyc.tradeLicenceNumber.trim()),
      optional: true,
    },
  ];
}

const LINK = "inline-flex min-h-11 items-center font-medium underline hover:no-underline";

type ApplicationHelpPanelProps = {
  step: StepKey;
  answers: Answers;
  isDraftSaved: boolean;
  onStartOver: () => void;
};

export function ApplicationHelpPanel({
  step,
  answers,
  isDraftSaved,
  onStartOver,
}: ApplicationHelpPanelProps) {
  const { title, text } = STEP_HELP[step];
  const { jpWhatsApp, jpWhatsAppHref, bdPhone, bdPhoneHref, email } = CONTACT_INFO;
  return (
    <aside className="grid gap-5 self-start rounded-card border border-line bg-alt p-4 text-sm lg:sticky lg:top-36">
      <section>
        <h3 className="text-base">Keep these ready</h3>
        <ul className="mt-2 grid gap-2">
          {checklistOf(answers).map(({ label, isDone, optional }) => {
            const Mark = isDone ? CircleCheck : Circle;
            return (
              <li key={label} className="flex gap-2">
                <Mark
                  size={18}
                  aria-hidden="true"
                  className={`mt-px shrink-0 ${isDone ? "text-success" : "text-muted"}`}
                />
                <span>
                  {label}
                  {optional && " (optional)"}
                  <span className="sr-only">{isDone ? " — done" : " — not yet"}</span>
                </span>
              </li>
            );
          })}
        </ul>
      </section>
      <section>
        <h3 className="text-base">{title}</h3>
        <p className="mt-1 text-muted">{text}</p>
      </section>
      <section>
        <h3 className="text-base">Need help?</h3>
        <div className="flex flex-col">
          {jpWhatsAppHref && (
            <ExternalLink href={jpWhatsAppHref} className={LINK}>
              WhatsApp {readablePhone(jpWhatsApp)}
            </ExternalLink>
          )}
          {bdPhoneHref && (
            <a href={bdPhoneHref} className={LINK}>
              Call {bdPhone}
            </a>
          )}
          {email && <p>Or email {email}</p>}
        </div>
      </section>
      {isDraftSaved && (
        <section className="border-line border-t pt-4">
          <p className="text-muted">
            Your answers are saved on this device, so you can come back later. Your NID number,
            licence number and photos are not saved — add them again if you return.
          </p>
          <button
            type="button"
            onClick={onStartOver}
            className={`mt-3 ${buttonClass("plain", "small")}`}
          >
            Start over
          </button>
        </section>
      )}
    </aside>
  );
}
