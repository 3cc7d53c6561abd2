import { Check, KeyRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import { Link } from "react-router";
import { CONTACT_INFO } from "../../base/contact-info";
import { affiliatePaths } from "../../base/paths";
import { speak } from "../../base/spoken";
import { formatRecentDate } from "../../lib/dhaka-dates";
import { keepFocusInRows } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { useCopied } from "../../lib/use-copied";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { fieldClass } from "../../widgets/Field";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { createApiKey, revokeApiKey } from "../call-affiliate";
import type { AffiliateApiKeyInfo, AffiliateMeResult } from "../operations";
import { API_KEY_PREFIX, MOST_API_KEYS } from "../partner-api";
import { AFFILIATE_API_BASE } from "./api-base";

const LINK = "font-semibold underline hover:no-underline";

type ApiKeysPanelProps = { me: AffiliateMeResult; reload: () => Promise<void> };

/** Keys with which an affiliate's own programs read the partner API. */
export const ApiKeysPanel = ({ me, reload }: ApiKeysPanelProps) =>
  me.affiliate?.apiEnabled ? <ApiKeys keys={me.apiKeys} reload={reload} /> : <HowToGetIt />;

const HowToGetIt = () => (
  <div className="grid justify-items-start gap-3 text-sm">
    <p>
      Show Zemora products on your own website or app, with your affiliate links, and read your
      earnings automatically.
    </p>
    <p>
      Zemora switches the API on for each affiliate. Message us on WhatsApp{" "}
      <ExternalLink href={CONTACT_INFO.jpWhatsAppHref} className={LINK}>
        {CONTACT_INFO.jpWhatsApp}
      </ExternalLink>{" "}
      and tell us where you will use it.
    </p>
    <Link to={affiliatePaths.api} className={buttonClass("plain")}>
      Read the API guide
    </Link>
  </div>
);

function ApiKeys({ keys, reload }: { keys: AffiliateApiKeyInfo[]; reload: () => Promise<void> }) {
  const [name, setName] = useState("");
  const [newKey, setNewKey] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const isFull = keys.length >= MOST_API_KEYS;

  async function make() {
    setNewKey("");
    setProblem("");
    const made = await createApiKey(name.trim() || "My key");
    if (made.ok) {
      setNewKey(made.data.key);
      setName("");
    } else setProblem(made.reason);
    // It may have been made although its answer was lost: then it can be deleted here.
    await reload();
  }

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (!isFull) run(make);
  };

  return (
    <div className="grid grid-cols-1 gap-4 text-sm">
      <p>
        Base address <code className="select-all font-mono">{AFFILIATE_API_BASE}</code> ·{" "}
        <Link to={affiliatePaths.api} className={LINK}>
          API guide
        </Link>
      </p>
      {newKey && <NewKey text={newKey} />}
      {keys.length > 0 && (
        <ul ref={keepFocusInRows} className="divide-y divide-line">
          {keys.map((key) => (
            <ApiKeyRow key={key.id} apiKey={key} reload={reload} />
          ))}
        </ul>
      )}
      <form onSubmit={submit} className="flex flex-wrap gap-2">
        <input
          aria-label="Key name"
          placeholder="Key name — e.g. My website"
          maxLength={40}
          value={name}
          onChange={({ target }) => setName(target.value)}
          className={`${fieldClass} flex-[1_1_14rem]`}
        />
        <BusyButton type="submit" busy={busy} disabled={isFull}>
          Make API key
        </BusyButton>
      </form>
      {isFull && <p>You can have {MOST_API_KEYS} keys. Delete one to make another.</p>}
      <Problem text={problem} />
    </div>
  );
}

function NewKey({ text }: { text: string }) {
  const { copied, copy } = useCopied(1_800);
  return (
    <Notice tone="warning" role="status">
      <p>Copy your key now — it is shown only once. Keep it secret, like a password.</p>
      <p className="mt-2 select-all break-all font-mono" data-clarity-mask="true">
        {text}
      </p>
      <button
        type="button"
        onClick={() => copy(text)}
        className={`mt-3 ${buttonClass("action", "small")}`}
      >
        {copied && <Check size={16} aria-hidden="true" />}
        {copied ? "Copied" : "Copy key"}
      </button>
    </Notice>
  );
}

type ApiKeyRowProps = { apiKey: AffiliateApiKeyInfo; reload: () => Promise<void> };

function ApiKeyRow({ apiKey, reload }: ApiKeyRowProps) {
  const { id, name, last4, createdAtMs, lastUsedAtMs } = apiKey;
  const { busy, run } = useBusy();
  const remove = async () => {
    const { ok } = await revokeApiKey(id);
    if (ok) speak(`${name} deleted.`);
    await reload();
  };
  return (
    <li className="flex items-center gap-3 py-2.5">
      <KeyRound size={16} aria-hidden="true" className="shrink-0 text-muted" />
      <div className="min-w-0 grow">
        <p>
          <b>{name}</b>{" "}
          <code className="whitespace-nowrap font-mono text-muted">
            {API_KEY_PREFIX}_{id}_…{last4}
          </code>
        </p>
        <p className="text-muted">
          made {formatRecentDate(createdAtMs, false)} · used{" "}
          {formatRecentDate(lastUsedAtMs, false) || "never"}
        </p>
      </div>
      <BusyButton
        busy={busy}
        busyText="Deleting…"
        name="delete"
        aria-label={busy ? undefined : `Delete ${name}`}
        onClick={() => run(remove)}
        look="inline-flex min-h-11 shrink-0 items-center gap-2 font-semibold text-live underline hover:no-underline"
      >
        Delete
      </BusyButton>
    </li>
  );
}
