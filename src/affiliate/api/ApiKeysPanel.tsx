/*
 * Lets an affiliate make, copy and delete API keys, or explains how to get access when the API is
 * off for them. The list of keys is owned by the parent: after each create or delete the panel
 * calls reload and waits for new props instead of editing the list itself. Just the full text of a
 * newly made key lives in local state, because the rows carry no more than its last four
 * characters.
 */
import { Check, KeyRound } from "lucide-react";
import { type FormEvent, useState } from "react";
import { Link } from "react-router";
import { announce } from "../../base/announce";
import { CONTACT_INFO } from "../../base/contact-info";
import { useLang } from "../../base/lang";
import { affiliatePaths } from "../../base/paths";
import { formatRecentDate } from "../../lib/dhaka-dates";
import { keepFocusInRows } from "../../lib/focus";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { useCopied } from "../../lib/use-copied";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { TextField } from "../../widgets/TextField";
import { createApiKey, revokeApiKey } from "../call-affiliate";
import type { AffiliateApiKeyInfo, AffiliateMeResult } from "../operations";
import { API_KEY_PREFIX, MAX_API_KEYS } from "../partner-api";
import { AFFILIATE_API_BASE } from "./api-base";

const LINK = "font-semibold underline hover:no-underline";

/**
 * reload must fetch the account again and pass the result down as a new me; without that the rows
 * and the limit would stay as they were.
 */
type ApiKeysPanelProps = { me: AffiliateMeResult; reload: () => Promise<void> };

/** The affiliate's keys for the partner API. */
export const ApiKeysPanel = ({ me, reload }: ApiKeysPanelProps) =>
  me.affiliate?.apiEnabled ? <ApiKeys keys={me.apiKeys} reload={reload} /> : <HowToGetIt />;

/**
 * Also what a user without an affiliate record sees, since the optional chaining in ApiKeysPanel
 * turns a missing record into "not enabled". Existing keys are not listed here.
 */
function HowToGetIt() {
  const { bn, t } = useLang();
  const number = (
    <ExternalLink href={CONTACT_INFO.jpWhatsAppHref} className={LINK}>
      {CONTACT_INFO.jpWhatsApp}
    </ExternalLink>
  );
  return (
    <div className="grid justify-items-start gap-3 text-sm">
      <p>
        {t(
          "Show Zemora products on your own website or app, with your affiliate links, and read your earnings automatically.",
          "নিজের ওয়েবসাইট বা অ্যাপে আপনার লিংকসহ Zemora-র পণ্য দেখান, আয়ের হিসাবও নিজে থেকেই পান।",
        )}
      </p>
      <p>
        {bn ? (
          <>Zemora প্রত্যেকের জন্য আলাদা করে API চালু করে। কোথায় ব্যবহার করবেন, WhatsApp-এ জানান: {number}</>
        ) : (
          <>
            Zemora switches the API on for each affiliate. Message us on WhatsApp {number} and tell
            us where you will use it.
          </>
        )}
      </p>
      <Link to={affiliatePaths.api} className={buttonClass("plain")}>
        {t("Read the API guide", "API গাইড পড়ুন")}
      </Link>
    </div>
  );
}

/**
 * Holds the form and the outcome of the last attempt. newKey outlives the reload because it is
 * kept here and not in the props, but it is gone once this component unmounts.
 */
function ApiKeys({ keys, reload }: { keys: AffiliateApiKeyInfo[]; reload: () => Promise<void> }) {
  const { t } = useLang();
  const [name, setName] = useState("");
  const [newKey, setNewKey] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  // Uses >= so that an account holding more keys than MAX_API_KEYS also counts as full.
  const isFull = keys.length >= MAX_API_KEYS;

  async function make() {
    // The previous key and message are cleared before the request, so an old key can't be taken
    // for the result of this attempt.
    setNewKey("");
    setProblem("");
    // A name that is empty or only spaces becomes "My key". The typed name is cleared only on
    // success, so after a failure it is still there for another try.
    const made = await createApiKey(name.trim() || "My key");
    if (made.ok) {
      setNewKey(made.data.key);
      setName("");
    } else setProblem(made.reason);
    // The key may have been created although the answer got lost. After reloading it can be
    // deleted.
    await reload();
  }

  // preventDefault stops the browser from sending the form and loading a page. The limit is
  // checked here as well as on the button, so a submit event by itself can't start a request when
  // the list is full.
  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (!isFull) run(make);
  };

  return (
    <div className="grid grid-cols-1 gap-4 text-sm">
      <p>
        {t("Base address", "মূল ঠিকানা")}{" "}
        <code className="select-all font-mono">{AFFILIATE_API_BASE}</code> ·{" "}
        <Link to={affiliatePaths.api} className={LINK}>
          {t("API guide", "API গাইড")}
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
        <TextField
          aria-label={t("Key name", "Key-এর নাম")}
          placeholder={t("Key name — e.g. My website", "Key-এর নাম, যেমন My website")}
          maxLength={40}
          value={name}
          onChange={setName}
          className="flex-[1_1_14rem]"
        />
        <BusyButton type="submit" busy={busy} disabled={isFull}>
          {t("Make API key", "API key তৈরি করুন")}
        </BusyButton>
      </form>
      {isFull && (
        <p>
          {t(
            `You can have ${MAX_API_KEYS} keys. Delete one to make another.`,
            `${MAX_API_KEYS}টি key রাখা যায়। নতুন চাইলে আগে একটি মুছুন।`,
          )}
        </p>
      )}
      <Problem text={problem} />
    </div>
  );
}

/**
 * The parent shows this as long as newKey is set, that is until the next attempt or until the
 * panel goes away. The data-clarity-mask attribute keeps the key's text out of Clarity session
 * recordings, so it has to stay on whichever element prints the key.
 */
function NewKey({ text }: { text: string }) {
  const { t } = useLang();
  const { copied, copy } = useCopied(1_800);
  return (
    <Notice tone="warning" role="status">
      <p>
        {t(
          "Copy your key now — it is shown only once. Keep it secret, like a password.",
          "এখনই key কপি করে রাখুন, এটি একবারই দেখানো হয়। পাসওয়ার্ডের মতো গোপন রাখুন।",
        )}
      </p>
      <p className="mt-2 select-all break-all font-mono" data-clarity-mask="true">
        {text}
      </p>
      <button
        type="button"
        onClick={() => copy(text)}
        className={`mt-3 ${buttonClass("action", "small")}`}
      >
        {copied && <Check size={16} aria-hidden="true" />}
        {copied ? t("Copied", "কপি হয়েছে") : t("Copy key", "Key কপি করুন")}
      </button>
    </Notice>
  );
}

type ApiKeyRowProps = { apiKey: AffiliateApiKeyInfo; reload: () => Promise<void> };

/**
 * Each row has its own busy state, so deleting one key leaves the buttons of the others as they
 * are. The shortened key joins prefix, id and last4: id "ab12" with last4 "wxyz" reads as the
 * prefix followed by _ab12_…wxyz. While busy the aria-label is dropped, as it would otherwise hide
 * the button's changed text from screen readers.
 */
function ApiKeyRow({ apiKey, reload }: ApiKeyRowProps) {
  const { bn, t } = useLang();
  const { id, name, last4, createdAtMs, lastUsedAtMs } = apiKey;
  const made = formatRecentDate(createdAtMs, bn);
  // Comes out empty for a key that has not been used, and the text below then says "never".
  const used = formatRecentDate(lastUsedAtMs, bn);
  const { busy, run } = useBusy();
  // Success is announced before reload, because the reload takes this row away. The reload also
  // runs after a failed call, so the list again shows what the server has.
  const remove = async () => {
    const { ok } = await revokeApiKey(id);
    if (ok) announce(t(`${name} deleted.`, `${name} মোছা হয়েছে।`));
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
          {t(
            `made ${made} · used ${used || "never"}`,
            `তৈরি ${made} · ${used ? `শেষ ব্যবহার ${used}` : "ব্যবহার হয়নি"}`,
          )}
        </p>
      </div>
      <BusyButton
        busy={busy}
        busyText={t("Deleting…", "মোছা হচ্ছে…")}
        name="delete"
        aria-label={busy ? undefined : t(`Delete ${name}`, `মুছুন: ${name}`)}
        onClick={() => run(remove)}
        look="inline-flex min-h-11 shrink-0 items-center gap-2 font-semibold text-live underline hover:no-underline"
      >
        {t("Delete", "মুছুন")}
      </BusyButton>
    </li>
  );
}
