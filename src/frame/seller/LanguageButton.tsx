import { useLang } from "../../base/lang";

/** Changes to the other language. Headers on phones have no room for both names. */
export function LanguageButton() {
  const { bn, setBn } = useLang();
  return (
    <button
      type="button"
      onClick={() => setBn(!bn)}
      className="min-h-11 min-w-11 px-1 font-medium text-muted text-sm hover:text-ink"
    >
      {bn ? (
        <span lang="en">EN</span>
      ) : (
        <span lang="bn" className="font-[family-name:Bangla_word]">
          বাংলা
        </span>
      )}
    </button>
  );
}
