import { useState } from "react";
import type { DeliveryAddress } from "../account/address";
import { useV4Addresses } from "../account/live-addresses";
import type { LiveList } from "../platform/live";

/** The customer's selected delivery address; the default address at first. */
export function useAddressSelection(userId: string | null | undefined): {
  addresses: LiveList<DeliveryAddress>;
  selectedId: string | null;
  setSelectedId: (id: string) => void;
  selected: DeliveryAddress | null;
} {
  const addresses = useV4Addresses(userId);
  const [selectedId, setSelectedId] = useState<string | null>(null);
  // The default address is first in the list.
  const selected = addresses.rows.find(({ id }) => id === selectedId) ?? addresses.rows[0] ?? null;
  if (selected && selected.id !== selectedId) setSelectedId(selected.id);
  return { addresses, selectedId: selected?.id ?? null, setSelectedId, selected };
}
