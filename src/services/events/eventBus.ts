/** Events by name, each with what it carries; `undefined` for nothing. */
type Arguments<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload];

export function createEventBus<Payloads extends object>() {
  type Name = keyof Payloads;
  type Registration = { name: Name; listener: (payload: never) => void };
  let registrations: Registration[] = [];

  return {
    /** Every call registers once more, also for the same function; `remove` ends just that registration. */
    addListener<Event extends Name>(name: Event, listener: (payload: Payloads[Event]) => void): { remove(): void } {
      const registration: Registration = { name, listener };
      registrations = [...registrations, registration];
      return {
        remove() {
          registrations = registrations.filter((other) => other !== registration);
        },
      };
    },

    /** Calls the listeners of this moment at once, in the order in which they registered. */
    emit<Event extends Name>(name: Event, ...[payload]: Arguments<Payloads[Event]>): void {
      for (const registration of registrations) {
        if (registration.name === name) registration.listener(payload as never);
      }
    },
  };
}
