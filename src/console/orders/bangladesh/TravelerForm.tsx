/*
 * Asks for a traveller and a flight, then gives the listed parcels to that person in one move.
 * Both texts come from a draft named after the day, are trimmed for checking and sending, and
 * travel as carrier name and tracking number.
 */
import { useDraftTexts } from "../../../base/use-draft-state";
import { todayDateKey } from "../../../lib/time";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { BusyButton } from "../../../widgets/BusyButton";
import { TextField } from "../../../widgets/TextField";
import type { BdDeskRow, BdDeskStep } from "./desk-steps";
import type { DeskMoves } from "./use-desk-moves";

/**
 * Counted after trimming, so "K " is one character and too short.
 */
const LEAST_LENGTH = 2;

type TravelerFormProps = {
  rows: readonly BdDeskRow[];
  next: NonNullable<BdDeskStep["next"]>;
  moves: DeskMoves;
};

/** Hands packed parcels to a traveller who flies to Bangladesh. */
export function TravelerForm({ rows, next, moves: { busy, moveOn } }: TravelerFormProps) {
  // Keep the traveller's name for the day: one person usually takes many parcels.
  const { typed, type } = useDraftTexts(`traveler.${todayDateKey()}`, { name: "", flight: "" });
  const { name, flight } = typed;
  // The fields below show the text as typed and just these copies are trimmed; trimming the
  // field's own value would swallow a space typed between two names.
  const [carrier, trackingNumber] = [name.trim(), flight.trim()];
  const isReady = carrier.length >= LEAST_LENGTH && trackingNumber.length >= LEAST_LENGTH;
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        if (!isReady) return;
        // The flight goes into the tracking number. The carrier name gets a prefix, so " Karim "
        // is stored as "Traveler: Karim", and groupByTraveler later groups by that whole text.
        moveOn(rows, next, { carrierName: `Traveler: ${carrier}`, trackingNumber });
      }}
      className="grid grid-cols-2 items-end gap-x-2 gap-y-3 sm:grid-cols-[1fr_1fr_auto]"
    >
      <TextField
        label="Traveler name"
        placeholder="e.g. Karim"
        value={name}
        onChange={(text) => type({ name: text })}
      />
      <TextField
        label="Flight / date"
        placeholder="e.g. BG373, 12 Nov"
        value={flight}
        onChange={(text) => type({ flight: text })}
      />
      <BusyButton
        type="submit"
        busy={busy}
        disabled={!isReady}
        look={BUTTON_PRIMARY_CLASS}
        className="max-sm:col-span-2"
      >
        Give {rows.length} to traveler
      </BusyButton>
    </form>
  );
}
