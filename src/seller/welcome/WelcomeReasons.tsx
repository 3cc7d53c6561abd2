import { WELCOME_REASONS } from "./welcome-texts";

export const WelcomeReasons = () => (
  <section className="mx-auto max-w-content px-4 py-10 md:px-6 md:py-16">
    <h2 className="text-xl">Why sellers choose Zemora</h2>
    <p className="mt-2 max-w-3xl text-muted">
      Built for people selling Japanese and imported goods in Bangladesh — from a single phone shop
      to a warehouse.
    </p>
    <ul className="mt-6 grid gap-x-10 gap-y-8 sm:grid-cols-2 lg:grid-cols-3">
      {WELCOME_REASONS.map(({ Icon, title, text }) => (
        <li key={title}>
          <span className="flex size-11 items-center justify-center rounded-card bg-shop text-shop-on">
            <Icon size={22} aria-hidden="true" />
          </span>
          <h3 className="mt-3 text-base">{title}</h3>
          <p className="mt-1 text-muted text-sm">{text}</p>
        </li>
      ))}
    </ul>
  </section>
);
