/*
 * Collects the winner's delivery details and stores them on the order. The record form starts from
 * the order's stored details and holds the text being typed; the fields, the saved-address picker
 * and the automatic fill-in all write to it through `form.change`. Submitting validates first, and
 * only an entry without errors goes on to the server call. A refused save leaves the form open
 * with the reason shown, while a successful one calls `onSaved`.
 */
import { type FormEvent, useEffect, useEffectEvent, useState } from "react";
import { addressLine, type DeliveryAddress } from "../../account/address";
import { useV4Addresses } from "../../account/live-addresses";
import { useLang } from "../../base/lang";
import { useRecordForm } from "../../base/use-record-form";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { submitV4AuctionWinnerDetails } from "../../order/change-order";
import {
  type DeliveryDetails,
  type DeliveryDetailsErrors,
  detailsOf,
  validateDeliveryDetails,
} from "../../order/delivery-details";
import type { Order } from "../../order/order";
import { isAt, UNPAID_ORDER_STATUSES } from "../../order/status";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { EditConflictNotice } from "../../widgets/EditConflictNotice";
import { Problem } from "../../widgets/FormError";
import { Select } from "../../widgets/Select";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { DealSection } from "./DealSection";

/**
 * Turns a saved address into a change for the form. It has no `note`, so applying an address
 * leaves the note for the seller as it was typed.
 */
const recipientOf = (address: DeliveryAddress) => ({
  name: address.recipientName,
  phone: address.phone,
  address: addressLine(address),
});

/**
 * Joins the three texts, so a single character in one of them, even a space, makes the details
 * count as filled. The note is deliberately not looked at: a member who wrote only a note still
 * gets the usual address filled in.
 */
const isBlank = ({ name, phone, address }: DeliveryDetails): boolean => !(name + phone + address);

type DeliveryDetailsFormProps = {
  order: Order;
  /**
   * Called only after a save that succeeded, not after a refused one or a failed validation.
   */
  onSaved: () => void;
  /** Only set when there are earlier details to return to. */
  onCancel: (() => void) | undefined;
};

/** The form for the winner's delivery address. */
export function DeliveryDetailsForm({ order, onSaved, onCancel }: DeliveryDetailsFormProps) {
  const { t } = useLang();
  const { rows: addresses } = useV4Addresses(order.buyerId);
  const form = useRecordForm(detailsOf(order), `delivery ${order.id}`);
  const details = form.typed;
  // The keys match the field names of the details, because the conflict notice further down
  // receives this same object to name the fields.
  const labels = {
    name: t("Recipient name", "প্রাপকের নাম"),
    phone: t("Mobile number", "মোবাইল নম্বর"),
    address: t("Full delivery address", "পুরো ডেলিভারি ঠিকানা"),
    note: t("Note for the seller (optional)", "বিক্রেতার জন্য নোট (না দিলেও চলবে)"),
  };
  const [errors, setErrors] = useState<DeliveryDetailsErrors>({});
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  // The first saved address counts as the usual one. It is undefined while the list is empty, and
  // the effect below then does nothing.
  const [usual] = addresses;
  // An effect event sees the latest typed details without making them a dependency of the effect.
  // If they were one, a member who cleared all three fields by hand would have them filled again
  // at once.
  const fillIn = useEffectEvent((address: DeliveryAddress) => {
    if (isBlank(details)) form.change(recipientOf(address));
  });
  // Runs when the first address arrives or is replaced. The blank check in `fillIn` keeps a late
  // arrival from overwriting stored details or text that was typed in the meantime.
  useEffect(() => {
    if (usual) fillIn(usual);
  }, [usual]);

  // Gives a field its value and change handler. Each change carries just the one field, so typing
  // in one input doesn't send the others along.
  const bind = (name: keyof DeliveryDetails) => ({
    value: details[name],
    onChange: (text: string) => form.change({ [name]: text }),
  });

  // The form has `noValidate`, so the browser's own checks don't run and this validation alone
  // decides whether a save starts.
  function save(event: FormEvent) {
    event.preventDefault();
    const found = validateDeliveryDetails(details);
    // Set even when nothing was found, so that messages from an earlier attempt disappear once the
    // entries are corrected.
    setErrors(found);
    if (Object.keys(found).length > 0) return;
    run(async () => {
      // Clears the reason of the previous failure, which would otherwise stay visible while the
      // new attempt is running.
      setProblem("");
      const saved = await form.save((edit) => submitV4AuctionWinnerDetails(order, edit));
      if (saved.ok) onSaved();
      else setProblem(saved.reason);
    });
  }

  return (
    <DealSection title={t("Step 1 — Where should we deliver?", "ধাপ ১ — কোথায় ডেলিভারি দেব?")}>
      <p className="text-sm">
        {t(
          "Enter the name, phone and address in Bangladesh for this parcel. The seller and Zemora use these only to deliver this item.",
          "পার্সেলের জন্য বাংলাদেশের নাম, ফোন নম্বর ও ঠিকানা লিখুন। এগুলো শুধু এই পণ্য ডেলিভারির কাজেই লাগবে।",
        )}
      </p>
      <form onSubmit={save} noValidate className="grid max-w-xl grid-cols-1 gap-4">
        {addresses.length > 0 && (
          <SavedAddressPicker
            addresses={addresses}
            onPick={(address) => form.change(recipientOf(address))}
          />
        )}
        <TextField
          label={labels.name}
          autoComplete="name"
          maxLength={120}
          error={errors.name}
          {...bind("name")}
        />
        <TextField
          label={labels.phone}
          type="tel"
          autoComplete="tel"
          maxLength={30}
          hint={t("For example 01712345678", "যেমন 01712345678")}
          error={errors.phone}
          {...bind("phone")}
        />
        <TextArea
          label={labels.address}
          hint={t("House, road, area, district", "বাসা, রোড, এলাকা, জেলা")}
          error={errors.address}
          {...bind("address")}
          rows={3}
          maxLength={500}
          autoComplete="street-address"
        />
        <TextArea label={labels.note} {...bind("note")} rows={2} maxLength={500} />
        <EditConflictNotice form={form} names={labels} />
        <Problem text={problem} />
        <div className="flex flex-wrap gap-2">
          <BusyButton
            type="submit"
            color="auction"
            busy={busy}
            busyText={t("Saving…", "সেভ হচ্ছে…")}
          >
            {isAt(UNPAID_ORDER_STATUSES, order)
              ? t("Save and continue to payment", "সেভ করে পেমেন্টে যান")
              : t("Save delivery details", "ঠিকানা সেভ করুন")}
          </BusyButton>
          {onCancel && (
            <button
              type="button"
              disabled={busy}
              onClick={() => {
                // The typed changes are dropped before the parent is told, since `onCancel` by
                // itself knows nothing of the form's state.
                form.discard();
                onCancel();
              }}
              className={buttonClass("plain")}
            >
              {t("Cancel", "থাক")}
            </button>
          )}
        </div>
      </form>
    </DealSection>
  );
}

type SavedAddressPickerProps = {
  addresses: readonly DeliveryAddress[];
  onPick: (address: DeliveryAddress) => void;
};

/**
 * The select is uncontrolled: it only triggers a copy into the form. Fields edited afterwards can
 * therefore differ from the address that the select still shows.
 */
function SavedAddressPicker({ addresses, onPick }: SavedAddressPickerProps) {
  const { t, place } = useLang();
  return (
    <Select
      label={t("Use a saved address", "সেভ করা ঠিকানা নিন")}
      defaultValue=""
      onChange={(chosen) => {
        // The placeholder matches no saved address, so going back to it leaves the typed details
        // untouched.
        const picked = addresses.find(({ id }) => id === chosen);
        if (picked) onPick(picked);
      }}
      options={[
        ["", t("Choose a saved address…", "ঠিকানা বেছে নিন…")],
        ...addresses.map(
          ({ id, label, recipientName, area, district }) =>
            [id, `${label || recipientName} — ${place(`${area}, ${district}`)}`] as const,
        ),
      ]}
    />
  );
}
