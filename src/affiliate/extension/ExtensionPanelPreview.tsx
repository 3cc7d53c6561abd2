/*
 * Draws a fixed sample of a seller listing a watch in an auction, built from markup so that it
 * needs no image file. It takes no props and holds no state, and what look like buttons and tabs
 * are spans that do nothing. Hence it is hidden from screen readers and its text can't be
 * selected. The text is in English whatever the site's language, which lang="en" declares. Of the
 * four photo tiles, those at 0 to 2 get the purple border of a chosen photo, and only the first
 * has a label.
 */
import { LogoMark } from "../../base/Logo";

/**
 * Pairs of label and value, shown in this order. The label is also the React key, so no two pairs
 * may share one.
 */
const FIELDS = [
  ["Item is in", "Japan — I sell from Japan (yen)"],
  ["Starting price (¥)", "20,000"],
  ["Prefecture", "Hyogo"],
];

/**
 * Holds only what both buttons share. The fill and the text colour are left to each of them, so
 * that one looks plain and the other filled.
 */
const BUTTON = "flex-1 rounded-card border border-[#5b21b6] py-2 text-center font-semibold";

/** A picture of the extension's panel next to a shop's page, for wide screens. */
export const ExtensionPanelPreview = () => (
  <div
    lang="en"
    aria-hidden="true"
    className="select-none rounded-card border border-line-strong bg-alt p-4 text-xs max-lg:hidden"
  >
    <div className="flex items-center gap-2">
      <LogoMark size={32} />
      <div className="grow">
        <p className="font-bold font-display text-sm">Zemora</p>
        <p className="text-muted">Deravu & Vizi</p>
      </div>
      <span className="rounded-full bg-[#5b21b6] px-2 py-0.5 font-semibold text-white">Seller</span>
    </div>
    <div className="mt-4 grid grid-cols-4 gap-2">
      {["Cover", "", "", ""].map((mark, at) => (
        <span
          // biome-ignore lint/suspicious/noArrayIndexKey: four tiles that never change.
          key={at}
          className={`flex aspect-square items-end rounded-card bg-line p-1 ${at < 3 ? "border-2 border-[#5b21b6]" : ""}`}
        >
          {mark && <span className="rounded-sm bg-ink px-1 text-white">{mark}</span>}
        </span>
      ))}
    </div>
    <p className="mt-3 font-semibold text-sm">SEIKO 5 Sports SBSA253 Automatic</p>
    <p className="text-muted">¥38,500 · Rakuten</p>
    <div className="mt-3 flex rounded-card bg-line p-1 text-center font-semibold">
      {["Proxy", "Zem Shop", "Auction"].map((service) => (
        <span
          key={service}
          className={`flex-1 py-1 ${service === "Auction" ? "rounded-card bg-white" : "text-muted"}`}
        >
          {service}
        </span>
      ))}
    </div>
    <dl className="mt-3 grid gap-2">
      {FIELDS.map(([label, value]) => (
        <div key={label} className="rounded-card border border-line bg-white px-3 py-1.5">
          <dt className="text-muted">{label}</dt>
          <dd className="font-medium">{value}</dd>
        </div>
      ))}
    </dl>
    <p className="mt-2 text-muted">Bidders see it in Taka at today’s Zemora rate</p>
    <div className="mt-3 flex gap-2">
      <span className={`${BUTTON} bg-white text-[#5b21b6]`}>Save draft</span>
      <span className={`${BUTTON} bg-[#5b21b6] text-white`}>Submit for review</span>
    </div>
  </div>
);
