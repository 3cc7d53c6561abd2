import { Problem } from "../../widgets/FormError";
import type { ShortLink } from "./use-short-link";

/** Why there is no short link, and the way to one. */
export const NoShortLink = ({ problem, tryAgain }: ShortLink) =>
  problem && (
    <div className="flex flex-wrap items-center gap-x-3">
      <Problem text={problem} />
      <button
        type="button"
        onClick={tryAgain}
        className="inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline"
      >
        Make link
      </button>
    </div>
  );
