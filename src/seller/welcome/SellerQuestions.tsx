/*
 * Lists sellers' questions as an accordion in which at most one answer is open.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { SELLER_FAQ } from "./welcome-texts";

export function SellerQuestions() {
  const { t } = useLang();
  // The position of the open question in SELLER_FAQ, or null when all are closed. It starts at 0,
  // so the first answer shows at once.
  const [open, setOpen] = useState<number | null>(0);
  return (
    <section className="mx-auto max-w-3xl px-4 pb-12 md:px-6 md:pb-16">
      <h2 className="text-xl">{t("Questions sellers ask", "বিক্রেতারা যা জানতে চান")}</h2>
      <ul className="mt-4 border-line border-t">
        {SELLER_FAQ.map(({ question, answer }, at) => {
          // With question 0 open, a click on 2 stores 2 and thereby closes 0, while a click on 0
          // stores null. A closed answer isn't rendered at all.
          const isOpen = at === open;
          return (
            <li key={question[0]} className="border-line border-b">
              <button
                type="button"
                aria-expanded={isOpen}
                onClick={() => setOpen(isOpen ? null : at)}
                className="flex min-h-14 w-full items-center justify-between gap-4 py-3 text-left font-semibold"
              >
                {t(...question)}
                <span
                  aria-hidden="true"
                  className={`text-muted text-xl leading-none transition-transform ${isOpen ? "rotate-45" : ""}`}
                >
                  +
                </span>
              </button>
              {isOpen && <p className="pb-5 text-muted">{t(...answer)}</p>}
            </li>
          );
        })}
      </ul>
    </section>
  );
}
