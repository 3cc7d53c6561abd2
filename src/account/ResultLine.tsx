import type { Result } from "../lib/result";
import { Problem } from "../widgets/FormError";

const LOOK = "mt-2 w-full";

type ResultLineProps = { result: Result | null; success: string };

/** The result of an action, shown next to its button. */
export function ResultLine({ result, success }: ResultLineProps) {
  if (!result) return null;
  if (!result.ok) return <Problem text={result.reason} className={LOOK} />;
  return (
    <p role="status" className={`font-medium text-accent text-sm ${LOOK}`}>
      {success}
    </p>
  );
}
