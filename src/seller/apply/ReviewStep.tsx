import { CheckboxField } from "../../widgets/CheckboxField";
import { SELLER_ACCURACY_DECLARATION } from "../seller-application";
import { effectiveStockLocation, normalizeBdMobile } from "../seller-kyc";
import { type Answers, applicationOf } from "./application-steps";
import type { ApplicationState } from "./use-application";

const NOTHING = "—";

type Row = [label: string, value: string];

const place = (...parts: string[]): string =>
  parts
    .map((part) => part.trim())
    .filter(Boolean)
    .join(", ");

function licenceOf({ kyc, files }: Answers): string {
  const number = kyc.tradeLicenceNumber.trim();
  if (!number && !files.tradeLicence) return "Not added (optional)";
  return number ? `Added (${number})` : "Added";
}

/** What was answered, step by step. */
function summaryOf(answers: Answers): { title: string; rows: Row[] }[] {
  const { kyc, files } = answers;
  const app = applicationOf(answers);
  const stock = effectiveStockLocation(kyc);
  return [
    {
      title: "Store",
      rows: [
        ["Store name", app.storeName],
        ["Selling as", app.profileType],
        ["Categories", app.categoriesSummary],
      ],
    },
    {
      title: "Owner & ID",
      rows: [
        ["Name (NID)", kyc.legalName],
        ["NID number", kyc.nidNumber],
        ["Mobile", normalizeBdMobile(kyc.phone) ?? kyc.phone],
        ["WhatsApp", kyc.whatsapp || "Same as mobile"],
        ["NID photos", files.nidFront && files.nidBack ? "Front + back added" : "Missing"],
        ["Trade licence", licenceOf(answers)],
      ],
    },
    {
      title: "Address & stock",
      rows: [
        ["Business", place(kyc.businessAddress, kyc.businessArea, kyc.businessDistrict)],
        [
          "Stock",
          kyc.stockSameAsBusiness
            ? "Same as business address"
            : place(stock.stockAddress, stock.stockArea, stock.stockDistrict),
        ],
      ],
    },
    {
      title: "Products",
      rows: [
        ["Products", app.productsDescription],
        ["Stock updates", app.availability],
        ["Delivery", app.deliveryNotes],
      ],
    },
  ];
}

type ReviewSummaryCardProps = { title: string; rows: Row[]; onEdit: () => void };

const ReviewSummaryCard = ({ title, rows, onEdit }: ReviewSummaryCardProps) => (
  <section className="rounded-card border border-line px-4 pt-1 pb-4">
    <div className="flex items-center justify-between">
      <h4 className="font-semibold">{title}</h4>
      <button
        type="button"
        aria-label={`Edit ${title}`}
        onClick={onEdit}
        className="-mr-2 min-h-11 px-2 font-semibold text-sm underline hover:no-underline"
      >
        Edit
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

export function ReviewStep({ form }: { form: ApplicationState }) {
  const { answers, problems, setApp, open } = form;
  return (
    <>
      <div className="grid gap-4 xl:grid-cols-2">
        {summaryOf(answers).map((card, step) => (
          <ReviewSummaryCard key={card.title} {...card} onEdit={() => open(step)} />
        ))}
      </div>
      <CheckboxField
        checked={answers.app.accuracyDeclared}
        error={problems.accuracyDeclared}
        onChange={({ target }) => setApp({ accuracyDeclared: target.checked })}
      >
        {SELLER_ACCURACY_DECLARATION}{" "}
        <span className="text-muted">I confirm the NID is mine and the documents are real.</span>
      </CheckboxField>
    </>
  );
}
