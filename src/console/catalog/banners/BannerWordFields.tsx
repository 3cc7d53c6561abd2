/*
 * Edits the banner's texts in two languages and its link. The text inputs are generated from one
 * table, and the link input suggests known pages through a `datalist`.
 */
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../../base/paths";
import { TextField } from "../../../widgets/TextField";
import { DEPARTMENT_PAGES } from "./banner-pages";
import { type BannerFieldsProps, EditorSection } from "./editor-parts";

/**
 * Each `name` must be a text field of the banner, since it is used both to read the draft and as
 * the key of the change. The editor drawer takes its labels from here too, so a field added here
 * appears in both places.
 */
export const WORDS = [
  { name: "headlineEn", label: "Headline (English)", maxLength: 120 },
  { name: "headlineBn", label: "Headline (বাংলা)", maxLength: 160 },
  { name: "subtextEn", label: "Short line (English)", maxLength: 240 },
  { name: "subtextBn", label: "Short line (বাংলা)", maxLength: 320 },
  { name: "ctaEn", label: "Button (English)", maxLength: 40, placeholder: "Shop now" },
  { name: "ctaBn", label: "Button (বাংলা)", maxLength: 60, placeholder: "এখনই কিনুন" },
] as const;

/**
 * Suggestions only; the input accepts other addresses as well.
 */
const LINKS = [
  shopPaths.home,
  proxyPaths.request,
  auctionPaths.home,
  sitePaths.trackOrder,
  ...DEPARTMENT_PAGES.map(({ page }) => page.path),
];

/**
 * `name` is taken out before the spread, so the input receives just the label, length limit and
 * placeholder.
 */
export const BannerWordFields = ({ draft, onChange }: BannerFieldsProps) => (
  <EditorSection
    title="Words on the banner"
    note="(optional — leave empty for a picture-only banner)"
  >
    {WORDS.map(({ name, ...field }) => (
      <TextField
        key={name}
        {...field}
        value={draft[name]}
        onChange={(text) => onChange({ [name]: text })}
      />
    ))}
    <TextField
      label="Button / banner link"
      placeholder="/devivor/category/health-beauty"
      list="banner-links"
      value={draft.ctaHref}
      onChange={(ctaHref) => onChange({ ctaHref })}
      hint="A Zemora page (starting with /) or a full https:// link. With no words, the whole banner becomes this link."
    />
    <datalist id="banner-links">
      {LINKS.map((link) => (
        <option key={link} value={link} />
      ))}
    </datalist>
  </EditorSection>
);
