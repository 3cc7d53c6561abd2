/*
 * Shows a customer's saved addresses as a group of radio buttons, or a placeholder while they
 * load, or a way to add the first one. The choice lives in the parent: a click reports an id
 * through onSelect, and the mark moves once that id comes back as selectedId.
 */
import { Link } from "react-router";
import type { DeliveryAddress } from "../account/v4-addresses";
import { buttonClass } from "../widgets/button-class";
import { Skeleton } from "../widgets/ListStates";

const ADDRESSES_PATH = "/account/addresses";

type AddressPickerProps = {
  addresses: readonly DeliveryAddress[];
  loading: boolean;
  /**
   * Null, or an id that isn't in the list, leaves every address unmarked.
   */
  selectedId: string | null;
  onSelect: (id: string) => void;
};

/** Lets a customer choose one of the saved addresses; `useAddressSelection` keeps the choice. */
export function AddressPicker({ addresses, loading, selectedId, onSelect }: AddressPickerProps) {
  // Must come before the check for an empty list; a list that is still loading may be empty too,
  // and the customer would be told to add an address they already have.
  if (loading) {
    return (
      <div role="status">
        <p className="mb-2 text-muted text-sm">Loading your delivery addresses…</p>
        <Skeleton className="h-20" />
      </div>
    );
  }
  if (addresses.length === 0) {
    return (
      <div role="status" className="rounded-card border border-line p-4">
        <p>You need a delivery address before placing a real order.</p>
        <Link to={ADDRESSES_PATH} className={`mt-3 ${buttonClass()}`}>
          Add a delivery address
        </Link>
      </div>
    );
  }
  return (
    <fieldset>
      <legend className="mb-2 font-display font-bold">Deliver to</legend>
      <div className="grid gap-2">
        {addresses.map((address) => (
          <AddressChoice
            key={address.id}
            address={address}
            checked={address.id === selectedId}
            onSelect={onSelect}
          />
        ))}
      </div>
      <Link
        to={ADDRESSES_PATH}
        className="mt-1 inline-flex min-h-11 items-center text-sm underline hover:no-underline"
      >
        Manage addresses
      </Link>
    </fieldset>
  );
}

type AddressChoiceProps = {
  address: DeliveryAddress;
  checked: boolean;
  onSelect: (id: string) => void;
};

/**
 * One address as a label around its radio button, so a click anywhere on the card selects it. The
 * shared input name makes the cards one group for the arrow keys. Empty parts are dropped before
 * joining: "12 Lake Road", "", "Dhaka", "" reads "12 Lake Road, Dhaka", without stray commas. An
 * address without a label of its own is headed "Address".
 */
function AddressChoice({ address, checked, onSelect }: AddressChoiceProps) {
  const { id, label, recipientName, phone, street, area, district, postalCode } = address;
  return (
    <label className="flex cursor-pointer items-start gap-3 rounded-card border border-line p-3 hover:bg-alt has-checked:border-action has-checked:ring-1 has-checked:ring-action">
      <input
        type="radio"
        name="v4-delivery-address"
        checked={checked}
        onChange={() => onSelect(id)}
        className="mt-0.5 size-5 shrink-0 accent-action"
      />
      <span className="min-w-0 text-sm">
        <span className="block font-semibold">
          {label || "Address"} — {recipientName}, {phone}
        </span>
        <span className="block text-muted">
          {[street, area, district, postalCode].filter(Boolean).join(", ")}
        </span>
      </span>
    </label>
  );
}
