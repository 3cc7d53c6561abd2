import { SELLER_AVAILABILITY_OPTIONS } from "../seller-application";
import { FormGroup, FormLongText } from "./FormText";
import type { ApplicationState } from "./use-application";

export function ProductsStep({ form }: { form: ApplicationState }) {
  const { answers, problems, setApp } = form;
  const { app } = answers;
  return (
    <>
      <FormLongText
        label="Describe your products"
        hint="Brands, where you source them (Japan / Bangladesh), new or used, typical prices."
        rows={4}
        value={app.productsDescription}
        error={problems.productsDescription}
        onText={(productsDescription) => setApp({ productsDescription })}
      />
      <FormGroup label="How do you keep stock up to date?" error={problems.availability}>
        {SELLER_AVAILABILITY_OPTIONS.map((availability) => (
          <label key={availability} className="flex min-h-11 items-center gap-3 text-sm">
            <input
              type="radio"
              name="availability"
              checked={app.availability === availability}
              onChange={() => setApp({ availability })}
              className="size-5 shrink-0 accent-action"
            />
            {availability}
          </label>
        ))}
      </FormGroup>
      <FormLongText
        label="Packing & delivery"
        optional
        hint="How quickly you can pack an order, your usual courier, etc."
        value={app.deliveryNotes}
        onText={(deliveryNotes) => setApp({ deliveryNotes })}
      />
      <FormLongText
        label="Anything else?"
        optional
        hint="Facebook page, website, years in business…"
        value={app.additionalInfo}
        onText={(additionalInfo) => setApp({ additionalInfo })}
      />
    </>
  );
}
