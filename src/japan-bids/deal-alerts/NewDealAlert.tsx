/*
 * Lets a customer describe a search, try it out and save it as an alert. The fields start from the
 * URL and are turned into a search on each render; that same search is checked for validity and
 * sent. Both buttons, and the automatic preview on opening, go through ask, which calls the
 * matching operation and puts the offers it returns into hits for DealMatches.
 */
import { BellPlus, Search } from "lucide-react";
import { type FormEvent, useEffect, useEffectEvent, useState } from "react";
import { useSearchParams } from "react-router";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { parseTypedYen, UNCLEAR_YEN } from "../../lib/typed-numbers";
import { BusyButton } from "../../widgets/BusyButton";
import { Problem } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";
import { DEAL_SOURCES, readDealMatchesPath } from "../deal-alert";
import { previewDealAlert, saveDealAlert } from "../live-deal-alerts";
import { auctionSourceLabel } from "../marketplace";
import type { DealAlertHit, DealSource } from "../operations";
import { DealMatches } from "./DealMatches";

/**
 * The lowest budget with which the form can be sent; 100 itself is allowed.
 */
const LEAST_BUDGET_JPY = 100;

/** The form for a new alert, with the current offers. Notices link here with their search. */
export function NewDealAlert() {
  const { t } = useLang();
  const { busy, run } = useBusy();
  const [query] = useSearchParams();
  // Read once, when the form mounts. Later changes of the URL don't reach the fields, so the
  // parent has to remount the form for a new search.
  const [wanted] = useState(() => readDealMatchesPath(query));
  const [keyword, setKeyword] = useState(wanted.keyword);
  const [budget, setBudget] = useState(wanted.budget);
  const [sources, setSources] = useState(wanted.sources);
  // Tells which of the two buttons shows that it is busy. It keeps its last value afterwards, so
  // it means something only together with busy.
  const [running, setRunning] = useState<"preview" | "save">("save");
  const [problem, setProblem] = useState<Sentence>("");
  const [isSaved, setIsSaved] = useState(false);
  // Null until a search has succeeded, which hides the matches altogether. An empty array is a
  // result too: DealMatches then says that nothing is listed.
  const [hits, setHits] = useState<DealAlertHit[] | null>(null);

  const maxPriceJpy = parseTypedYen(budget);
  // An unclear budget becomes 0, which fails the minimum below, so it can't be sent. The sources
  // are copied because they may be the shared DEAL_SOURCES array itself.
  const search = { keyword: keyword.trim(), maxPriceJpy: maxPriceJpy ?? 0, sources: [...sources] };
  // For example, "カメラ" with "¥90,000" and one site passes. The same with "99" fails, as does a
  // keyword of one character after trimming, or no selected site.
  const isValid =
    search.keyword.length >= 2 && search.maxPriceJpy >= LEAST_BUDGET_JPY && sources.length > 0;

  // Builds a new array each time, since the current one may be DEAL_SOURCES. A site that is
  // selected again goes to the end: from yahoo and mercari, two presses on yahoo lead to mercari,
  // yahoo.
  const toggle = (source: DealSource) =>
    setSources(
      sources.includes(source)
        ? sources.filter((chosen) => chosen !== source)
        : [...sources, source],
    );

  // Callers check isValid first, or are disabled without it; ask itself sends whatever the search
  // holds.
  const ask = (wish: "preview" | "save") =>
    run(async () => {
      setRunning(wish);
      setProblem("");
      // Cleared for previews as well: the notice says that the offers below belong to the saved
      // alert, which is no longer true once another search replaces them.
      setIsSaved(false);
      const found = await (wish === "save" ? saveDealAlert : previewDealAlert)(search);
      // Returns before the offers are touched, so those of the last successful search stay visible
      // below the message.
      if (!found.ok) return setProblem(found.reason);
      // Saving returns the current offers just as previewing does, so no second call is needed to
      // show them.
      setHits(found.data.hits);
      if (wish === "save") setIsSaved(true);
    });

  // An effect event sees the current isValid and ask without being a dependency of the effect. If
  // they were dependencies, the search would run again with each keystroke.
  const begin = useEffectEvent(() => {
    if (isValid) ask("preview");
  });
  // Runs on mount only. With a search from a notice, the offers appear at once; with an empty
  // form, isValid is false and nothing is sent.
  useEffect(() => {
    begin();
  }, []);

  function submit(event: FormEvent) {
    // Keeps the browser from submitting the form itself, which would reload the page and lose what
    // was typed.
    event.preventDefault();
    if (isValid) ask("save");
  }

  return (
    <div className="grid min-w-0 gap-6">
      <form
        aria-label={t("New alert", "নতুন অ্যালার্ট")}
        onSubmit={submit}
        className="grid gap-4 rounded-card border border-line p-4 md:p-6"
      >
        <TextField
          label={t("What are you looking for?", "কী খুঁজছেন?")}
          hint={t(
            "Tip: Japanese words find more (e.g. セイコー instead of Seiko).",
            "টিপ: জাপানি শব্দে বেশি পাওয়া যায় (যেমন Seiko-র বদলে セイコー)।",
          )}
          maxLength={60}
          placeholder="Seiko 5 / セイコー5 / Nintendo Switch"
          value={keyword}
          onChange={setKeyword}
        />
        <TextField
          label={t("Max price (¥)", "সর্বোচ্চ দাম (¥)")}
          error={budget.trim() !== "" && maxPriceJpy === null && UNCLEAR_YEN}
          inputMode="numeric"
          autoComplete="off"
          placeholder="10000"
          value={budget}
          onChange={setBudget}
        />
        <fieldset>
          <legend className="mb-1.5 font-semibold text-sm">{t("Where to look", "কোথায় খুঁজব")}</legend>
          <div className="flex flex-wrap gap-2">
            {DEAL_SOURCES.map((source) => (
              <button
                key={source}
                type="button"
                aria-pressed={sources.includes(source)}
                onClick={() => toggle(source)}
                className="min-h-11 rounded-card border border-line-strong px-4 font-semibold text-sm aria-pressed:border-auction aria-pressed:bg-auction-tint aria-pressed:text-auction-ink"
              >
                {auctionSourceLabel(source)}
              </button>
            ))}
          </div>
        </fieldset>
        <Problem text={problem} />
        <div className="flex flex-wrap gap-2">
          <BusyButton
            type="submit"
            busy={busy && running === "save"}
            disabled={busy || !isValid}
            color="auction"
          >
            {!(busy && running === "save") && <BellPlus size={18} aria-hidden="true" />}
            {t("Save alert", "অ্যালার্ট সেভ করুন")}
          </BusyButton>
          <BusyButton
            busy={busy && running === "preview"}
            disabled={busy || !isValid}
            color="plain"
            onClick={() => ask("preview")}
          >
            {!(busy && running === "preview") && <Search size={18} aria-hidden="true" />}
            {t("See matches now", "এখনকার মিল দেখুন")}
          </BusyButton>
        </div>
        {isSaved && (
          <p role="status" className="font-medium text-sm text-success">
            {t(
              "Alert saved. Below is what is listed now — we will tell you about anything new.",
              "অ্যালার্ট সেভ হয়েছে। এখন যা আছে নিচে দেখুন — নতুন কিছু এলে জানাব।",
            )}
          </p>
        )}
      </form>
      {hits && <DealMatches hits={hits} />}
    </div>
  );
}
