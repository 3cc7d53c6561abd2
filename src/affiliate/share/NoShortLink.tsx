import { useLang } from "../../base/lang";
import { Problem } from "../../widgets/FormError";
import type { ShortLink } from "./use-short-link";

/** Why there is no short link, and the way to one. */
export function NoShortLink({ problem, tryAgain }: ShortLink) {
  const { t } = useLang();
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
