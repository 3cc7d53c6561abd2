/*
 * Lays out the identity and address sections of a review from the applicant's KYC record. A null
 * record means that no documents were handed in, and both sections then show a short substitute.
 * ReviewPart supplies the common heading and spacing, also for the store section in its own file.
 */
import type { ReactNode } from "react";
import type { SellerKyc } from "../../../seller/seller-kyc";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { KycDocumentTile } from "./KycDocumentTile";

/**
 * The title is an h3 because it sits below the h2 with the store name in the review panel.
 */
export const ReviewPart = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="grid grid-cols-1 content-start gap-2">
    <h3 className="font-bold text-console-heading text-sm">{title}</h3>
    {children}
  </section>
);

/**
 * Empty names and phone numbers become a dash so that a gap is noticed. The trade licence is
 * optional: its row is always there and says so when no number was given, whereas its tile appears
 * only if a file path exists. Number and file are tested separately, so either can be shown
 * without the other.
 */
export const IdentityPart = ({ kyc }: { kyc: SellerKyc | null }) => (
  <ReviewPart title="Identity">
    {kyc ? (
      <>
        <div>
          <DetailRow label="Name on NID" value={kyc.legalName || "—"} />
          <DetailRow
            label="NID number"
            value={<span className="font-mono">{kyc.nidNumber}</span>}
          />
          <DetailRow label="Mobile" value={kyc.phone || "—"} />
          <DetailRow label="WhatsApp" value={kyc.whatsapp || "—"} />
        </div>
        <div className="grid grid-cols-2 gap-3">
          <KycDocumentTile label="NID front" path={kyc.nidFrontPath} />
          <KycDocumentTile label="NID back" path={kyc.nidBackPath} />
        </div>
        <DetailRow
          label="Trade licence no."
          value={kyc.tradeLicenceNumber || "Not given (optional)"}
        />
        {kyc.tradeLicencePath && (
          <div className="grid grid-cols-2 gap-3">
            <KycDocumentTile label="Trade licence" path={kyc.tradeLicencePath} />
          </div>
        )}
      </>
    ) : (
      <p className="text-console-muted">Not provided.</p>
    )}
  </ReviewPart>
);

type AddressPartProps = {
  /**
   * Null for applicants who handed in no documents.
   */
  kyc: SellerKyc | null;
  /** From the application, for applicants without documents. */
  district: string;
};

/** Addresses of the applicant and of the warehouse. */
export const AddressPart = ({ kyc, district }: AddressPartProps) => (
  <ReviewPart title="Address & stock location">
    {kyc ? (
      <>
        <ApplicantAddressBlock
          label="Business address"
          district={kyc.businessDistrict}
          area={kyc.businessArea}
          address={kyc.businessAddress}
        />
        {kyc.stockSameAsBusiness ? (
          <p>
            <b>Stock location:</b> same as business address.
          </p>
        ) : (
          <ApplicantAddressBlock
            label="Stock location"
            district={kyc.stockDistrict}
            area={kyc.stockArea}
            address={kyc.stockAddress}
          />
        )}
      </>
    ) : (
      <DetailRow label="District" value={district || "—"} />
    )}
  </ReviewPart>
);

/**
 * Parts of one address; an empty string stands for a part that was not given.
 */
type ApplicantAddressBlockProps = {
  label: string;
  district: string;
  area: string;
  address: string;
};

/** An address with a link to a map. */
function ApplicantAddressBlock({ label, district, area, address }: ApplicantAddressBlockProps) {
  // Runs from the most specific part to the widest and skips the empty ones: "House 4", "" and
  // "Dhaka" become "House 4, Dhaka". If nothing remains, place is "" and the link is not rendered,
  // since it would only search for the country.
  const place = [address, area, district].filter(Boolean).join(", ");
  // URLSearchParams encodes the address, so an "&" or "#" typed by the applicant stays within the
  // search text instead of cutting the link short. The country is added to keep the search from
  // landing on a place of the same name elsewhere.
  const query = new URLSearchParams({ api: "1", query: `${place}, Bangladesh` });
  // The address keeps the line breaks the applicant typed, which is what whitespace-pre-line is
  // for.
  return (
    <div>
      <p className="text-console-muted text-xs">{label}</p>
      <p className="font-medium text-console-heading">
        {area || "—"}, {district || "—"}
      </p>
      <p className="whitespace-pre-line">{address || "—"}</p>
      {place && (
        <a
          href={`https://www.google.com/maps/search/?${query}`}
          target="_blank"
          rel="noopener noreferrer"
          className="inline-flex min-h-9 items-center font-medium text-proxy underline"
        >
          Open in Google Maps
        </a>
      )}
    </div>
  );
}
