/** Works something out once for each object, and keeps it for as long as the object lives. */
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
