/*
 * Signs a visitor up for offers by email, but only after they have ticked the box for consent.
 * Submitting passes through useBusy to subscribeToNewsletter, and the answer either replaces the
 * form with a confirmation or appears as a problem below the button.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { subscribeToNewsletter } from "../../documents/newsletter";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Checkbox } from "../../widgets/Checkbox";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";

export function NewsletterSignupBox() {
  const { t } = useLang();
  const [email, setEmail] = useState("");
  // Starts unticked, because consent has to be the visitor's own act. The submit button stays
  // disabled until it is given.
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isSubscribed, setIsSubscribed] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function subscribe(event: FormEvent) {
    // Without this the browser would submit the form itself and load the page again, losing the
    // state.
    event.preventDefault();
    run(async () => {
      // Clears the last problem first, so an old message doesn't stand beside a new attempt.
      setProblem("");
      // The email goes out as typed. The trimming further down serves only the check for an @
      // sign.
      const result = await subscribeToNewsletter(email, "newsletter");
      if (result.ok) setIsSubscribed(true);
      else setProblem(result.reason);
    });
  }

  // This return has to stay below all the hooks, since React needs the same hooks in the same
  // order on each render. Nothing sets the state back, so the form returns only when the component
  // is mounted anew.
  if (isSubscribed) {
    return (
      <p role="status" className="rounded-card border border-line p-4 text-sm">
        {t(
          "You're subscribed — we'll only email you real Zemora offers.",
          "সাবস্ক্রাইব হয়েছে। শুধু Zemora-র আসল অফারই ইমেইলে পাবেন।",
        )}
      </p>
    );
  }
  return (
    <form onSubmit={subscribe} className="grid gap-2 rounded-card border border-line p-4">
      <h2 className="text-base">
        {t("Get new-arrival offers from Zemora", "নতুন পণ্যের অফার ইমেইলে পান")}
      </h2>
      <p className="text-muted text-sm">
        {t(
          "Occasional emails only — unsubscribe anytime.",
          "মাঝে মাঝে ইমেইল দেব, যেকোনো সময় বন্ধ করতে পারবেন।",
        )}
      </p>
      <TextField
        type="email"
        autoComplete="email"
        aria-label={t("Email address", "ইমেইল")}
        placeholder="you@example.com"
        value={email}
        onChange={setEmail}
      />
      <Checkbox checked={hasAgreed} onChange={setHasAgreed}>
        {t(
          "Email me offers and new arrivals from Zemora. I can unsubscribe anytime.",
          "Zemora-র অফার ও নতুন পণ্যের খবর ইমেইলে চাই। যেকোনো সময় বন্ধ করতে পারব।",
        )}
      </Checkbox>
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Subscribing…", "সাবস্ক্রাইব হচ্ছে…")}
        disabled={!hasAgreed || !email.trim().includes("@")}
      >
        {t("Subscribe", "সাবস্ক্রাইব করুন")}
      </BusyButton>
      <Problem text={problem} />
    </form>
  );
}
