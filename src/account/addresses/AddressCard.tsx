/*
 * Shows one saved address with buttons to edit it, make it the default or remove it. Editing is
 * left to the parent through `onEdit`; the other two run through `change`, which starts the write
 * and passes a failure to `onProblem`. The card keeps no copy of the address, so after a
 * successful write it changes when the parent passes new props. `busy` disables all three buttons.
 */
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import type { DeliveryAddress } from "../address";
import { deleteV4Address, setV4DefaultAddress } from "../change-addresses";

type AddressCardProps = {
  address: DeliveryAddress;
  onEdit: () => void;
  /** Receives an error message; empty when the next attempt starts. */
  onProblem: (problem: Sentence) => void;
};

export function AddressCard({ address, onEdit, onProblem }: AddressCardProps) {
  const { id, userId, label, recipientName, phone, isDefault } = address;
  const { street, area, district, postalCode } = address;
  const { t, place } = useLang();
  const { busy, run } = useBusy();

  // Clears the old message first, so the error of an earlier attempt does not stay beside a later
  // success. `work` reports a failure as a `Result` with `ok: false`, and its `reason` is what the
  // parent shows. Success needs no further step here.
  const change = (work: () => Promise<Result>) =>
    run(async () => {
      onProblem("");
      const result = await work();
      if (!result.ok) onProblem(result.reason);
    });

  // Asks first, because the address is deleted and not just hidden. Cancelling returns before
  // `change`, so a message that is already shown stays.
  function remove() {
    if (
      !window.confirm(
        t(
          `Remove "${label}"? This cannot be undone.`,
          `"${label}" মুছে ফেলবেন? পরে আর ফেরানো যাবে না।`,
        ),
      )
    )
      return;
    change(() => deleteV4Address(userId, id));
  }

  return (
    <li className="flex min-w-0 flex-col rounded-card border border-line p-4">
      <div className="flex flex-wrap items-center gap-2">
        <h2 className="min-w-0 text-base">{label}</h2>
        {isDefault && (
          <span className="rounded-full bg-accent px-2 py-0.5 font-semibold text-white text-xs">
            {t("Default", "ডিফল্ট")}
          </span>
        )}
      </div>
      <p className="mt-2 font-medium text-sm">{recipientName}</p>
      <p className="whitespace-pre-line text-muted text-sm">
        {place([street, area, district].filter(Boolean).join(", "))}
        {postalCode && ` — ${postalCode}`}
      </p>
      <p className="text-muted text-sm">{phone}</p>
      <div className="mt-auto flex flex-wrap gap-2 pt-4">
        <button
          type="button"
          disabled={busy}
          onClick={onEdit}
          className={buttonClass("plain", "small")}
        >
          {t("Edit", "বদলান")}
        </button>
        {!isDefault && (
          <button
            type="button"
            disabled={busy}
            onClick={() => change(() => setV4DefaultAddress(userId, id))}
            className={buttonClass("plain", "small")}
          >
            {busy ? t("Working…", "হচ্ছে…") : t("Set as Default", "ডিফল্ট করুন")}
          </button>
        )}
        <button
          type="button"
          disabled={busy}
          onClick={remove}
          className={`${buttonClass("plain", "small")} text-live!`}
        >
          {busy ? t("Working…", "হচ্ছে…") : t("Remove", "মুছুন")}
        </button>
      </div>
    </li>
  );
}
