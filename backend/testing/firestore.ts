import { onSnapshot as subscribe } from "@firebase/firestore";
import { active } from "./active";

/** Tests get this in place of "firebase/firestore": it also knows which subscriptions are active. */
export * from "@firebase/firestore";

export const onSnapshot = new Proxy(subscribe, {
  apply(target, self, options) {
    const [onError, ...others] = options.reverse();
    // A subscription that fails is over.
    const fail = (error: Error) => {
      active.delete(stop);
      onError(error);
    };
    const stop = Reflect.apply(target, self, [...others.reverse(), fail]);
    active.set(stop, new Error("subscription to the database"));
    return () => {
      active.delete(stop);
      stop();
    };
  },
});
