/*
 * Lists the stores as logo cards that lead out to each store's own site. The cards come from a
 * shared list, and the language hook chooses the headings, the store kinds and the logo
 * descriptions.
 */
import { SUPPORTED_STORES } from "../../banners/marketing-samples";
import { useLang } from "../../base/lang";
import { ExternalLink } from "../../widgets/ExternalLink";

/** The Japanese shops from which Zemora buys. */
export function SupportedStores() {
  // Store names are shown untranslated and also serve as list keys, so two stores can't share a
  // name.
  const { t, say } = useLang();
  // On phones the list is a strip that scrolls sideways, with cards 40% wide so that a third one
  // peeks in; from sm it becomes a grid. The seven columns taken at lg complete a twelve-column
  // row with the calculator's five. The scroll margin keeps the heading below the top edge after a
  // jump to this id.
  return (
    <div id="supported-stores" className="min-w-0 scroll-mt-36 lg:col-span-7">
      <h2 className="text-lg md:text-xl">{t("Where we buy for you", "যেখান থেকে আমরা কিনে দিই")}</h2>
      <p className="mt-1 text-muted max-md:text-sm">
        {t(
          "Zemora buys from almost any Japanese online store, auction or second-hand shop — these are the ones our customers use most.",
          "জাপানের প্রায় সব অনলাইন শপ, নিলাম আর পুরোনো জিনিসের দোকান থেকে Zemora কিনে দেয়। কাস্টমাররা এগুলো থেকেই বেশি কেনেন।",
        )}
      </p>
      <ul className="-mx-4 mt-4 flex snap-x scroll-px-4 gap-3 overflow-x-auto px-4 [contain:paint] [scrollbar-width:none] *:w-[40%] *:shrink-0 *:snap-start sm:mx-0 sm:grid sm:grid-cols-3 sm:overflow-visible sm:px-0 sm:[contain:none] sm:*:w-auto xl:grid-cols-4">
        {SUPPORTED_STORES.map(({ name, kind, logo, url }) => (
          <li key={name}>
            <ExternalLink
              href={url}
              className="group flex h-full flex-col items-center rounded-card border border-line bg-white p-3 text-center transition-colors hover:border-ink"
            >
              <img
                src={logo}
                alt={t(`${name} logo`, `${name}-এর লোগো`)}
                loading="lazy"
                className="h-9 w-full object-contain"
              />
              <span className="mt-2 font-semibold text-sm">{name}</span>
              <span className="text-muted text-xs">{say(kind)}</span>
              <span className="mt-auto pt-2 font-semibold text-proxy-ink text-xs group-hover:underline">
                {t("Browse Store →", "শপ দেখুন →")}
                <span className="sr-only">{t(` (opens ${name})`, ` (${name} খুলবে)`)}</span>
              </span>
            </ExternalLink>
          </li>
        ))}
      </ul>
    </div>
  );
}
