/*
 * Lists the entries of WALLET_FAQ as native details elements, so the browser does the opening and
 * closing and no state is kept here.
 */
import { useLang } from "../../base/lang";
import { Band } from "./Band";
import { WALLET_FAQ } from "./questions";

export function Questions() {
  const { t, say } = useLang();
  // The list-none and marker classes hide the browser's own triangle. The plus sign replaces it
  // and turns by 45 degrees into a cross while its details element, the group, is open.
  return (
    <Band look="white" narrow>
      <h2 className="text-xl md:text-2xl">{t("Questions", "প্রশ্ন")}</h2>
      <div className="mt-6 grid gap-3">
        {WALLET_FAQ.map(({ question, answer }) => (
          <details
            key={question.en}
            className="group rounded-card border-2 border-wallet-ink open:bg-wallet-soft"
          >
            <summary className="flex min-h-14 list-none items-center justify-between gap-4 px-4 py-3 font-semibold md:px-5 [&::-webkit-details-marker]:hidden">
              {say(question)}
              <span
                aria-hidden="true"
                className="text-xl leading-none transition-transform group-open:rotate-45"
              >
                +
              </span>
            </summary>
            <p className="px-4 pb-5 md:px-5">{say(answer)}</p>
          </details>
        ))}
      </div>
    </Band>
  );
}
