import { useLocation } from "react-router";
import { buttonClass } from "./button-class";
import { SignInLink } from "./SignInLink";

type SignInPromptProps = {
  title: string;
  text?: string;
  /** Text of the button. */
  action?: string;
};

/** Stands in for a page that shows something of one's own, until its reader has signed in. */
export function SignInPrompt({ title, text, action = "Sign In" }: SignInPromptProps) {
  const { pathname, search } = useLocation();
  return (
    <div className="flex flex-col items-center gap-2 px-4 py-16 text-center">
      <h1 className="text-lg">{title}</h1>
      {text && <p className="text-muted">{text}</p>}
      <SignInLink to={pathname + search} className={`mt-3 ${buttonClass()}`}>
        {action}
      </SignInLink>
    </div>
  );
}
