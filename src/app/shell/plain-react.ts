/*
 * Stands in for React and its router in the script that draws the first products: it turns
 * components into HTML, once. Hooks return their first value, effects never run.
 */

type Props = Record<string, unknown>;
type Component = (props: Props) => unknown;
/**
 * The current value sits in the object itself. `toHtml` changes it while it draws a provider's
 * children, and `useContext` reads whatever is there at that moment.
 */
type Context = { value: unknown };
type Element = { type: string | Component | Context; props: Props };

/**
 * One pass replaces all four characters, so the "&" of a new entity isn't escaped again: "a<b"
 * becomes "a&#60;b".
 */
const escaped = (text: unknown): string =>
  String(text).replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`);

/** Attributes of SVG keep their capital letters. */
const NAMES: Record<string, string> = {
  className: "class",
  htmlFor: "for",
  tabIndex: "tabindex",
  autoComplete: "autocomplete",
  viewBox: "viewBox",
};

/**
 * Names in the table are taken as they are. Others get a hyphen before each capital, so
 * `strokeWidth` becomes "stroke-width".
 */
const nameOf = (prop: string): string =>
  NAMES[prop] ?? prop.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/**
 * An object, such as a style, becomes declarations: `{ marginTop: "4px" }` gives "margin-top:4px".
 * Numbers get no unit here. Null must be filtered out before, as `isWritten` does, because its
 * type is also "object" and `Object.entries` would throw.
 */
const textOf = (value: unknown): string =>
  typeof value === "object"
    ? Object.entries(value as Props)
        .map(([name, one]) => `${nameOf(name)}:${one}`)
        .join(";")
    : escaped(value === true ? "" : value);

/**
 * False leaves out an ordinary attribute, but ARIA attributes keep it, because "false" is a value
 * of its own there. Event handlers are functions and can't be written as HTML.
 */
const isWritten = (prop: string, value: unknown): boolean =>
  value != null && (value !== false || prop.startsWith("aria-")) && typeof value !== "function";

const EMPTY = ["img", "path", "circle", "rect", "line"];

/** Returns the HTML of an element, a text, or a list of them. */
export function toHtml(node: unknown): string {
  // Zero isn't caught here, so a count of 0 still appears as the text "0".
  if (node == null || typeof node === "boolean") return "";
  if (Array.isArray(node)) return node.map(toHtml).join("");
  if (typeof node !== "object") return escaped(node);
  const { type, props } = node as Element;
  if (typeof type === "function") return toHtml(type(props));
  if (typeof type === "object") {
    // Drawing is synchronous and goes depth first, so the children read the provider's value
    // during this call. Restoring the old value afterwards lets nested providers work and keeps
    // siblings from seeing it.
    const before = type.value;
    type.value = props.value;
    const html = toHtml(props.children);
    type.value = before;
    return html;
  }
  const { children, key, ref, value, ...attributes } = props;
  const written = Object.entries(attributes)
    .filter(([prop, value]) => isWritten(prop, value))
    .map(([prop, value]) => ` ${nameOf(prop)}="${textOf(value)}"`)
    .join("");
  return EMPTY.includes(type)
    ? `<${type}${written}/>`
    : `<${type}${written}>${toHtml(children)}</${type}>`;
}

export const jsx = (type: Element["type"], props: Props): Element => ({ type, props });
export const jsxs = (type: Element["type"], props: Props): Element => jsx(type, props);
/**
 * Children in `props` win over the arguments, because the spread comes last. Null props are fine,
 * since spreading null adds nothing.
 */
export const createElement = (type: Element["type"], props: Props, ...children: unknown[]) =>
  jsx(type, { children, ...props });
export const Fragment = ({ children }: Props): unknown => children;
/**
 * The component is called with its props alone, so its second parameter, the ref, is undefined.
 */
export const forwardRef = (draw: Component): Component => draw;
export const memo = (draw: Component): Component => draw;

/**
 * The context object itself serves as the provider's element type, which is why `toHtml` treats an
 * object type as a provider.
 */
export const createContext = (value: unknown): Context => ({ value });
export const useContext = ({ value }: Context): unknown => value;
export const use = (context: Context): unknown => useContext(context);

export const useState = (first: unknown): unknown[] => [
  typeof first === "function" ? first() : first,
  () => {},
];
export const useMemo = (compute: () => unknown): unknown => compute();
export const useCallback = (callback: unknown): unknown => callback;
export const useEffectEvent = (callback: unknown): unknown => callback;
export const useRef = (current: unknown): unknown => ({ current });
/**
 * Gives the initial value if there is one, as React does in its first render, and otherwise the
 * value itself.
 */
export const useDeferredValue = (value: unknown, first = value): unknown => first;
export const useSyncExternalStore = (_subscribe: unknown, get: () => unknown): unknown => get();
export const useId = (): string => "";
export const useEffect = (): void => {};
export const useLayoutEffect = (): void => {};
export const startTransition = (): void => {};

export const Link = ({ to, ...props }: Props): Element => jsx("a", { href: to, ...props });
export const useLocation = (): Location => location;
