import { type FormEvent, useEffect, useRef, useState } from "react";
import { useNavigationType } from "react-router";
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";

type SearchFormProps = {
  /** The current search. */
  q: string;
  /**
   * Called on each change. `isNew` adds a history entry, so that Back returns to the previous
   * search.
   */
  onType: (text: string, isNew: boolean) => void;
  onSubmit: (text: string, isNew: boolean) => void;
};

/** The search page's field. Results update while typing. */
export function SearchForm({ q, onType, onSubmit }: SearchFormProps) {
  const [text, setText] = useState(q);
  const { t } = useLang();
  const box = useRef<HTMLInputElement>(null);
  const isTyping = useRef(false);

  // The search was changed by a link or by Back.
  const navigation = useNavigationType();
  useEffect(() => {
    if (navigation !== "POP" && document.activeElement === box.current) return;
    setText(q);
    isTyping.current = false;
  }, [q, navigation]);

  function type(next: string) {
    setText(next);
    // Doesn't search for web addresses.
    if (/^\s*https?:/i.test(next)) return;
    onType(next, !isTyping.current && q !== "");
    isTyping.current = true;
  }

  function submit(event: FormEvent) {
    event.preventDefault();
    onSubmit(text.trim(), !isTyping.current);
    // Closes the phone's keyboard.
    box.current?.blur();
  }

  return (
    // biome-ignore lint/a11y/useSemanticElements: older phones don't know the element <search>.
    <form role="search" onSubmit={submit} className="flex max-w-2xl gap-2">
      <TextField
        ref={box}
        type="search"
        aria-label={t(
          "Search Zem Shop products and Zem Auction lots",
          "Zem Shop-এর পণ্য ও Zem Auction-এর লট খুঁজুন",
        )}
        placeholder={t("Search Zem Shop & Zem Auction", "Zem Shop ও Zem Auction-এ খুঁজুন")}
        autoComplete="off"
        enterKeyHint="search"
        value={text}
        onChange={type}
        onBlur={() => {
          isTyping.current = false;
        }}
        className="min-w-0 flex-1"
      />
      <button type="submit" className={buttonClass()}>
        {t("Search", "খুঁজুন")}
      </button>
    </form>
  );
}
