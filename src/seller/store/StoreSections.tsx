/*
 * Lays out the store's fields in numbered sections and connects them to the editor. Text fields
 * get their value, handler and error from bindTo, so typing sends a change with one field to the
 * editor, and the new profile comes back through props. Pictures and highlights need more than a
 * text field and have components of their own. The accuracy checkbox is exported separately,
 * because the parent places it in section 5, beside the buttons for saving and reviewing.
 */
import type { ReactNode } from "react";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import type { Bilingual } from "../../lib/sentence";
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
  // The computed key makes a change of one field: typing in the tagline gives { tagline: text }.
  // Highlights are excluded from the allowed names because their value is a list, which this text
  // handler can't produce. The cast below is needed because the error type has just some of the
  // profile's fields; for the others, such as storeNote, the error is undefined.
  onChange: (text: string) => editor.change({ [name]: text }),
  error: (editor.errors as Partial<Record<keyof StoreProfile, Bilingual>>)[name],
});

/**
 * Muted text for an explanation that belongs to a section rather than to one field.
 */
const Remark = ({ children }: { children: ReactNode }) => (
  <p className="text-muted text-sm">{children}</p>
);

/**
 * The store is used for its status and public address; the values in the fields come from the
 * editor. isLocked goes to the pictures and highlights, which hide or disable their own controls.
 */
type StoreSectionsProps = { editor: StoreEditor; store: SellerStore | null; isLocked: boolean };

/** The fields that describe a store. */
export function StoreSections({ editor, store, isLocked }: StoreSectionsProps) {
  const { t } = useLang();
  const { profile } = editor;
  // Fixes the editor once, so that each field below needs to give just its name.
  const bind = bindTo(editor);
  // The maxLength values are mostly looser than the rules of the review. A tagline may grow to 80
  // + 20 = 100 characters and a bio to 5,000, while validateStoreProfileForm accepts 80 and 600.
  // The counters in the hints, such as 93/80, show how much to shorten. They count the raw text,
  // spaces at the ends included, as the validation does. The sections are numbered 1 to 4 by hand,
  // and the parent continues with 5, so a new section means renumbering there too.
  return (
    <>
      <FormSection number={1} title={t("Cover photo & profile picture", "কভার ও প্রোফাইল ছবি")}>
        <StorePictures editor={editor} isLocked={isLocked} />
      </FormSection>
      <FormSection number={2} title={t("Name, bio & highlights", "নাম, পরিচয় ও বিশেষ দিক")}>
        <TextField
          {...bind("displayName")}
          label={t("Store name", "স্টোরের নাম")}
          optional={false}
          maxLength={200}
        />
        <TextField
          {...bind("tagline")}
          label={t("Tagline", "ট্যাগলাইন")}
          optional
          hint={t(
            `One line under your name, e.g. “Japanese skincare, 100% original”. ${profile.tagline.length}/${STORE_TAGLINE_MAX_LENGTH}`,
            `নামের নিচে এক লাইন, যেমন “জাপানি স্কিনকেয়ার, ১০০% আসল”। ${profile.tagline.length}/${STORE_TAGLINE_MAX_LENGTH}`,
          )}
          maxLength={STORE_TAGLINE_MAX_LENGTH + TAGLINE_ROOM}
        />
        <TextArea
          {...bind("description")}
          label={t("Bio — about your store", "স্টোরের পরিচয়")}
          optional={false}
          rows={5}
          hint={t(
            `Who you are, where your products come from, why buyers can trust you. ${profile.description.length}/${STORE_BIO_MAX_LENGTH}`,
            `আপনি কে, পণ্য কোথা থেকে আনেন, ক্রেতারা কেন ভরসা করবেন। ${profile.description.length}/${STORE_BIO_MAX_LENGTH}`,
          )}
          maxLength={5_000}
        />
        <StoreHighlightsEditor editor={editor} disabled={isLocked} />
      </FormSection>
      <FormSection number={3} title={t("Location & policies", "ঠিকানা ও নিয়ম")}>
        <TextField
          {...bind("operatingLocation")}
          label={t("General operating location in Bangladesh", "বাংলাদেশের কোন এলাকায়")}
          optional
          hint={t(
            "A general area only. No street address, postal box or private contact detail is requested or shown here.",
            "শুধু এলাকার নাম লিখুন। বাসার ঠিকানা, পোস্ট বক্স বা ফোন নম্বর লাগবে না, দেখানোও হয় না।",
          )}
          maxLength={500}
        />
        <TextArea
          {...bind("deliveryNote")}
          label={t("Customer-facing delivery note", "ডেলিভারি নিয়ে ক্রেতার জন্য নোট")}
          optional
          rows={3}
          hint={t(
            "Final delivery options, estimates and charges remain subject to the applicable product, address and checkout information.",
            "ডেলিভারির উপায়, সময় ও চার্জ পণ্য ও ঠিকানা দেখে চেকআউটে ঠিক হয়।",
          )}
          maxLength={5_000}
        />
        <TextArea
          {...bind("storeNote")}
          label={t("Customer-facing store note", "স্টোর নিয়ে ক্রেতার জন্য নোট")}
          optional
          rows={3}
          maxLength={5_000}
        />
        <Remark>
          {t(
            "The private sign-in contact belongs to your seller account and is separate from this public store profile. It is not collected, shown or managed on this page.",
            "সাইন ইন করার ইমেইল ও ফোন আপনার অ্যাকাউন্টের, স্টোরের পেজে তা থাকে না। এখানে তা চাওয়া বা দেখানো হয় না।",
          )}
        </Remark>
      </FormSection>
      <FormSection number={4} title={t("Public storefront", "স্টোরের পেজ")}>
        <p>
          {store?.status === "published"
            ? t(
                `Your store is live at ${shopPaths.storefront(store.sellerId)}.`,
                `আপনার স্টোর চালু আছে: ${shopPaths.storefront(store.sellerId)}`,
              )
            : t(
                "Your storefront address is assigned once this profile is published.",
                "স্টোর চালু হলে তার ঠিকানা এখানে পাবেন।",
              )}
        </p>
      </FormSection>
    </>
  );
}

/**
 * Doesn't use bindTo, because the declaration is not part of the profile: it has its own value and
 * its own method in the editor. The data-field attribute carries the same name as the key of its
 * error, and the scroll margin keeps some space above the box when the page scrolls to it.
 */
export function AccuracyDeclaration({ editor }: { editor: StoreEditor }) {
  const { t } = useLang();
  return (
    <div data-field="accuracyDeclared" className="scroll-mt-24">
      <Checkbox
        checked={editor.accuracyDeclared}
        onChange={(isTicked) => editor.declareAccuracy(isTicked)}
        hint={t(
          "Required before a store profile can be submitted for Zemora review.",
          "জমা দিতে হলে টিক দিতেই হবে।",
        )}
        error={editor.errors.accuracyDeclared}
      >
        {t(
          "I confirm that the store information I entered here is accurate.",
          "স্টোরের যে তথ্য দিয়েছি, তা সঠিক।",
        )}
      </Checkbox>
    </div>
  );
}
