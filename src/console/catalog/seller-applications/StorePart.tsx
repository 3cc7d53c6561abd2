/*
 * Shows what the applicant said about the store and the goods, or a single sentence if there was
 * no application form. The main questions keep their row with a dash when unanswered, so a gap is
 * noticed, while the two optional remarks disappear when empty.
 */
import type { Applicant } from "../../../seller/review-application";
import { ReviewPart } from "./IdentityParts";

export function StorePart({ application }: { application: Applicant["sellerApplication"] }) {
  // Returning here means that the fields below can be read without further null checks.
  if (!application) {
    return (
      <ReviewPart title="Store & products">
        <p className="text-console-muted">Quick access request — no application form.</p>
      </ReviewPart>
    );
  }
  const { profileType, availability, categoriesSummary, productsDescription } = application;
  const { deliveryNotes, additionalInfo } = application;
  // The categories arrive as one comma-separated text. "Shoes, , Bags" becomes "Shoes" and "Bags":
  // trimming comes before the filter, so that a part made only of spaces is dropped as well. An
  // empty text gives an empty list and therefore a dash.
  const categories = categoriesSummary
    .split(",")
    .map((name) => name.trim())
    .filter(Boolean);
  return (
    <ReviewPart title="Store & products">
      <dl className="grid gap-x-4 gap-y-2 sm:grid-cols-[9rem_minmax(0,1fr)]">
        <Fact label="Selling as">{profileType || "—"}</Fact>
        <Fact label="Stock updates">{availability || "—"}</Fact>
        <Fact label="Categories">
          {categories.length > 0 ? (
            <span className="flex flex-wrap gap-1.5">
              {categories.map((name) => (
                <span key={name} className="rounded-full bg-[#FFF7D6] px-2.5 py-0.5 text-xs">
                  {name}
                </span>
              ))}
            </span>
          ) : (
            "—"
          )}
        </Fact>
        <Fact label="Products">{productsDescription || "—"}</Fact>
        {deliveryNotes && <Fact label="Packing & delivery">{deliveryNotes}</Fact>}
        {additionalInfo && <Fact label="Anything else">{additionalInfo}</Fact>}
      </dl>
    </ReviewPart>
  );
}

/**
 * Returns a fragment instead of a wrapper element, because dt and dd must be direct children of
 * the grid to fall into its two columns.
 */
const Fact = ({ label, children }: { label: string; children: React.ReactNode }) => (
  <>
    <dt className="text-console-muted">{label}</dt>
    <dd className="whitespace-pre-line text-console-heading">{children}</dd>
  </>
);
