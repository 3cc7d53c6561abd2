/*
 * Takes a link or words in one input, with all its texts in English. Each render looks for a link
 * in the text, and the result selects the icon, the button's label and what submitting does. A
 * link opens the request page; words go into state and appear in a panel of shop links. The shops
 * get the words exactly as typed, apart from spaces at either end.
 */
import { ArrowRight, Link2, Search } from "lucide-react";
import { type FormEvent, useState } from "react";
import { Link, useNavigate } from "react-router";
import { proxyPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { extractFirstUrl } from "../extract-first-url";
import { PROXY_STORE_SEARCHES } from "./store-searches";

/** Apps share a link with the item's name before it. Empty where there is none. */
function linkIn(text: string): string {
  const link = extractFirstUrl(text) ?? "";
  return link.includes(".") ? link : "";
}

/**
 * Encoding keeps a link's own "?", "&" and "#" inside the one parameter; otherwise the rest of the
 * link would be read as part of this address.
 */
const requestWith = (key: "url" | "title", text: string): string =>
  `${proxyPaths.request}?${key}=${encodeURIComponent(text)}`;

/** A link opens its price; words lead to the shops in Japan. */
export function LinkOrWords() {
  const navigate = useNavigate();
  const [text, setText] = useState("");
  // Holds the message itself; an empty string means that there is no problem, and the usual help
  // text shows instead.
  const [problem, setProblem] = useState("");
  /** What was searched for last. */
  const [words, setWords] = useState("");
  const link = linkIn(text);
  const Icon = link ? Link2 : Search;

  function submit(event: FormEvent) {
    // Keeps the browser from sending the form and reloading the page, which would discard the
    // state below.
    event.preventDefault();
    const typed = text.trim();
    // Text of nothing but spaces counts as empty too. The words of an earlier search are left as
    // they are.
    if (!typed) return setProblem("Paste a product link or type what you are looking for.");
    if (link) return navigate(requestWith("url", link));
    setProblem("");
    setWords(typed);
  }

  // The paragraph under the form stays in place and changes its text, colour and role, so the
  // input's description always points to what is shown. The panel needs submitted words and no
  // link in the input.
  return (
    <div className="mt-4 max-w-3xl">
      {/* biome-ignore lint/a11y/useSemanticElements: older phones don't know the element <search>. */}
      <form role="search" noValidate onSubmit={submit} className="flex flex-wrap gap-2">
        <div className="relative min-w-0 grow basis-72">
          <Icon
            size={20}
            aria-hidden="true"
            className="pointer-events-none absolute inset-y-0 left-3 my-auto text-muted"
          />
          <input
            type="text"
            aria-label="Paste a Japanese product link or type a product"
            aria-invalid={problem ? true : undefined}
            aria-describedby="link-or-words-help"
            placeholder="https://jp.mercari.com/item/… or Seiko 5 Sports, Anessa sunscreen…"
            enterKeyHint="go"
            autoComplete="off"
            value={text}
            onChange={({ target }) => {
              setText(target.value);
              // The message goes away with the first change, not only after a successful submit.
              setProblem("");
            }}
            className="h-12 w-full text-ellipsis rounded-card border-2 border-proxy bg-white pr-3 pl-10 text-base placeholder:text-muted focus-visible:outline-offset-0"
          />
        </div>
        <button type="submit" className={`${buttonClass("proxy")} h-12 grow sm:grow-0`}>
          {link ? "Get my quote" : "Find it in Japan"}
          <ArrowRight size={18} aria-hidden="true" />
        </button>
      </form>
      <p
        id="link-or-words-help"
        role={problem ? "alert" : undefined}
        className={`mt-2 text-sm ${problem ? "font-medium text-live" : "text-muted"}`}
      >
        {problem ||
          "A link opens your quote request straight away. Words show the item on the big Japanese stores — or Zemora can find it for you."}
      </p>
      {words && !link && <StorePanel words={words} />}
    </div>
  );
}

/**
 * Gets the submitted words rather than the live text, so its links don't change with every key.
 * The same words serve the shop searches and, as a title, the request page.
 */
const StorePanel = ({ words }: { words: string }) => (
  <section
    aria-label="Japanese stores"
    className="mt-3 rounded-card border border-proxy-line bg-white p-4 text-sm"
  >
    <p className="font-semibold">Search “{words}” in Japan:</p>
    <ul className="mt-2 flex flex-wrap gap-2">
      {PROXY_STORE_SEARCHES.map(({ name, search }) => (
        <li key={name}>
          <ExternalLink
            href={search(words)}
            className="inline-flex min-h-11 items-center rounded-full border border-line-strong px-4 font-medium hover:border-proxy hover:text-proxy-ink"
          >
            {name}
          </ExternalLink>
        </li>
      ))}
    </ul>
    <p className="mt-3 text-muted">
      Found it? Copy the item’s link and paste it above. Or{" "}
      <Link to={requestWith("title", words)} className="font-medium text-proxy-ink underline">
        ask Zemora to find “{words}” for you
      </Link>
      .
    </p>
  </section>
);
