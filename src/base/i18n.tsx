import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
} from "react";
import { localStore } from "../lib/browser-storage";
import { BUILTIN_MESSAGES, type MessageTables } from "./builtin-messages";
import { LANGUAGE_KEY, markPageLanguage } from "./lang";

/**
 * Messages looked up by key, for what is drawn outside the `LanguageProvider` or before it. Pages
 * take their texts from `useLang`.
 */
type I18n = {
  lang: string;
  setLang: (lang: string) => void;
  /** Asks for the messages that are not built in. */
  request: () => void;
  t: (key: string, values?: Record<string, unknown>) => string;
};

const I18nContext = createContext<I18n>({
  lang: "en",
  setLang: () => {},
  request: () => {},
  t: (key) => key,
});

/** The stored choice, else what the browser asks for. */
function detectLanguage(): string {
  const stored = localStore.get(LANGUAGE_KEY);
  if (stored === "en" || stored === "bn" || stored === "ja") return stored;
  const preferred = navigator.language.toLowerCase();
  if (/^b[ne]/.test(preferred)) return "bn";
  return preferred.startsWith("ja") ? "ja" : "en";
}

function translate(
  tables: MessageTables,
  lang: string,
  key: string,
  values: Record<string, unknown> = {},
): string {
  const text = tables[lang]?.[key] || tables.en[key] || BUILTIN_MESSAGES.en[key] || key;
  return Object.entries(values).reduce(
    (filled, [name, value]) => filled.replaceAll(`{${name}}`, () => String(value)),
    text,
  );
}

export function I18nProvider({ children }: { children: ReactNode }) {
  const [lang, setLang] = useState(detectLanguage);
  const [tables, setTables] = useState(BUILTIN_MESSAGES);
  const [wanted, setWanted] = useState(false);
  const request = useCallback(() => setWanted(true), []);

  useEffect(() => markPageLanguage(lang), [lang]);

  useEffect(() => {
    if (!wanted) return;
    import("./i18n-messages").then(
      ({ MESSAGES }) => setTables(MESSAGES),
      () => {
        // The built-in messages stay.
      },
    );
  }, [wanted]);

  const i18n = useMemo<I18n>(
    () => ({
      lang,
      setLang(next) {
        setLang(next);
        localStore.set(LANGUAGE_KEY, next);
      },
      request,
      t: (key, values) => translate(tables, lang, key, values),
    }),
    [lang, tables, request],
  );
  return <I18nContext value={i18n}>{children}</I18nContext>;
}

/** `light` readers make do with the built-in messages. */
export function useI18n({ light = false }: { light?: boolean } = {}): I18n {
  const i18n = useContext(I18nContext);
  useEffect(() => {
    if (!light) i18n.request();
  }, [light, i18n]);
  return i18n;
}
