import type { ReactNode } from "react";
import { shopPaths } from "../../base/paths";
import type { SellerStore } from "../../shop/seller-store";
import { Checkbox } from "../../widgets/Checkbox";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { FormSection } from "../FormSection";
import { StoreHighlightsEditor } from "./StoreHighlightsEditor";
import { StorePictures } from "./StorePictures";
import { STORE_BIO_MAX_LENGTH, STORE_TAGLINE_MAX_LENGTH, type StoreProfile } from "./store-form";
import type { StoreEditor } from "./use-store-editor";

/** Allows typing beyond the limit, so that a long text can be shortened instead of being cut. */
const TAGLINE_ROOM = 20;

/** Returns the value, change handler and error for an input field. */
const bindTo = (editor: StoreEditor) => (name: Exclude<keyof StoreProfile, "highlights">) => ({
  name,
  value: editor.profile[name],
  onChange: (text: string) => editor.change({ [name]: text }),
  error: (editor.errors as Partial<Record<keyof StoreProfile, string>>)[name],
});

const Remark = ({ children }: { children: ReactNode }) => (
  <p className="text-muted text-sm">{children}</p>
);

type StoreSectionsProps = { editor: StoreEditor; store: SellerStore | null; isLocked: boolean };

/** The fields that describe a store. */
export function StoreSections({ editor, store, isLocked }: StoreSectionsProps) {
  const { profile } = editor;
  const bind = bindTo(editor);
  return (
    <>
      <FormSection number={1} title="Cover photo & profile picture">
        <StorePictures editor={editor} isLocked={isLocked} />
      </FormSection>
      <FormSection number={2} title="Name, bio & highlights">
        <TextField {...bind("displayName")} label="Store name" optional={false} maxLength={200} />
        <TextField
          {...bind("tagline")}
          label="Tagline"
          optional
          hint={`One line under your name, e.g. “Japanese skincare, 100% original”. ${profile.tagline.length}/${STORE_TAGLINE_MAX_LENGTH}`}
          maxLength={STORE_TAGLINE_MAX_LENGTH + TAGLINE_ROOM}
        />
        <TextArea
          {...bind("description")}
          label="Bio — about your store"
          optional={false}
          rows={5}
          hint={`Who you are, where your products come from, why buyers can trust you. ${profile.description.length}/${STORE_BIO_MAX_LENGTH}`}
          maxLength={5_000}
        />
        <StoreHighlightsEditor editor={editor} disabled={isLocked} />
      </FormSection>
      <FormSection number={3} title="Location & policies">
        <TextField
          {...bind("operatingLocation")}
          label="General operating location in Bangladesh"
          optional
          hint="A general area only. No street address, postal box or private contact detail is requested or shown here."
          maxLength={500}
        />
        <TextArea
          {...bind("deliveryNote")}
          label="Customer-facing delivery note"
          optional
          rows={3}
          hint="Final delivery options, estimates and charges remain subject to the applicable product, address and checkout information."
          maxLength={5_000}
        />
        <TextArea
          {...bind("storeNote")}
          label="Customer-facing store note"
          optional
          rows={3}
          maxLength={5_000}
        />
        <Remark>
          The private sign-in contact belongs to your seller account and is separate from this
          public store profile. It is not collected, shown or managed on this page.
        </Remark>
      </FormSection>
      <FormSection number={4} title="Public storefront">
        <p>
          {store?.status === "published"
            ? `Your store is live at ${shopPaths.storefront(store.sellerId)}.`
            : "Your storefront address is assigned once this profile is published."}
        </p>
      </FormSection>
    </>
  );
}

export const AccuracyDeclaration = ({ editor }: { editor: StoreEditor }) => (
  <div data-field="accuracyDeclared" className="scroll-mt-24">
    <Checkbox
      checked={editor.accuracyDeclared}
      onChange={(isTicked) => editor.declareAccuracy(isTicked)}
      hint="Required before a store profile can be submitted for Zemora review."
      error={editor.errors.accuracyDeclared}
    >
      I confirm that the store information I entered here is accurate.
    </Checkbox>
  </div>
);
