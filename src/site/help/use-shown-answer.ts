import { useLang } from "../../base/lang";
import { useLazyModule } from "../../lib/hooks";
import type { FaqEntry } from "./faq";

type Shown = Pick<FaqEntry, "q" | "a">;

const load = async () => (await import("./help-center-in-bengali")).ANSWERS_IN_BENGALI;

/**
 * Returns a function that translates a question and its answer. Until the translations have
 * loaded, it returns the English texts.
 */
export function useShownAnswer(wanted = true): (entry: FaqEntry) => Shown {
  const { bn } = useLang();
  const inBengali = useLazyModule(load, wanted && bn);
  return (entry) => {
    const [q, a] = (bn && inBengali?.[entry.q]) || [entry.q, entry.a];
    return { q, a };
  };
}
