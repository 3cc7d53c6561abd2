/*
 * Collects a delivery address and saves it, either as a change to an existing one or as a new one.
 * The text lives in the object from useRecordForm; bind and bindText connect the fields to it by
 * name, and findErrors judges that same text. Submitting marks the form as checked, then either
 * moves focus to the first faulty field or saves through run, ending in onSaved or a shown reason.
 * The busy state belongs to the caller, so that AddressDialog can refuse to close while a save is
 * running.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../base/lang";
import { useRecordForm } from "../base/use-record-form";
import type { useBusy } from "../lib/hooks";
import { isPhoneNumber } from "../lib/phone";
import { asText } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { BusyButton } from "../widgets/BusyButton";
import { buttonClass } from "../widgets/button-class";
import { EditConflictNotice } from "../widgets/EditConflictNotice";
import { Problem } from "../widgets/FormError";
import { Select } from "../widgets/Select";
import { TextArea } from "../widgets/TextArea";
import { TextField } from "../widgets/TextField";
import type { DeliveryAddress } from "./address";
import {
  addV4Address,
  type DeliveryAddressInput,
  newAddressId,
  updateV4Address,
} from "./change-addresses";

/**
 * Addresses store one of these as their `district`. `lib/districts.ts` has all districts.
 */
const ADDRESS_DIVISIONS = [
  "Dhaka",
  "Chittagong",
  "Sylhet",
  "Rajshahi",
  "Khulna",
  "Barisal",
  "Rangpur",
  "Mymensingh",
];

/**
 * Turns missing fields into empty strings, so the inputs have a string from the first render and
 * findErrors can call trim on each required field.
 */
const inputOf = (address: Partial<DeliveryAddressInput>): DeliveryAddressInput => ({
  label: address.label ?? "",
  recipientName: address.recipientName ?? "",
  phone: address.phone ?? "",
  district: address.district ?? "",
  area: address.area ?? "",
  street: address.street ?? "",
  postalCode: address.postalCode ?? "",
});

/** In the order of the form. */
const REQUIRED = ["label", "recipientName", "phone", "district", "area", "street"] as const;

/**
 * A field without a key here has no error, which is why save can look at the keys alone.
 */
type Errors = Partial<Record<keyof DeliveryAddressInput, Sentence>>;

/**
 * Reports either the empty required fields or a bad phone number, not both at once. With an empty
 * area and the phone "123", just the area is reported; the phone gets its turn once nothing is
 * missing.
 */
function findErrors(typed: DeliveryAddressInput): Errors {
  const missing = REQUIRED.filter((field) => !typed[field].trim());
  if (missing.length === 0 && !isPhoneNumber(typed.phone)) {
    return {
      phone: {
        en: "Check the phone number. Write a Bangladeshi mobile number such as 01712345678, or a number from abroad with its country code.",
        bn: "ফোন নম্বরটি আবার দেখুন। বাংলাদেশের মোবাইল নম্বর এভাবে লিখুন: 01712345678। বিদেশি নম্বর হলে দেশের কোডসহ লিখুন।",
      },
    };
  }
  const empty = { en: "Please fill this in.", bn: "এই ঘরটি পূরণ করুন।" };
  // The keys keep the order of REQUIRED, and save relies on that to focus the topmost empty field.
  return Object.fromEntries(missing.map((field) => [field, empty]));
}

type AddressFormProps = {
  userId: string;
  /** The address to edit; omit it for a new one. */
  address?: DeliveryAddress | undefined;
  /** What is already known about a new address. */
  known?: Partial<DeliveryAddressInput>;
  onSaved?: ((id: string) => void) | undefined;
  onCancel?: () => void;
  /**
   * Passed in rather than created here, because the surrounding dialog needs the same busy state.
   */
  saving: ReturnType<typeof useBusy>;
};

/** The form to add or edit a delivery address. */
export function AddressForm({
  userId,
  address,
  known = {},
  onSaved,
  onCancel,
  saving: { busy, run },
}: AddressFormProps) {
  // An existing address wins over known, which just prefills a new one. The second argument
  // differs for each address id, and new addresses share "address new".
  const form = useRecordForm(inputOf(address ?? known), `address ${address?.id ?? "new"}`);
  // The id is created once per mounted form, so trying again after a failed save sends the same id
  // instead of a fresh one.
  const [newId] = useState(newAddressId);
  const [isChecked, setIsChecked] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const { t, place } = useLang();
  // Used for the fields and again in the conflict notice, so both name a field alike.
  const labels = {
    label: t("Label (e.g. Home, Office)", "ঠিকানার নাম (যেমন বাসা, অফিস)"),
    recipientName: t("Recipient name", "প্রাপকের নাম"),
    phone: t("Phone", "ফোন নম্বর"),
    district: t("Division", "বিভাগ"),
    area: t("Area / Thana", "এলাকা / থানা"),
    postalCode: t("Postal code (optional)", "পোস্ট কোড (ঐচ্ছিক)"),
    street: t("Street address", "বাড়ি, রোড ও মহল্লা"),
  };

  function cancel() {
    form.discard();
    onCancel?.();
  }

  // Worked out again on each render from the current text, so after the first submit a message
  // goes away as soon as its field is corrected. Before that submit nothing is marked.
  const errors = isChecked ? findErrors(form.typed) : {};
  // Tells empty fields from a malformed phone number. The phone "123" has an error but isn't
  // blank, so this stays false and the general "fill in every field" text doesn't appear.
  const isIncomplete = REQUIRED.some((field) => errors[field] && !form.typed[field].trim());

  const bind = (field: keyof DeliveryAddressInput) => ({
    name: field,
    label: labels[field],
    error: errors[field],
    value: form.typed[field],
    onChange: (text: string) => form.change({ [field]: text }),
  });

  // For the typed fields; the division uses plain bind because it is chosen from a list. Since
  // bind is spread last, its values would win over the length limit if it ever set one.
  const bindText = (field: keyof DeliveryAddressInput) => ({ maxLength: 300, ...bind(field) });

  function save(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    setIsChecked(true);
    setProblem("");
    // Checks the text directly, because errors still comes from the render before setIsChecked and
    // is empty on the first submit.
    const [wrong] = Object.keys(findErrors(form.typed));
    if (wrong) {
      // Finds the input by its name attribute, so the names set by bind must stay equal to the
      // field keys.
      (event.currentTarget.elements.namedItem(wrong) as HTMLElement | null)?.focus();
      return;
    }
    run(async () => {
      // An existing address is sent the edit handed over by form.save, a new one the whole typed
      // text.
      const result = await form.save((edit) =>
        address ? updateV4Address(address.id, edit) : addV4Address(userId, form.typed, newId),
      );
      if (result.ok) onSaved?.(result.data);
      else setProblem(result.reason);
    });
  }

  return (
    <form onSubmit={save} noValidate>
      <div className="grid gap-4 sm:grid-cols-2">
        <div className="sm:col-span-2">
          <TextField required {...bindText("label")} />
        </div>
        <TextField autoComplete="name" required {...bindText("recipientName")} />
        <TextField
          type="tel"
          autoComplete="tel"
          placeholder={t("e.g. 01XXXXXXXXX", "যেমন 01XXXXXXXXX")}
          required
          {...bindText("phone")}
        />
        <Select
          required
          {...bind("district")}
          options={[
            ["", t("Select a division", "বেছে নিন")],
            ...ADDRESS_DIVISIONS.map((division) => [division, place(division)] as const),
          ]}
        />
        <TextField required {...bindText("area")} />
        <TextField inputMode="numeric" autoComplete="postal-code" {...bindText("postalCode")} />
        <div className="sm:col-span-2">
          <TextArea rows={3} autoComplete="street-address" required {...bindText("street")} />
        </div>
      </div>
      <div className="mt-4 grid gap-4 empty:hidden">
        <EditConflictNotice
          form={form}
          names={{
            ...labels,
            district: [labels.district, (district) => place(asText(district))],
          }}
        />
        <Problem
          text={
            isIncomplete
              ? {
                  en: "Please fill in every field except postal code.",
                  bn: "পোস্ট কোড ছাড়া সব ঘর পূরণ করুন।",
                }
              : problem
          }
        />
      </div>
      <div className="mt-6 flex flex-wrap justify-end gap-2">
        {onCancel && (
          <button type="button" disabled={busy} onClick={cancel} className={buttonClass("plain")}>
            {t("Cancel", "বাতিল করুন")}
          </button>
        )}
        <BusyButton
          type="submit"
          busy={busy}
          busyText={t("Saving…", "সেভ হচ্ছে…")}
          className={onCancel ? "" : "w-full"}
        >
          {address ? t("Save Changes", "সেভ করুন") : t("Add Address", "ঠিকানা যোগ করুন")}
        </BusyButton>
      </div>
    </form>
  );
}
