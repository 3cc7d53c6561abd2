/*
 * Shows why a short link couldn't be made, next to a button that asks for it again.
 */
import { useLang } from "../../base/lang";
import { Problem } from "../../widgets/FormError";
import type { ShortLink } from "./use-short-link";

/** The reason why there is no short link, with a retry button. */
export function NoShortLink({ problem, tryAgain }: ShortLink) {
  const { t } = useLang();
  // The hook reports an empty problem unless a request failed, so callers can render this without
  // a check of their own.
  if (!problem) return null;
  return (
    <div className="flex flex-wrap items-center gap-x-3">
      <Problem text={problem} />
      <button
        type="button"
        onClick={tryAgain}
        className="inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline"
      >
        {t("Make link", "লিংক তৈরি করুন")}
      </button>
    </div>
  );
}
