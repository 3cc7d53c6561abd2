import { Search, X } from "lucide-react";
import { INPUT_CLASS } from "./button-classes";

type QueueSearchProps = {
  label?: string;
  q: string;
  onQ: (text: string) => void;
  placeholder: string;
};

export const QueueSearch = ({ label = "Search", q, onQ, placeholder }: QueueSearchProps) => (
  <div className="relative min-w-0 grow basis-64">
    <Search
      size={16}
      aria-hidden="true"
      className="pointer-events-none absolute inset-y-0 left-3 my-auto text-console-muted"
    />
    <input
      type="search"
      aria-label={label}
      placeholder={placeholder}
      value={q}
      onChange={({ target }) => onQ(target.value)}
      className={`${INPUT_CLASS} pl-9 placeholder-shown:text-ellipsis not-placeholder-shown:pr-9 [&::-webkit-search-cancel-button]:hidden`}
    />
    {q && (
      <button
        type="button"
        aria-label="Clear search"
        onClick={() => onQ("")}
        className="absolute inset-y-0 right-0 flex w-11 items-center justify-center text-console-muted hover:text-console-heading"
      >
        <X size={16} aria-hidden="true" />
      </button>
    )}
  </div>
);
