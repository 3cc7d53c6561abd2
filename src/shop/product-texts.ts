const FEE_IN_BRACKETS = /[【［[(（][^】］\])）]*送料[^】］\])）]*[】］\])）]/g;
const FEE_WITH_AMOUNT =
  / ?[-–—|/,]? ?(?:free )?shipping ?[:：]? ?(?:[¥￥]|JPY ?)?\d[\d,]* ?(?:円|yen)? ?[~〜～]?/gi;
const FEE_WITHOUT_AMOUNT = / ?[-–—|/,]? ?(?:free shipping|送料(?:無料|込み?|別))/gi;

/** Removes notes about shipping fees that Japanese shops put into titles. */
export function cleanListingTitle(title: string | null | undefined): string {
  const whole = title?.trim() ?? "";
  const cleaned = whole
    .replace(/\s+/g, " ")
    .replace(FEE_IN_BRACKETS, " ")
    .replace(FEE_WITH_AMOUNT, " ")
    .replace(FEE_WITHOUT_AMOUNT, " ")
    .replace(/\s+/g, " ")
    .replace(/ ?[-–—|/,] ?$/, "")
    .trim();
  return cleaned || whole;
}

/** The title as shown to buyers. */
export const productTitle = ({ title }: { title: string }): string =>
  cleanListingTitle(title) || "Untitled product";

/** Capitalizes a brand typed in lower case: "acme-co ltd" becomes "Acme-Co Ltd". */
export function formatBrandName(brand: string | null | undefined): string {
  const name = brand?.trim() ?? "";
  if (/\p{Lu}/u.test(name)) return name;
  return name.replace(/(^|[\s-])([a-z])/g, (letter) => letter.toUpperCase());
}
