/*
 * Shows two forms for a search term, both ending in `submitProductRequest`. The upper one sends
 * the term and the optional link, then moves to the request page with both in the query. The lower
 * one, `NotifyMe`, adds an email address, waits for the answer and stays on the page.
 */
import { type FormEvent, useState } from "react";
import { useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { proxyPaths, withQuery } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { submitProductRequest } from "../submit-product-request";

/** Offers to request a product that a search didn't find. */
export function ProductRequestBox({ searchTerm }: { searchTerm: string }) {
  const navigate = useNavigate();
  const { t } = useLang();
  // Kept here and not in `NotifyMe`, because a link typed in the upper form is also sent with a
  // notification request.
  const [link, setLink] = useState("");

  // The button has `formNoValidate`, so text that isn't a URL gets here too. The submission isn't
  // awaited: the move to the next page doesn't depend on its result, and that page gets its data
  // from the query instead.
  function getQuote(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    submitProductRequest({ searchTerm, link });
    navigate(withQuery(proxyPaths.request, { title: searchTerm, url: link.trim() }));
  }

  return (
    <section className="grid justify-items-center gap-3 rounded-card border border-line-strong border-dashed px-4 py-10 text-center">
      <p aria-hidden="true" className="text-xl">
        🔍
      </p>
      <h2 className="text-lg">{t(`Can't find "${searchTerm}"?`, `“${searchTerm}” পাচ্ছেন না?`)}</h2>
      <p className="max-w-md text-muted">
        {t(
          "Zemora can get almost anything from Japan. Paste the product link and we'll send you a price.",
          "জাপান থেকে প্রায় সবকিছুই Zemora এনে দিতে পারে। পণ্যের লিংক দিন, দাম জানাব।",
        )}
      </p>
      <form onSubmit={getQuote} className="flex w-full max-w-xl gap-2 max-sm:flex-col">
        <TextField
          type="url"
          inputMode="url"
          aria-label={t("Japanese product link", "জাপানি পণ্যের লিংক")}
          placeholder={t("Paste a Japanese product link (optional)", "জাপানি পণ্যের লিংক (ঐচ্ছিক)")}
          value={link}
          onChange={setLink}
          className="min-w-0 sm:flex-1"
        />
        <button type="submit" formNoValidate className={buttonClass("proxy")}>
          {t("Get a Quote →", "কোটেশন নিন →")}
        </button>
      </form>
      <p className="text-muted text-sm">
        {t(
          'No link handy? Click "Get a Quote" anyway — we\'ll follow up.',
          "লিংক নেই? তবু “কোটেশন নিন” চাপুন, আমরা যোগাযোগ করব।",
        )}
      </p>
      <NotifyMe searchTerm={searchTerm} link={link} />
    </section>
  );
}

/**
 * Goes from the form to a thank-you text once a request succeeds, and nothing here sets it back. A
 * failed request keeps the form and the typed address, with the reason below them.
 */
function NotifyMe({ searchTerm, link }: { searchTerm: string; link: string }) {
  const { t } = useLang();
  const [email, setEmail] = useState("");
  const [isAsked, setIsAsked] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function ask(event: FormEvent) {
    event.preventDefault();
    run(async () => {
      // Clears the reason of an earlier try, so that it isn't shown while the new one is under
      // way.
      setProblem("");
      const sent = await submitProductRequest({ searchTerm, link, email });
      if (sent.ok) setIsAsked(true);
      else setProblem(sent.reason);
    });
  }

  // Must stay below the hooks, because React needs the same hooks to run on every render.
  if (isAsked) {
    return (
      <p role="status" className="font-semibold text-success">
        {t("We'll email you if we add it — thanks!", "ধন্যবাদ! পণ্যটি এলে ইমেইলে জানাব।")}
      </p>
    );
  }
  return (
    <form onSubmit={ask} className="mt-3 grid w-full max-w-xl gap-2">
      <p className="text-sm">
        {t(`Want us to notify you when we add "${searchTerm}"?`, `“${searchTerm}” এলে জানাব?`)}
      </p>
      <div className="flex gap-2">
        <TextField
          type="email"
          autoComplete="email"
          aria-label={t("Email address", "ইমেইল")}
          placeholder="you@example.com"
          value={email}
          onChange={setEmail}
          className="min-w-0 flex-1"
        />
        <BusyButton
          type="submit"
          busy={busy}
          busyText={t("Sending…", "পাঠানো হচ্ছে…")}
          color="plain"
          disabled={!email.trim().includes("@")}
        >
          {t("Notify me", "আমাকে জানান")}
        </BusyButton>
      </div>
      <Problem text={problem} />
    </form>
  );
}
