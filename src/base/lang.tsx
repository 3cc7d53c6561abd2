import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from "react";
import { localStore } from "../lib/browser-storage";
import { ownValue } from "../lib/records";
import { inBengali, inEnglish, type Sentence } from "../lib/sentence";
import { createStore } from "../lib/store";

export const LANGUAGE_KEY = "zemora_lang";

export const LANGUAGE_NAMES: Record<string, string> = {
  en: "English",
  bn: "বাংলা",
  ja: "日本語",
};

const PILL_MS = 1_500;

type Table = Readonly<Record<string, string>>;

/** Maps English names to Bengali ones. */
type Names = { lists: Table; places: Table };

type LanguageSetting = { lang: string; names?: Names; setLang: (lang: string) => void };

export const LanguageContext = createContext<LanguageSetting>({ lang: "en", setLang: () => {} });

/** The language of the shown page. */
export const pageLanguage = (): string => document.documentElement.lang;

const NO_NAMES: Names = { lists: {}, places: {} };
const bengaliNames = createStore(NO_NAMES);

/** Loads the Bengali names before the page renders, so that no text changes while people read. */
export async function fetchNames(lang = localStore.get(LANGUAGE_KEY)): Promise<void> {
  if (lang !== "bn") return;
  // Without them the names stay English.
  const names = await import("./bengali-names").catch(() => null);
  if (names) bengaliNames.set(names.BENGALI_NAMES);
}

/** Stores the customer's language, and confirms a change with a small label. */
export function LanguageProvider({ children }: { children: ReactNode }) {
  const [lang, setLang] = useState(() => localStore.get(LANGUAGE_KEY) || "en");
  const [chosen, setChosen] = useState<string | null>(null);

  const names = useSyncExternalStore(bengaliNames.subscribe, bengaliNames.get);

  useEffect(() => {
    document.documentElement.lang = lang === "bn" ? "bn" : "en";
    fetchNames(lang);
  }, [lang]);

  const setting = useMemo<LanguageSetting>(
    () => ({
      lang,
      names,
      setLang(next) {
        // Stores it even when it is already shown: a page may have set another language for
        // itself.
        localStore.set(LANGUAGE_KEY, next);
        setLang(next);
        if (next === lang) return;
        setChosen(next);
        setTimeout(() => setChosen(null), PILL_MS);
      },
    }),
    [lang, names],
  );

  return (
    <LanguageContext value={setting}>
      {children}
      {chosen && (
        <output className="starting:-translate-y-2 fixed inset-x-0 top-4 z-[1000] mx-auto w-max rounded-full bg-ink px-4 py-2 font-semibold text-sm text-white opacity-100 ring-2 ring-white transition duration-300 starting:opacity-0">
          ✓ {LANGUAGE_NAMES[chosen] ?? chosen}
        </output>
      )}
    </LanguageContext>
  );
}

const useLanguage = (): LanguageSetting => useContext(LanguageContext);

type Pick = (en: string, bn: string, ja?: string) => string;

const english: Pick = (en) => en;
const bengali: Pick = (_en, bn) => bn;
const japanese: Pick = (en, _bn, ja) => ja ?? en;
export const asStored = (name: string): string => name;

const inTable = (table: Table, name: string): string => ownValue(table, name) ?? name;

/**
 * Selects the customer's language: `t("Add to cart", "কার্টে যোগ করুন")`. `say` does the same for
 * a `Sentence`, such as an error's reason. `named` translates a value from one of the site's own
 * lists, such as a category or a condition, and `place` an address or part of one. Texts typed by
 * people stay as they are.
 *
 * Pages aren't available in Japanese. Customers who chose it earlier see it only in texts that
 * appear instead of a page.
 */
export function useLang(): {
  bn: boolean;
  t: Pick;
  say: (sentence: Sentence) => string;
  named: (name: string) => string;
  place: (address: string) => string;
  setBn: (on: boolean) => void;
} {
  const { lang, names = NO_NAMES, setLang } = useLanguage();
  const bn = lang === "bn";
  const { lists, places } = names;
  return {
    bn,
    t: bn ? bengali : lang === "ja" ? japanese : english,
    say: bn ? inBengali : inEnglish,
    // The value may begin with a symbol: "⌚ Watch".
    named: bn
      ? (name) => name.replace(/[\p{L}\p{N}].*/su, (rest) => inTable(lists, rest))
      : asStored,
    place: bn
      ? (address) =>
          address
            .split(/(, |[ -](?=\d{4}(?:,|$)))/)
            .map((part) => inTable(places, part))
            .join("")
      : asStored,
    setBn: (on) => setLang(on ? "bn" : "en"),
  };
}

export type Lang = ReturnType<typeof useLang>;
