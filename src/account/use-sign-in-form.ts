import { useState } from "react";
import { useBusy } from "../lib/hooks";
import type { Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { useReturnAfterSignIn } from "./use-return-after-sign-in";

/** The error of each invalid field, in the fields' sequence. */
type FieldErrors<Field extends string> = Partial<Record<Field, Sentence | false>>;

/** Shared logic of the sign-in and registration forms. */
export function useSignInForm<Field extends string>() {
  const { goOn } = useReturnAfterSignIn();
  const { busy, run } = useBusy();
  const [errors, setErrors] = useState<FieldErrors<Field>>({});
  const [formError, setFormError] = useState<Sentence>("");

  /** Signs in, then continues to the next page or shows the error. */
  async function enter(signIn: () => Promise<Result>, otherwise: Sentence = "") {
    setFormError("");
    const result = await signIn();
    if (result.ok) goOn();
    else setFormError(result.reason || otherwise);
  }

  /** Shows the errors and moves the focus to the first one. Returns whether there are none. */
  function check(form: HTMLFormElement, found: FieldErrors<Field>): boolean {
    setErrors(found);
    setFormError("");
    const invalid = (Object.keys(found) as Field[]).find((field) => found[field]);
    if (invalid) (form.elements.namedItem(invalid) as HTMLElement | null)?.focus();
    return !invalid;
  }

  function submit(
    form: HTMLFormElement,
    found: FieldErrors<Field>,
    signIn: () => Promise<Result>,
    otherwise: Sentence,
  ) {
    if (!busy && check(form, found)) run(() => enter(signIn, otherwise));
  }

  return { errors, formError, busy, check, submit, enter };
}

/** The texts in a form's fields. Unchecked boxes are missing. */
export const formTexts = (form: HTMLFormElement): Partial<Record<string, string>> =>
  Object.fromEntries([...new FormData(form)].map(([name, value]) => [name, String(value)]));
