/*
 * A search field controlled by the caller, with its own button to clear it. The browser's built-in
 * clear button is hidden by CSS, so that there are never two.
 */
import { X } from "lucide-react";
import { TextField } from "../../widgets/TextField";

type QueueSearchProps = {
  label?: string;
  q: string;
  onQ: (text: string) => void;
  placeholder: string;
};

/**
 * The clear button exists only while `q` has text, and reports an empty string through the same
 * `onQ` as typing does.
 */
export const QueueSearch = ({ label = "Search", q, onQ, placeholder }: QueueSearchProps) => (
  <TextField
    type="search"
    aria-label={label}
    placeholder={placeholder}
    value={q}
    onChange={onQ}
    after={
      q && (
        <button
          type="button"
          aria-label="Clear search"
          onClick={() => onQ("")}
          className="-mr-3 flex h-full w-11 items-center justify-center hover:text-console-heading"
        >
          <X size={16} aria-hidden="true" />
        </button>
      )
    }
    className="min-w-0 grow basis-64 [&_input::-webkit-search-cancel-button]:hidden"
  />
);
