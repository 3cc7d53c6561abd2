import { type FormEvent, useState } from "react";
import { useLang } from "../base/lang";
import { useRecordForm } from "../base/use-record-form";
import { useBusy } from "../lib/hooks";
import { isPhoneNumber } from "../lib/phone";
import { asText } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { BusyButton } from "../widgets/BusyButton";
import { buttonClass } from "../widgets/button-class";
import { EditConflictNotice } from "../widgets/EditConflictNotice";
import { Problem } from "../widgets/FormError";
import { Modal } from "../widgets/Modal";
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

const inputOf = (address?: DeliveryAddress): DeliveryAddressInput => ({
  label: address?.label ?? "",
  recipientName: address?.recipientName ?? "",
  phone: address?.phone ?? "",
  district: address?.district ?? "",
  area: address?.area ?? "",
  street: address?.street ?? "",
  postalCode: address?.postalCode ?? "",
});

type AddressDialogProps = {
  userId: string;
  /** The address to edit; omit it for a new one. */
  address?: DeliveryAddress;
  onSaved?: (id: string) => void;
  onClose: () => void;
};

/** A dialog to add or edit a delivery address. Render it only while it is open. */
export function AddressDialog({ userId, address, onSaved, onClose }: AddressDialogProps) {
  const form = useRecordForm(inputOf(address), `address ${address?.id ?? "new"}`);
  const [newId] = useState(newAddressId);
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const { t, place } = useLang();
  const labels = {
    label: t("Label (e.g. Home, Office)", "ঠিকানার নাম (যেমন বাসা, অফিস)"),
    recipientName: t("Recipient name", "প্রাপকের নাম"),
    phone: t("Phone", "ফোন নম্বর"),
    district: t("Division", "বিভাগ"),
    area: t("Area / Thana", "এলাকা / থানা"),
    postalCode: t("Postal code (optional)", "পোস্ট কোড (ঐচ্ছিক)"),
    street: t("Street address", "বাড়ি, রোড ও মহল্লা"),
  };

  const close = () => {
    if (!busy) onClose();
  };

  function cancel() {
    form.discard();
    onClose();
  }

  const bind = (field: keyof DeliveryAddressInput) => ({
    value: form.typed[field],
    onChange: (text: string) => form.change({ [field]: text }),
  });

  const bindText = (field: keyof DeliveryAddressInput) => ({
    label: labels[field],
    maxLength: 300,
    ...bind(field),
  });

  function save(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const { postalCode, ...required } = form.typed;
    if (Object.values(required).some((text) => !text.trim())) {
      setProblem({
        en: "Please fill in every field except postal code.",
        bn: "পোস্ট কোড ছাড়া সব ঘর পূরণ করুন।",
      });
      event.currentTarget.querySelector<HTMLElement>(":invalid")?.focus();
      return;
    }
    if (!isPhoneNumber(required.phone)) {
      setProblem({
        en: "Check the phone number. Write a Bangladeshi mobile number such as 01712345678, or a number from abroad with its country code.",
        bn: "ফোন নম্বরটি আবার দেখুন। বাংলাদেশের মোবাইল নম্বর এভাবে লিখুন: 01712345678। বিদেশি নম্বর হলে দেশের কোডসহ লিখুন।",
      });
      event.currentTarget.querySelector<HTMLElement>("[type=tel]")?.focus();
      return;
    }
    run(async () => {
      setProblem("");
      const result = await form.save((edit) =>
        address ? updateV4Address(address.id, edit) : addV4Address(userId, form.typed, newId),
      );
      if (!result.ok) return setProblem(result.reason);
      onSaved?.(result.data);
      onClose();
    });
  }

  return (
    <Modal
      open
      onClose={close}
      title={address ? t("Edit Address", "ঠিকানা বদলান") : t("Add New Address", "নতুন ঠিকানা")}
    >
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
            label={labels.district}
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
            <TextArea
              label={labels.street}
              rows={3}
              autoComplete="street-address"
              required
              {...bind("street")}
              maxLength={300}
            />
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
          <Problem text={problem} />
        </div>
        <div className="mt-6 flex flex-wrap justify-end gap-2">
          <button type="button" disabled={busy} onClick={cancel} className={buttonClass("plain")}>
            {t("Cancel", "বাতিল করুন")}
          </button>
          <BusyButton type="submit" busy={busy} busyText={t("Saving…", "সেভ হচ্ছে…")}>
            {address ? t("Save Changes", "সেভ করুন") : t("Add Address", "ঠিকানা যোগ করুন")}
          </BusyButton>
        </div>
      </form>
    </Modal>
  );
}
