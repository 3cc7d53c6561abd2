/**
 * Browsers that translate a page replace its texts with elements of their own. React would fail
 * when it later removes such a text, or adds an element before it.
 */
export function surviveTranslation(): void {
  const { removeChild, insertBefore } = Node.prototype;
  Node.prototype.removeChild = function <Child extends Node>(this: Node, child: Child): Child {
    return child.parentNode === this ? (removeChild.call(this, child) as Child) : child;
  };
  Node.prototype.insertBefore = function <Child extends Node>(
    this: Node,
    child: Child,
    next: Node | null,
  ): Child {
    const place = next?.parentNode === this ? next : null;
    return insertBefore.call(this, child, place) as Child;
  };
}
