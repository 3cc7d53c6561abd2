/*
 * Two fields, carrier and tracking number, for a parcel sent to the Japan office. The value
 * belongs to the parent, and a change to one field passes up a new object that keeps the other.
 */
import { JAPAN_CARRIERS, type JapanCarrier, readParcelNumber } from "../../../proxy/japan-carriers";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";

/** Tracking details of the shop's parcel to the Japan office. */
export type JapanParcel = { carrier: JapanCarrier; number: string };

/**
 * A carrier is preselected, so an empty number is what marks a parcel as unknown.
 */
export const NO_PARCEL: JapanParcel = { carrier: "yamato", number: "" };

const CARRIERS = JAPAN_CARRIERS.map(({ key, label }) => [key, label] as const);

type ParcelFieldsProps = { value: JapanParcel; onChange: (parcel: JapanParcel) => void };

/**
 * The hint waits until something is typed, and it only advises: onChange passes on a number that
 * is still too short.
 */
export const ParcelFields = ({ value, onChange }: ParcelFieldsProps) => (
  <>
    <Select
      label="Carrier"
      value={value.carrier}
      onChange={(carrier: JapanCarrier) => onChange({ ...value, carrier })}
      options={CARRIERS}
    />
    <TextField
      label="Japanese tracking number"
      inputMode="numeric"
      autoComplete="off"
      maxLength={40}
      hint={value.number && !readParcelNumber(value.number) ? "At least 10 digits." : undefined}
      value={value.number}
      onChange={(number) => onChange({ ...value, number })}
    />
  </>
);
