/*
 * Sorts one typed text into a link or words and acts on it when the form is submitted. The link is
 * worked out from the text on each render, so the icon, the button and the submit handler agree on
 * the case. A link leads to the request page. Words are kept in state and handed to a panel of
 * shop links, which can also pass them to the request page as a title.
 */
import { ArrowRight, Link2, Search } from "lucide-react";
import { type FormEvent, useState } from "react";
import { Link, useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { extractFirstUrl } from "../../lib/extract-first-url";
import { wordsForJapan } from "../../lib/goods-in-bengali";
import { encodeTyped } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { PROXY_STORE_SEARCHES } from "./store-searches";

/** The link in a shared text, which apps often start with the item's name; empty without one. */
function linkIn(text: string): string {
  const link = extractFirstUrl(text) ?? "";
  return link.includes(".") ? link : "";
}

/**
 * The text has to be encoded, because a raw "&" or "#" in it would end the parameter early.
 */
const requestWith = (key: "url" | "title", text: string): string =>
  `${proxyPaths.request}?${key}=${encodeTyped(text)}`;

/** One input for both: a link opens its price, other words search the shops in Japan. */
export function LinkOrSearchForm() {
  const navigate = useNavigate();
  const { t } = useLang();
  const [text, setText] = useState("");
  // Only submitting a blank text sets this, so the warning doesn't greet visitors who haven't
  // tried anything yet.
  const [isEmpty, setIsEmpty] = useState(false);
  /** The words of the last search. */
  const [words, setWords] = useState("");
  const link = linkIn(text);
  const Icon = link ? Link2 : Search;

  // The order of the checks matters: blank text ends with the warning, a link ends with the
  // navigation, and only what is left becomes a search.
  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page anew, losing the
    // typed text.
    event.preventDefault();
    const typed = text.trim();
    if (!typed) return setIsEmpty(true);
    if (link) return navigate(requestWith("url", link));
    // Kept apart from the input, so that the panel goes on showing the last search while the next
    // one is being typed.
    setWords(typed);
  }

  // The help paragraph doubles as the error message; the role "alert" makes screen readers
  // announce the change. A link in the input only hides the panel: its words stay in state and
  // show again once the link is removed.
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
            aria-label={t(
              "Paste a Japanese product link or type a product",
              "জাপানি পণ্যের লিংক দিন বা নাম লিখুন",
            )}
            aria-invalid={isEmpty || undefined}
            aria-describedby="link-or-words-help"
            placeholder={t(
              "https://jp.mercari.com/item/… or Seiko 5 Sports, Anessa sunscreen…",
              "পণ্যের লিংক, অথবা নাম: Seiko 5 Sports…",
            )}
            enterKeyHint="go"
            autoComplete="off"
            value={text}
            onChange={({ target }) => {
              setText(target.value);
              // Each change withdraws the warning until the next submit.
              setIsEmpty(false);
            }}
            className="h-12 w-full text-ellipsis rounded-card border-2 border-proxy bg-white pr-3 pl-10 text-base placeholder:text-muted focus-visible:outline-offset-0"
          />
        </div>
        <button type="submit" className={`${buttonClass("proxy")} h-12 grow sm:grow-0`}>
          {link ? t("Get my quote", "দাম দেখুন") : t("Find it in Japan", "জাপানে খুঁজুন")}
          <ArrowRight size={18} aria-hidden="true" />
        </button>
      </form>
      <p
        id="link-or-words-help"
        role={isEmpty ? "alert" : undefined}
        className={`mt-2 text-sm ${isEmpty ? "font-medium text-live" : "text-muted"}`}
      >
        {isEmpty
          ? t(
              "Paste a product link or type what you are looking for.",
              "পণ্যের লিংক দিন, অথবা কী খুঁজছেন লিখুন।",
            )
          : t(
              "A link opens your quote request straight away. Words show the item on the big Japanese stores — or Zemora can find it for you.",
              "লিংক দিলে সাথে সাথে দাম দেখবেন। নাম লিখলে বড় জাপানি শপগুলোতে খুঁজতে পারবেন, অথবা Zemora খুঁজে দেবে।",
            )}
      </p>
      {words && !link && <StorePanel words={words} />}
    </div>
  );
}

/**
 * Shows the words as typed but searches with their converted form: for "ফিল্ম ক্যামেরা" the
 * heading keeps the Bengali while the shops get "camera". The link to the request page carries the
 * typed words, not the converted ones.
 */
function StorePanel({ words }: { words: string }) {
  const { t } = useLang();
  return (
    <section
      aria-label={t("Japanese stores", "জাপানি শপ")}
      className="mt-3 rounded-card border border-proxy-line bg-white p-4 text-sm"
    >
      <p className="font-semibold">{t(`Search “${words}” in Japan:`, `জাপানে “${words}” খুঁজুন:`)}</p>
      <ul className="mt-2 flex flex-wrap gap-2">
        {PROXY_STORE_SEARCHES.map(({ name, search }) => (
          <li key={name}>
            <ExternalLink
              href={search(wordsForJapan(words))}
              className="inline-flex min-h-11 items-center rounded-full border border-line-strong px-4 font-medium hover:border-proxy hover:text-proxy-ink"
            >
              {name}
            </ExternalLink>
          </li>
        ))}
      </ul>
      <p className="mt-3 text-muted">
        {t(
          "Found it? Copy the item’s link and paste it above. Or",
          "পেয়েছেন? পণ্যের লিংক কপি করে উপরে দিন। অথবা",
        )}{" "}
        <Link to={requestWith("title", words)} className="font-medium text-proxy-ink underline">
          {t(`ask Zemora to find “${words}” for you`, `Zemora-কে “${words}” খুঁজে দিতে বলুন`)}
        </Link>
        {t(".", "।")}
      </p>
    </section>
  );
}
