import { useSearchParams } from "react-router";

/** The filters of a list of lots, stored in the page's URL. */
export type LotAddress = {
  address: URLSearchParams;
  /** An empty value removes its parameter. Any change returns to the first page. */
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
