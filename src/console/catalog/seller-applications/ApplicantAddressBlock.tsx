/**
 * Renders a labelled address with dashes for missing parts, and a Google Maps search link as long
 * as at least one part is filled in.
 */
type ApplicantAddressBlockProps = {
  label: string;
  district: string;
  area: string;
  address: string;
};

/** An address, with the way to look at it on a map. */
export function ApplicantAddressBlock({
  label,
  district,
  area,
  address,
}: ApplicantAddressBlockProps) {
  // Empty parts are dropped first, so "12 Lake Road", "" and "Dhaka" give "12 Lake Road, Dhaka"
  // without a doubled comma. With all three empty, place is "" and the link is left out.
  const place = [address, area, district].filter(Boolean).join(", ");
  const query = new URLSearchParams({ api: "1", query: `${place}, Bangladesh` });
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
