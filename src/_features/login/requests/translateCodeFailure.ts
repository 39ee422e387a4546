import { isAxiosError } from 'axios';

/** A code was sent moments ago: the failure that is good news. */
export const CODE_UNDER_WAY = 'Enviamos um SMS agorinha...Segura aí 😁';

const TRANSLATIONS: [pattern: RegExp, text: string][] = [
  [/inválido/i, 'Número de telefone inválido'],
  [/enviamos|chegando/i, CODE_UNDER_WAY],
];

/** Puts a refused request for a code into words for the person; what has no such words passes unchanged. */
export function translateCodeFailure(failure: Error): never {
  const translation = TRANSLATIONS.find(([pattern]) => pattern.test(failure.message));
  throw translation ? new Error(translation[1]) : failure;
}

/** What the person reads. Without words of the server's there are only the English ones of the HTTP client, for reports. */
export const codeFailureText = (failure: Error): string =>
  isAxiosError(failure) ? 'Um erro inesperado ocorreu. Por favor, tente novamente mais tarde.' : failure.message;
