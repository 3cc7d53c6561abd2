import { useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { TextField } from "../../widgets/TextField";

type PickSearchBoxProps = { q: string; onType: (text: string) => void };

/** A search box that filters the list while typing. */
export function PickSearchBox({ q, onType }: PickSearchBoxProps) {
  const { t } = useLang();
  const [text, setText] = useState(q);
  const box = useRef<HTMLInputElement>(null);

  // The search was changed outside the box.
  useEffect(() => {
    if (document.activeElement !== box.current) setText(q);
  }, [q]);

  return (
    // biome-ignore lint/a11y/useSemanticElements: older phones don't know the element <search>.
    <form
      role="search"
      onSubmit={(event) => {
        event.preventDefault();
        // Closes a phone's keyboard.
        box.current?.blur();
      }}
      className="min-w-0 flex-1 max-lg:basis-full"
    >
      <TextField
        ref={box}
        type="search"
        aria-label={t("Search items", "পণ্য খুঁজুন")}
        placeholder={t("Search items…", "পণ্য খুঁজুন…")}
        autoComplete="off"
        enterKeyHint="search"
        value={text}
        onChange={(text) => {
          setText(text);
          onType(text);
        }}
      />
    </form>
  );
}
