import { useSearchParams } from "react-router";

/** What a page of lots is asked for, all of it in its address. */
export type LotAddress = {
  address: URLSearchParams;
  /** An empty value takes its key out. Whatever else is asked begins on the first page. */
  change: (changes: Record<string, string>) => void;
};

export function useLotAddress(): LotAddress {
  const [address, setAddress] = useSearchParams();
  return {
    address,
    change(changes) {
      const next = new URLSearchParams(address);
      next.delete("page");
      for (const [key, value] of Object.entries(changes)) {
        if (value) next.set(key, value);
        else next.delete(key);
      }
      setAddress(next, { preventScrollReset: true });
    },
  };
}
