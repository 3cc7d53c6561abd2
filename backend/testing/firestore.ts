import { onSnapshot as subscribe } from "@firebase/firestore";
import { active } from "./active";

/** Tests get this in place of "firebase/firestore": it also knows which subscriptions are active. */
export * from "@firebase/firestore";

export const onSnapshot = new Proxy(subscribe, {
  apply(target, self, options) {
    const stop = Reflect.apply(target, self, options);
    active.set(stop, new Error("subscription to the database"));
    return () => {
      active.delete(stop);
      stop();
    };
  },
});
