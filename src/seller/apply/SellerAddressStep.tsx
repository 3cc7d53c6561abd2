import { useLang } from "../../base/lang";
import { BANGLADESH_DISTRICTS } from "../../lib/districts";
import type { Sentence } from "../../lib/sentence";
import { CheckboxField } from "../../widgets/CheckboxField";
import { fieldClass } from "../../widgets/Field";
import { FormField } from "../../widgets/FormField";
import { FormLongText, FormText } from "./FormText";
import type { ApplicationState } from "./use-application";

type DistrictSelectProps = {
  value: string;
  error?: Sentence | undefined;
  onChange: (district: string) => void;
};

function DistrictSelect({ value, error, onChange }: DistrictSelectProps) {
  const { t, place } = useLang();
  return (
    <FormField label={t("District", "জেলা")} error={error}>
      {(ties) => (
        <select
          {...ties}
          value={value}
          onChange={({ target }) => onChange(target.value)}
          className={fieldClass}
        >
          <option value="">{t("Choose district", "জেলা বেছে নিন")}</option>
          {BANGLADESH_DISTRICTS.map((name) => (
            <option key={name} value={name}>
              {place(name)}
            </option>
          ))}
        </select>
      )}
    </FormField>
  );
}

export function SellerAddressStep({ form }: { form: ApplicationState }) {
  const { t } = useLang();
  const { answers, problems, setKyc } = form;
  const { kyc } = answers;
  return (
    <>
      <section aria-labelledby="business-address" className="grid gap-4">
        <h4 id="business-address" className="font-semibold">
          {t("Business / contact address", "ব্যবসার / যোগাযোগের ঠিকানা")}
        </h4>
        <div className="grid gap-4 sm:grid-cols-2">
          <DistrictSelect
            value={kyc.businessDistrict}
            error={problems.businessDistrict}
            onChange={(businessDistrict) => setKyc({ businessDistrict })}
          />
          <FormText
            label={t("Area / thana", "এলাকা / থানা")}
            placeholder={t("e.g. Vavidu", "যেমন ভাভিদু")}
            value={kyc.businessArea}
            error={problems.businessArea}
            onText={(businessArea) => setKyc({ businessArea })}
          />
        </div>
        <FormLongText
          label={t("Full address", "পুরো ঠিকানা")}
          placeholder={t(
            "House / shop no., road, sector, landmark",
            "বাসা / দোকান নম্বর, রোড, সেক্টর, কাছের পরিচিত জায়গা",
          )}
          autoComplete="street-address"
          value={kyc.businessAddress}
          error={problems.businessAddress}
          onText={(businessAddress) => setKyc({ businessAddress })}
        />
      </section>
      <section aria-labelledby="stock-location" className="grid gap-4 border-line border-t pt-5">
        <div>
          <h4 id="stock-location" className="font-semibold">
            {t("Stock location", "পণ্য কোথায় রাখেন")}
          </h4>
          <p className="mt-1 text-muted text-sm">
            {t(
              "Where your products are stored and picked up from. It helps Zemora plan pickup and delivery times. Buyers only see the district.",
              "যেখানে পণ্য রাখেন আর যেখান থেকে কুরিয়ার নেবে। ডেলিভারির সময় ঠিক করতে এটি লাগে। ক্রেতারা শুধু জেলা দেখেন।",
            )}
          </p>
          <CheckboxField
            checked={kyc.stockSameAsBusiness}
            onChange={({ target }) => setKyc({ stockSameAsBusiness: target.checked })}
          >
            {t("Stock is kept at the business address", "পণ্য ব্যবসার ঠিকানাতেই থাকে")}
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
                label={t("Area / thana", "এলাকা / থানা")}
                placeholder={t("e.g. Mirpur", "যেমন মিরপুর")}
                value={kyc.stockArea}
                error={problems.stockArea}
                onText={(stockArea) => setKyc({ stockArea })}
              />
            </div>
            <FormLongText
              label={t("Warehouse / stock address", "গুদাম / পণ্য রাখার ঠিকানা")}
              placeholder={t("Warehouse, shop or home address", "গুদাম, দোকান বা বাসার ঠিকানা")}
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
