/*
 * Shows what may and may not be ordered, in Bangla or English. `useLang` supplies the language and
 * `PROHIBITED_GROUPS` the content: each group becomes a card with a heading and a grid of items,
 * in array order. A customs disclaimer closes the page. It uses `InfoFrame` directly rather than
 * `LegalPage`, so it gets neither a contents list nor the operator block.
 */
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { InfoFrame, InfoOpening } from "../pages/InfoFrame";
import { PANEL, SECTION_TITLE } from "../pages/info-look";
import { PROHIBITED_GROUPS } from "./prohibited-groups";

/**
 * Fixed English text, whichever language the page body shows.
 */
const HEAD = {
  title: "Prohibited & Restricted Items | Zemora",
  description:
    "What you can and cannot order from Japan to Bangladesh with Zemora — prohibited items, restricted goods needing declaration, and allowed categories.",
  canonical: sitePaths.prohibited,
};

/**
 * The English names serve as React keys, so they stay the same when the language changes and must
 * be unique: titles among groups, item names within a group. The icons are hidden from screen
 * readers because the text beside them carries the meaning. In print, `break-inside-avoid` keeps a
 * card on one sheet where it fits.
 */
export function ProhibitedItemsV2() {
  // `t` takes the English and Bangla strings side by side; `say` takes an object holding the
  // translations. The disclaimer branches on `bn` instead, because it contains markup: the span
  // with `lang="ja"` tells browsers and screen readers that the word for customs is Japanese.
  const { bn, t, say } = useLang();
  return (
    <InfoFrame head={HEAD}>
      <InfoOpening
        eyebrow={t("CUSTOMS & SAFETY", "কাস্টমস ও নিরাপত্তা")}
        title={t("What Can I Order from Japan?", "জাপান থেকে কী কী আনা যায়?")}
      >
        {t(
          "Customs in both countries are strict. We declare every item that we ship, and we check every Zem Proxy request before you pay.",
          "দুই দেশের কাস্টমসই কড়া। যা পাঠাই তার সব কাগজপত্র আমরাই করি, আর আপনি টাকা দেওয়ার আগেই Zem Proxy-র প্রতিটি রিকোয়েস্ট দেখে নিই।",
        )}
      </InfoOpening>
      <div className="grid grid-cols-1 gap-4">
        {PROHIBITED_GROUPS.map(({ title, icon, titleCls, items }) => (
          <section
            key={title.en}
            className={`break-inside-avoid p-4 md:p-8 ${PANEL} print:border-0 print:p-0`}
          >
            <h2 className={`flex items-center gap-3 ${SECTION_TITLE} ${titleCls}`}>
              <span aria-hidden="true" className="text-xl">
                {icon}
              </span>
              {say(title)}
            </h2>
            <ul className="mt-4 grid gap-2 sm:grid-cols-2">
              {items.map((item) => (
                <li
                  key={item.name.en}
                  className="flex min-h-12 items-center gap-3 rounded-card border border-page-line bg-page px-3 py-2 print:min-h-0 print:border-0 print:p-0"
                >
                  <span aria-hidden="true" className="text-lg">
                    {item.icon}
                  </span>
                  {say(item.name)}
                </li>
              ))}
            </ul>
          </section>
        ))}
        <p className="rounded-2xl border border-page-line bg-page-low p-4 text-page-muted text-sm leading-relaxed md:px-6">
          {bn ? (
            <>
              ⚠️ এই পেজ শুধু ধারণা দেওয়ার জন্য। শেষ সিদ্ধান্ত জাপান কাস্টমস (<span lang="ja">税関</span>) আর
              বাংলাদেশ কাস্টমসের। যা পাঠাই তার সব কাগজপত্র আমরাই করি। নিরাপদে পাঠানো যাবে না এমন রিকোয়েস্ট নাও নিতে
              পারি। কাস্টমস কিছু আটকালে বা জব্দ করলে তা টাকা ফেরতের গ্যারান্টিতে পড়ে না।
            </>
          ) : (
            <>
              ⚠️ This page is a guide only. Japan Customs (<span lang="ja">税関</span>) and
              Bangladesh Customs have the final say. We declare every item that we ship, and may
              refuse requests that can't be shipped safely. Items that customs hold or confiscate
              are outside our money-back guarantee.
            </>
          )}
        </p>
      </div>
    </InfoFrame>
  );
}
