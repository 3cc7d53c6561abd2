import { Search } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { fieldClass } from "../../widgets/Field";

type PickSearchBoxProps = { q: string; onType: (text: string) => void };

/** The list follows what is typed. */
export function PickSearchBox({ q, onType }: PickSearchBoxProps) {
  const { t } = useLang();
  const [text, setText] = useState(q);
  const box = useRef<HTMLInputElement>(null);

  // Another search came from elsewhere.
  useEffect(() => {
    if (document.activeElement !== box.current) setText(q);
  }, [q]);

  return (
    // biome-ignore lint/a11y/useSemanticElements: older phones don't know the element <search>.
    <form
      role="search"
      onSubmit={(event) => {
        event.preventDefault();
        // Puts a phone's keyboard away.
        box.current?.blur();
      }}
      className="relative min-w-0 flex-1 max-lg:basis-full"
    >
      <Search
        size={18}
        aria-hidden="true"
        className="pointer-events-none absolute top-3 left-3 text-muted"
      />
      <input
        ref={box}
        type="search"
        aria-label={t("Search items", "পণ্য খুঁজুন")}
        placeholder={t("Search items…", "পণ্য খুঁজুন…")}
        autoComplete="off"
        enterKeyHint="search"
        value={text}
        onChange={({ target }) => {
          setText(target.value);
          onType(target.value);
        }}
        className={`${fieldClass} pl-10!`}
      />
    </form>
  );
}
