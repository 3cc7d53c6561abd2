/*
 * Shows the answers once more before sending and asks the seller to declare them accurate.
 * summaryOf turns the answers into titled cards of label and value pairs, ReviewSummaryCard draws
 * them, and an Edit button opens the step that has the same position as its card. The declaration
 * is the one answer changed here; the rest is read from the form.
 */
import { type Lang, useLang } from "../../base/lang";
import { Checkbox } from "../../widgets/Checkbox";
import { SELLER_ACCURACY_DECLARATION } from "../seller-application";
import { effectiveStockLocation, normalizeMobile } from "../seller-kyc";
import { type Answers, applicationOf } from "./application-steps";
import type { ApplicationState } from "./use-application";

/**
 * Stands in for a blank value, so that a row is not left looking broken.
 */
const NOTHING = "—";

/**
 * The label is also the React key of its row, so labels must differ within a card.
 */
type Row = [label: string, value: string];

/**
 * Blank parts vanish together with their comma: "House 5", " " and "Mirpur" give "House 5,
 * Mirpur".
 */
const joined = (...parts: string[]): string =>
  parts
    .map((part) => part.trim())
    .filter(Boolean)
    .join(", ");

/**
 * Either a number or a file counts as added. " 123 " reads "Added (123)" with or without a file, a
 * file alone reads "Added", and neither gives the "Not added" text.
 */
function licenceOf({ kyc, files }: Answers, t: Lang["t"]): string {
  const number = kyc.tradeLicenceNumber.trim();
  if (!number && !files.tradeLicence) return t("Not added (optional)", "দেওয়া হয়নি (না দিলেও চলে)");
  return number ? t(`Added (${number})`, `দেওয়া হয়েছে (${number})`) : t("Added", "দেওয়া হয়েছে");
}

/** All answers, grouped by step. */
function summaryOf(answers: Answers, { t, named, place }: Lang): { title: string; rows: Row[] }[] {
  // The categories picked from the list and the one typed in by hand are kept apart and join up in
  // one row below.
  const { kyc, files, categories, otherCategory } = answers;
  // The wizard sends the result of this same function, so the store, product and delivery rows
  // show what will be submitted.
  const app = applicationOf(answers);
  const stock = effectiveStockLocation(kyc);
  // The order of these cards is a contract: their index is passed to the form as the step to open,
  // so it must follow the order of the steps. A phone number that can't be normalised is shown as
  // typed, so the seller can spot the mistake. The stock address is spelled out when it differs
  // from the business address.
  return [
    {
      title: t("Store", "স্টোর"),
      rows: [
        [t("Store name", "স্টোরের নাম"), app.storeName],
        [t("Selling as", "বিক্রেতা"), named(app.profileType)],
        [
          t("Categories", "ক্যাটাগরি"),
          [...categories.map(named), otherCategory.trim()].filter(Boolean).join(", "),
        ],
      ],
    },
    {
      title: t("Owner & ID", "মালিক ও NID"),
      rows: [
        [t("Name (NID)", "নাম (NID)"), kyc.legalName],
        [t("NID number", "NID নম্বর"), kyc.nidNumber],
        [t("Mobile", "মোবাইল"), normalizeMobile(kyc.phone) ?? kyc.phone],
        ["WhatsApp", kyc.whatsapp || t("Same as mobile", "মোবাইল নম্বরই")],
        [
          t("NID photos", "NID-র ছবি"),
          files.nidFront && files.nidBack
            ? t("Front + back added", "দুই পাশই দেওয়া হয়েছে")
            : t("Missing", "দেওয়া হয়নি"),
        ],
        [t("Trade licence", "ট্রেড লাইসেন্স"), licenceOf(answers, t)],
      ],
    },
    {
      title: t("Address & stock", "ঠিকানা ও স্টক"),
      rows: [
        [
          t("Business", "ব্যবসা"),
          place(joined(kyc.businessAddress, kyc.businessArea, kyc.businessDistrict)),
        ],
        [
          t("Stock", "স্টক"),
          kyc.stockSameAsBusiness
            ? t("Same as business address", "ব্যবসার ঠিকানাতেই")
            : place(joined(stock.stockAddress, stock.stockArea, stock.stockDistrict)),
        ],
      ],
    },
    {
      title: t("Products", "পণ্য"),
      rows: [
        [t("Products", "পণ্য"), app.productsDescription],
        [t("Stock updates", "স্টকের হিসাব"), named(app.availability)],
        [t("Delivery", "ডেলিভারি"), app.deliveryNotes],
      ],
    },
  ];
}

type ReviewSummaryCardProps = { title: string; rows: Row[]; onEdit: () => void };

function ReviewSummaryCard({ title, rows, onEdit }: ReviewSummaryCardProps) {
  const { t } = useLang();
  // The visible button text is the same on all cards, so the aria-label adds the title. Line
  // breaks typed in a description survive through whitespace-pre-line, and a value of spaces alone
  // shows the dash.
  return (
    <section className="rounded-card border border-line px-4 pt-1 pb-4">
      <div className="flex items-center justify-between">
        <h4 className="font-semibold">{title}</h4>
        <button
          type="button"
          aria-label={t(`Edit ${title}`, `${title} বদলান`)}
          onClick={onEdit}
          className="-mr-2 min-h-11 px-2 font-semibold text-sm underline hover:no-underline"
        >
          {t("Edit", "বদলান")}
        </button>
      </div>
      <dl className="grid gap-2 text-sm">
        {rows.map(([label, value]) => (
          <div key={label} className="grid grid-cols-[6.5rem_minmax(0,1fr)] gap-3">
            <dt className="text-muted">{label}</dt>
            <dd className="whitespace-pre-line">{value.trim() || NOTHING}</dd>
          </div>
        ))}
      </dl>
    </section>
  );
}

export function ReviewStep({ form }: { form: ApplicationState }) {
  // The whole language object is kept because summaryOf also needs named and place.
  const lang = useLang();
  const { t } = lang;
  const { answers, problems, setApp, open } = form;
  return (
    <>
      <div className="grid gap-4 xl:grid-cols-2">
        {summaryOf(answers, lang).map((card, step) => (
          <ReviewSummaryCard key={card.title} {...card} onEdit={() => open(step)} />
        ))}
      </div>
      <Checkbox
        checked={answers.app.accuracyDeclared}
        error={problems.accuracyDeclared}
        onChange={(accuracyDeclared) => setApp({ accuracyDeclared })}
      >
        {t(SELLER_ACCURACY_DECLARATION, "এখানে দেওয়া সব তথ্য ঠিক।")}{" "}
        <span className="text-muted">
          {t(
            "I confirm the NID is mine and the documents are real.",
            "NID আমার নিজের, আর কাগজপত্র আসল।",
          )}
        </span>
      </Checkbox>
    </>
  );
}
