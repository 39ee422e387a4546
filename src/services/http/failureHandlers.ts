/**
 * What the services need of the folders above them. The shell hands it down at start, since the store's own actions
 * send their requests through these services.
 */
type FailureHandlers = {
  /** The network type in lower case; missing until the phone has reported one. */
  getConnectionType(): string | null | undefined;
  /** The signed-in person; a guest is none. */
  getUsuario(): { _id?: string } | null | undefined;
  logOut(): void;
  /** Opens the maintenance notice. */
  avisoManutencao(): void;
  /** Opens the offline notice. */
  withoutNetwork(): void;
  /** Opens the connection-error notice, without a retry of its own. */
  apiConnectionError(): void;
};

const ignore = () => {};

let handlers: FailureHandlers = {
  getConnectionType: () => undefined,
  getUsuario: () => undefined,
  logOut: ignore,
  avisoManutencao: ignore,
  withoutNetwork: ignore,
  apiConnectionError: ignore,
};

export const getFailureHandlers = (): FailureHandlers => handlers;

export function setFailureHandlers(given: FailureHandlers): void {
  handlers = given;
}
