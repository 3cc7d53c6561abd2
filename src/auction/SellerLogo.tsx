/**
 * Draws a round store logo that is decoration for screen readers: the image has an empty alt text
 * and the letter is hidden.
 */
type SellerLogoProps = { logoUrl?: string | undefined; name: string; className?: string };

/** The store's logo, or else the first letter of its name. */
export function SellerLogo({ logoUrl, name, className = "size-12 text-lg" }: SellerLogoProps) {
  // A given `className` replaces the default size and must bring its own.
  const look = `shrink-0 rounded-full border border-line ${className}`;
  if (logoUrl) return <img src={logoUrl} alt="" className={`object-cover ${look}`} />;
  return (
    <span
      aria-hidden="true"
      className={`flex items-center justify-center bg-auction-tint font-bold text-auction-ink ${look}`}
    >
      {[...name.trim()][0]?.toUpperCase()}
    </span>
  );
}
