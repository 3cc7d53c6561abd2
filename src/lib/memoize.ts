/** Computes a value once per object and caches it until the object is garbage-collected. */
export function memoize<Key extends object, Value>(work: (key: Key) => Value): (key: Key) => Value {
  const answers = new WeakMap<Key, { value: Value }>();
  return (key) => {
    let answer = answers.get(key);
    if (!answer) {
      answer = { value: work(key) };
      answers.set(key, answer);
    }
    return answer.value;
  };
}
