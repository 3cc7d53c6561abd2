/*
 * Fills the place of a page with a heading, an optional text and a sign-in button. The button
 * carries the current address, so that people return to the page they wanted.
 */
import { useLocation } from "react-router";
import { useLang } from "../base/lang";
import { buttonClass } from "./button-class";
import { SignInLink } from "./SignInLink";

type SignInPromptProps = {
  title: string;
  text?: string;
  /** The button's text. */
  action?: string;
};

/** Shown instead of a page that needs an account. */
export function SignInPrompt({ title, text, action }: SignInPromptProps) {
  const { t } = useLang();
  // The query is kept, so `/orders?page=2` comes back with its page number. The fragment after `#`
  // is not.
  const { pathname, search } = useLocation();
  return (
    <div className="flex flex-col items-center gap-2 px-4 py-16 text-center">
      <h1 className="text-lg">{title}</h1>
      {text && <p className="text-muted">{text}</p>}
      <SignInLink to={pathname + search} className={`mt-3 ${buttonClass()}`}>
        {action ?? t("Sign In", "সাইন ইন করুন")}
      </SignInLink>
    </div>
  );
}
