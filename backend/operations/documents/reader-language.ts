import { asText } from "../../../src/lib/records";
import type { Bilingual } from "../../../src/lib/sentence";
import type { Store } from "../../store";

/** In Bengali for people whose name is written in Bengali. */
export const languageOfName = (name: string): keyof Bilingual =>
  /\p{Script=Bengali}/u.test(name) ? "bn" : "en";

/** The language of the account with this e-mail address, or else that of the name. */
export function readerLanguage(
  store: Pick<Store, "find">,
  { name, email }: { name: string; email: string },
): keyof Bilingual {
  const [account] = email
    ? store.find({
        collection: "v4Users",
        where: [{ field: "email", op: "==", value: email }],
        limit: 1,
      })
    : [];
  const language = asText(account?.data.language);
  return language === "bn" || language === "en" ? language : languageOfName(name);
}
