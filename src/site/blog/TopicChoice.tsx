/**
 * Draws a row of buttons of which one is pressed, and reports clicks through onChoose. The caller
 * keeps the choice and must pass it back as chosen. Topics serve as keys and labels, so they must
 * be unique. Narrow windows scroll the row sideways.
 */
type TopicChoiceProps = { topics: string[]; chosen: string; onChoose: (topic: string) => void };

export const TopicChoice = ({ topics, chosen, onChoose }: TopicChoiceProps) => (
  <fieldset className="-mx-4 mt-3 flex min-w-0 gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] md:mx-0 md:px-0">
    <legend className="sr-only">Blog topics</legend>
    {topics.map((topic) => (
      <button
        key={topic}
        type="button"
        aria-pressed={topic === chosen}
        onClick={() => onChoose(topic)}
        className={`min-h-11 shrink-0 whitespace-nowrap rounded-full border px-4 font-medium text-sm transition-colors ${
          topic === chosen
            ? "border-ink bg-ink text-white"
            : "border-line bg-white hover:border-muted"
        }`}
      >
        {topic}
      </button>
    ))}
  </fieldset>
);
