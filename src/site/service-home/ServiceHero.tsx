/*
 * Opens a service's home page with its description, a search field, ready-made searches and its
 * main points. All words come from SERVICE_HOME_CONTENT and all colours from SERVICE_THEME, so the
 * services share one layout. A search leaves for the results page and takes the service along as
 * its origin, not as its scope; a pasted shop link goes to the request page instead.
 */
import { Search } from "lucide-react";
import type { FormEvent } from "react";
import { Link, useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import type { ServiceKind } from "../../base/services";
import { SERVICE_THEME } from "../../base/tokens";
import { looksLikeShopLink, requestFromLink, searchAddress } from "../../shop/search-address";
import { buttonClass } from "../../widgets/button-class";
import { SERVICE_HOME_CONTENT } from "./service-home-content";

/** The service's description, with a search field for all three services. */
export function ServiceHero({ service }: { service: ServiceKind }) {
  const navigate = useNavigate();
  const { t, say } = useLang();
  // `label` and `host` are shown as they are in both languages. The other texts come in two
  // languages and need say().
  const { label, host, h1, sub, placeholder, points, quickSearches } =
    SERVICE_HOME_CONTENT[service];
  // The colours depend on the service at run time, so they are set as inline styles instead of
  // class names.
  const colors = SERVICE_THEME[service];

  function submit(event: FormEvent<HTMLFormElement>) {
    // Otherwise the browser would send the form itself and load the page anew.
    event.preventDefault();
    // The field keeps its own text, so its value is read from the form by the name "q"; renaming
    // the input would break this. String() is there for the type, as a form entry could also be a
    // file or missing.
    const typed = String(new FormData(event.currentTarget).get("q")).trim();
    // Blanks alone do nothing, and the visitor stays here.
    if (!typed) return;
    // No `in` is given, so all services are searched. "watch" typed on the Zem Proxy home page
    // leads to "?q=watch&from=proxy", where the picks come before the lots.
    navigate(
      looksLikeShopLink(typed)
        ? requestFromLink(typed)
        : searchAddress({ q: typed, from: service }),
    );
  }

  // The quick searches show the visitor's language but search for the English word, so both
  // languages find the same. The English texts also serve as React keys, so they must differ
  // within each list. On phones the button shows an icon, while its word remains for screen
  // readers.
  return (
    <section className="border-b" style={{ background: colors.tint, borderColor: colors.border }}>
      <div className="mx-auto grid max-w-content gap-6 px-4 py-6 md:px-6 lg:grid-cols-[minmax(0,1fr)_18rem] lg:gap-12 lg:py-12">
        <div className="min-w-0">
          <p
            className="inline-block rounded-full px-3 py-1 font-semibold text-xs"
            style={{ background: colors.solid, color: colors.onSolid }}
          >
            {label} · {host}
          </p>
          <h1 className="mt-3 text-xl md:text-2xl">{say(h1)}</h1>
          <p className="mt-2 max-w-2xl text-muted">{say(sub)}</p>
          {/* biome-ignore lint/a11y/useSemanticElements: older phones don't know the element <search>. */}
          <form
            role="search"
            onSubmit={submit}
            className="mt-5 flex max-w-2xl rounded-card border-2 bg-white p-1 focus-within:ring-2 focus-within:ring-focus"
            style={{ borderColor: colors.solid }}
          >
            <input
              name="q"
              aria-label={t("Search Zemora", "Zemora-এ খুঁজুন")}
              placeholder={say(placeholder)}
              autoComplete="off"
              enterKeyHint="search"
              className="min-w-0 flex-1 text-ellipsis bg-transparent px-3 outline-none placeholder:text-muted max-sm:placeholder:text-sm"
            />
            <button
              type="submit"
              className={`${buttonClass(service)} rounded-[7px]! max-sm:px-3.5!`}
            >
              <Search size={18} aria-hidden="true" className="sm:hidden" />
              <span className="max-sm:sr-only">{t("Search", "খুঁজুন")}</span>
            </button>
          </form>
          <p className="mt-2 text-muted text-xs">
            {t(
              "Searches Zem Shop, the Zem Proxy shop and Zem Auction together.",
              "Zem Shop, Zem Proxy আর Zem Auction-এ একসাথে খুঁজবে।",
            )}
          </p>
          <div className="mt-1 flex flex-wrap gap-x-4">
            {quickSearches.map((word) => (
              <Link
                key={word.en}
                to={searchAddress({ q: word.en, from: service })}
                className="inline-flex min-h-11 items-center font-medium text-sm underline decoration-line-strong underline-offset-4 hover:decoration-ink"
              >
                {say(word)}
              </Link>
            ))}
          </div>
        </div>
        <ul className="grid grid-cols-[repeat(auto-fit,minmax(6rem,1fr))] gap-2 lg:grid-cols-1 lg:gap-3">
          {points.map(({ icon: Icon, title, body }) => (
            <li
              key={title.en}
              className="flex flex-col gap-2 rounded-card border bg-white p-3 lg:flex-row lg:items-center lg:gap-3 lg:p-4"
              style={{ borderColor: colors.border }}
            >
              <Icon size={22} color={colors.ink} aria-hidden="true" className="shrink-0" />
              <span>
                <b className="block text-sm">{say(title)}</b>
                <span className="block text-muted text-xs">{say(body)}</span>
              </span>
            </li>
          ))}
        </ul>
      </div>
    </section>
  );
}
