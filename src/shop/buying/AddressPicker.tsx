/*
 * Shows the saved addresses as a group of radio buttons, and lets the customer add one without
 * leaving the page. `WhenLoaded` picks between the skeleton, the empty case and the list. With no
 * address yet the form is shown directly; otherwise it opens in a dialog. The picker holds no
 * choice itself: `selectedId` comes in and `onSelect` reports a click. Both ways of adding end in
 * `onAdded`, which falls back to `onSelect`, so that a new address is chosen right away.
 */
import { useState } from "react";
import { Link } from "react-router";
import { AddressDialog } from "../../account/AddressDialog";
import { AddressForm } from "../../account/AddressForm";
import { addressLine, type DeliveryAddress } from "../../account/address";
import { useV4UserProfile } from "../../account/live-profile";
import { useLang } from "../../base/lang";
import { accountPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import type { LiveList } from "../../platform/live";
import { useAuthUser } from "../../platform/session";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";

/**
 * Shared by a button and a link, so that the two look alike side by side.
 */
const textLink = "inline-flex min-h-11 items-center text-sm underline hover:no-underline";

type AddressPickerProps = {
  /**
   * The whole live list rather than just its rows, because `WhenLoaded` also needs to know its
   * loading state.
   */
  addresses: LiveList<DeliveryAddress>;
  /**
   * No radio is checked if this is null or matches no row.
   */
  selectedId: string | null;
  onSelect: (id: string) => void;
  /** Called with a new address instead of `onSelect`. */
  onAdded?: (id: string) => void;
};

/** Lets a customer choose a saved address; `useAddressSelection` stores the choice. */
export function AddressPicker({
  addresses,
  selectedId,
  onSelect,
  onAdded = onSelect,
}: AddressPickerProps) {
  const { t } = useLang();
  return (
    <WhenLoaded
      of={addresses}
      skeleton={<PickerSkeleton />}
      empty={
        <>
          <p className="mb-4">
            {t(
              "You need a delivery address before placing a real order.",
              "অর্ডার করতে একটি ডেলিভারি ঠিকানা লাগবে।",
            )}
          </p>
          <FirstAddress onAdded={onAdded} />
        </>
      }
    >
      <fieldset>
        <legend className="mb-2 font-display font-bold">{t("Deliver to", "কোন ঠিকানায় পাঠাব?")}</legend>
        <div className="grid gap-2">
          {addresses.rows.map((address) => (
            <AddressChoice
              key={address.id}
              address={address}
              checked={address.id === selectedId}
              onSelect={onSelect}
            />
          ))}
        </div>
        <div className="mt-1 flex flex-wrap gap-x-6">
          <AddAnotherAddress onAdded={onAdded} />
          <Link to={accountPaths.addresses} className={textLink}>
            {t("Manage addresses", "ঠিকানাগুলো দেখুন")}
          </Link>
        </div>
      </fieldset>
    </WhenLoaded>
  );
}

/**
 * A component rather than a constant element, because it calls the `useLang` hook for its text.
 */
const PickerSkeleton = () => (
  <div role="status">
    <p className="mb-2 text-muted text-sm">
      {useLang().t("Loading your delivery addresses…", "আপনার ঠিকানাগুলো আসছে…")}
    </p>
    <Skeleton className="h-20" />
  </div>
);

type AddAddressProps = { onAdded: (id: string) => void };

/** The open form, filled in with what the customer wrote at registration. */
function FirstAddress({ onAdded }: AddAddressProps) {
  const { t } = useLang();
  // Nothing is rendered without a user, since the form needs the `uid` to save under.
  const { user } = useAuthUser();
  // The profile loads separately, so `known` can change while the form is already open. An empty
  // `fullName` gives way to the account's `displayName`, and then to an empty field; the phone has
  // no second source.
  const { value: profile } = useV4UserProfile(user?.uid);
  const saving = useBusy();
  return (
    user && (
      <AddressForm
        userId={user.uid}
        known={{
          label: t("Home", "বাসা"),
          recipientName: profile?.fullName || user.displayName || "",
          phone: profile?.phone ?? "",
        }}
        saving={saving}
        onSaved={onAdded}
      />
    )
  );
}

/** Opens the form in a dialog, so that the customer doesn't leave the order. */
function AddAnotherAddress({ onAdded }: AddAddressProps) {
  const { t } = useLang();
  const { user } = useAuthUser();
  // The dialog is mounted only while this is true, so each opening starts with a new form instead
  // of what was typed before.
  const [open, setOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setOpen(true)} className={textLink}>
        {t("Add another address", "আরেকটি ঠিকানা যোগ করুন")}
      </button>
      {open && user && (
        <AddressDialog userId={user.uid} onSaved={onAdded} onClose={() => setOpen(false)} />
      )}
    </>
  );
}

type AddressChoiceProps = {
  address: DeliveryAddress;
  /**
   * Derived by the picker from `selectedId`. A click only calls `onSelect`; the mark moves when
   * the parent passes the new id.
   */
  checked: boolean;
  onSelect: (id: string) => void;
};

/**
 * The `label` element encloses the radio, so a click anywhere on the card chooses the address. The
 * radios form one group through their common `name`. An address labelled Office for Mina with
 * phone 0171 reads "Office — Mina, 0171"; an empty label is replaced by the word for "Address".
 */
function AddressChoice({ address, checked, onSelect }: AddressChoiceProps) {
  const { id, label, recipientName, phone } = address;
  const { t, place } = useLang();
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
          {label || t("Address", "ঠিকানা")} — {recipientName}, {phone}
        </span>
        <span className="block text-muted">{place(addressLine(address))}</span>
      </span>
    </label>
  );
}
