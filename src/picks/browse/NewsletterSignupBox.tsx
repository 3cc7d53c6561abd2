import { type FormEvent, useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { subscribeToNewsletter } from "../../site/subscribers";
import { BusyButton } from "../../widgets/BusyButton";
import { CheckboxField } from "../../widgets/CheckboxField";
import { fieldClass } from "../../widgets/Field";
import { Problem } from "../../widgets/FormError";

export function NewsletterSignupBox() {
  const [email, setEmail] = useState("");
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isSubscribed, setIsSubscribed] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function subscribe(event: FormEvent) {
    event.preventDefault();
    run(async () => {
      setProblem("");
      const result = await subscribeToNewsletter(email, "newsletter");
      if (result.ok) setIsSubscribed(true);
      else setProblem(result.reason);
    });
  }

  if (isSubscribed) {
    return (
      <p role="status" className="rounded-card border border-line p-4 text-sm">
        You're subscribed — we'll only email you real Zemora offers.
      </p>
    );
  }
  return (
    <form onSubmit={subscribe} className="grid gap-2 rounded-card border border-line p-4">
      <h2 className="text-base">Get new-arrival offers from Zemora</h2>
      <p className="text-muted text-sm">Occasional emails only — unsubscribe anytime.</p>
      <input
        type="email"
        autoComplete="email"
        aria-label="Email address"
        placeholder="you@example.com"
        value={email}
        onChange={({ target }) => setEmail(target.value)}
        className={fieldClass}
      />
      <CheckboxField checked={hasAgreed} onChange={({ target }) => setHasAgreed(target.checked)}>
        Email me offers and new arrivals from Zemora. I can unsubscribe anytime.
      </CheckboxField>
      <BusyButton
        type="submit"
        busy={busy}
        busyText="Subscribing…"
        disabled={!hasAgreed || !email.trim().includes("@")}
      >
        Subscribe
      </BusyButton>
      <Problem text={problem} />
    </form>
  );
}
