/*
 * Collects a seller's business address and, when it differs, the place where stock is kept. Values
 * and error messages come from the shared application state, and every edit goes straight back to
 * it through setKyc. The step keeps no state of its own, so whoever holds the form decides what is
 * stored and when problems appear. One checkbox switches the second group of fields on and off.
 */
import { BANGLADESH_DISTRICTS } from "../../lib/districts";
import { CheckboxField } from "../../widgets/CheckboxField";
import { fieldClass } from "../../widgets/Field";
import { FormField } from "../../widgets/FormField";
import { FormLongText, FormText } from "./FormText";
import type { ApplicationState } from "./use-application";

type DistrictSelectProps = {
  /**
   * An empty string means that no district is chosen yet and matches the "Choose district" option.
   */
  value: string;
  error?: string | undefined;
  onChange: (district: string) => void;
};

/**
 * The options have no value attribute, so the browser uses their text as the value: picking a
 * district reports exactly the name on screen. A stored value must therefore match a name in the
 * list to show as selected. The ties from FormField are spread first, so the value, handler and
 * class given after them take precedence.
 */
const DistrictSelect = ({ value, error, onChange }: DistrictSelectProps) => (
  <FormField label="District" error={error}>
    {(ties) => (
      <select
        {...ties}
        value={value}
        onChange={({ target }) => onChange(target.value)}
        className={fieldClass}
      >
        <option value="">Choose district</option>
        {BANGLADESH_DISTRICTS.map((name) => (
          <option key={name}>{name}</option>
        ))}
      </select>
    )}
  </FormField>
);

/**
 * Both sections use the same labels for district and area. Their headings name the sections
 * through aria-labelledby, which tells assistive technology which address a field belongs to, so
 * the two ids must stay unique on the page.
 */
export function AddressStep({ form }: { form: ApplicationState }) {
  // Each handler passes setKyc an object with just the changed key, so this step relies on setKyc
  // keeping the other answers.
  const { answers, problems, setKyc } = form;
  const { kyc } = answers;
  // The stock fields are rendered while stockSameAsBusiness is false. Ticking the box changes that
  // flag alone: this step doesn't blank the stock answers or copy the business address into them.
  // Code that uses the stock address has to look at the flag first.
  return (
    <>
      <section aria-labelledby="business-address" className="grid gap-4">
        <h4 id="business-address" className="font-semibold">
          Business / contact address
        </h4>
        <div className="grid gap-4 sm:grid-cols-2">
          <DistrictSelect
            value={kyc.businessDistrict}
            error={problems.businessDistrict}
            onChange={(businessDistrict) => setKyc({ businessDistrict })}
          />
          <FormText
            label="Area / thana"
            placeholder="e.g. Vavidu"
            value={kyc.businessArea}
            error={problems.businessArea}
            onText={(businessArea) => setKyc({ businessArea })}
          />
        </div>
        <FormLongText
          label="Full address"
          placeholder="House / shop no., road, sector, landmark"
          autoComplete="street-address"
          value={kyc.businessAddress}
          error={problems.businessAddress}
          onText={(businessAddress) => setKyc({ businessAddress })}
        />
      </section>
      <section aria-labelledby="stock-location" className="grid gap-4 border-line border-t pt-5">
        <div>
          <h4 id="stock-location" className="font-semibold">
            Stock location
          </h4>
          <p className="mt-1 text-muted text-sm">
            Where your products are stored and picked up from. It helps Zemora plan pickup and
            delivery times. Buyers only see the district.
          </p>
          <CheckboxField
            checked={kyc.stockSameAsBusiness}
            onChange={({ target }) => setKyc({ stockSameAsBusiness: target.checked })}
          >
            Stock is kept at the business address
          </CheckboxField>
        </div>
        {!kyc.stockSameAsBusiness && (
          <>
            <div className="grid gap-4 sm:grid-cols-2">
              <DistrictSelect
                value={kyc.stockDistrict}
                error={problems.stockDistrict}
                onChange={(stockDistrict) => setKyc({ stockDistrict })}
              />
              <FormText
                label="Area / thana"
                placeholder="e.g. Mirpur"
                value={kyc.stockArea}
                error={problems.stockArea}
                onText={(stockArea) => setKyc({ stockArea })}
              />
            </div>
            <FormLongText
              label="Warehouse / stock address"
              placeholder="Warehouse, shop or home address"
              value={kyc.stockAddress}
              error={problems.stockAddress}
              onText={(stockAddress) => setKyc({ stockAddress })}
            />
          </>
        )}
      </section>
    </>
  );
}
