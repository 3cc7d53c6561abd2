type Answer = (answer: { authResponse: { code: string } | null }) => void;

/** Posts the same messages as Meta's sign-up window. */
const post = (event: string, data: object) =>
  window.dispatchEvent(
    new MessageEvent("message", {
      origin: "https://www.facebook.com",
      data: JSON.stringify({ type: "WA_EMBEDDED_SIGNUP", event, data }),
    }),
  );

/** Replaces Meta's web SDK on the local back end: a confirm dialog stands for Meta's sign-up. */
export const localMeta = {
  init() {},
  login(answer: Answer) {
    if (confirm("Here Meta's sign-up would open. Finish it?")) {
      post("FINISH_WHATSAPP_BUSINESS_APP_ONBOARDING", {
        waba_id: "100200300",
        phone_number_id: "400500600",
      });
      answer({ authResponse: { code: "local-sign-up" } });
    } else {
      post("CANCEL", {});
      answer({ authResponse: null });
    }
  },
};
