/*
 * Draws the card for the platform fee, booking limits and similar figures, plus the WhatsApp
 * number. The values live in the form passed in, not here: each field shows form.typed and hands
 * its change back through form.change, and SavedCard gets the same form together with
 * savePlatformConfig and the report callback.
 */
import { savePlatformConfig } from "../../../older/change-platform-settings";
import type { PlatformConfig } from "../../../older/platform-settings";
import type { Report } from "../../../staff/kit/DeskNotice";
import { NumberField } from "../../../widgets/NumberField";
import { TextField } from "../../../widgets/TextField";
import { SavedCard } from "../SavedCard";
import type { StoredForm } from "../use-stored-form";

/**
 * The first entry is both a field name of PlatformConfig and the React key, so it must be unique.
 * as const keeps it a literal, which lets form.typed[name] be checked by type.
 */
const FIGURES = [
  ["platformFee", "Platform Fee %"],
  ["minBookingValue", "Min Booking Value ¥"],
  ["maxBookingValue", "Max Booking Value ¥"],
  ["autoCancelHours", "Auto-cancel (hours)"],
  ["maxStrikesBeforeBlock", "Max Strikes → Block"],
] as const;

type PlatformCardProps = { form: StoredForm<PlatformConfig>; report: Report };

export const PlatformCard = ({ form, report }: PlatformCardProps) => (
  <SavedCard
    title="Platform Parameters"
    form={form}
    saveText="Save Platform Config"
    save={savePlatformConfig}
    savedText="✓ Platform config saved"
    report={report}
  >
    <div className="grid grid-cols-1 gap-4 sm:grid-cols-2">
      {FIGURES.map(([name, label]) => (
        <NumberField
          decimals
          empty={0}
          key={name}
          label={label}
          value={form.typed[name]}
          onChange={(figure) => form.change({ [name]: figure })}
        />
      ))}
    </div>
    <TextField
      label="Zemora WhatsApp Number (Bangladesh)"
      hint="Zemora Bangladesh WhatsApp — used in all customer notification messages"
      before="🇧🇩 +880"
      type="tel"
      placeholder="01XXXXXXXXX"
      value={form.typed.zemoraWhatsapp}
      onChange={(zemoraWhatsapp) => form.change({ zemoraWhatsapp })}
    />
  </SavedCard>
);
