import type { ApiResponse, Id, Usuario } from '@/records';
import { AnalyticsAdapter } from '@/services/analytics';
import { textForPerson } from '@/services/errors';
import { isRefused } from '@/services/http/client';
import { Requests } from '@/services/requests';
import type { BasicData } from './basicDataFaults';

type Outcome<Saved> = { saved?: Saved; refusal?: string };

/** What the server saved, or the text that says why it did not. */
async function outcomeOf<Saved>(request: Promise<ApiResponse<Saved>>, failureText: string): Promise<Outcome<Saved>> {
  try {
    const { r, data, errors } = await request;
    if (r) return { saved: data };
    return { refusal: errors?.length ? `${errors.join('\n')}.` : failureText };
  } catch (failure) {
    return { refusal: isRefused(failure) ? failureText : textForPerson(failure as Error) };
  }
}

export async function saveBasicData(
  usuarioId: Id,
  { nome, cpf, email }: BasicData,
  onlyEmail: boolean,
): Promise<Outcome<Partial<Usuario>>> {
  const traits = Object.entries({ email, name: nome, cpf }).filter(([, value]) => value);
  AnalyticsAdapter.identifyUser(usuarioId, Object.fromEntries(traits));
  if (onlyEmail) {
    const failureText = 'Tivemos um problema.\nPor favor, preencha o campos corretamente.';
    const { refusal } = await outcomeOf(Requests.sendUserEmail(usuarioId, email), failureText);
    return { refusal };
  }
  const failureText = 'Tivemos um problema.\nPor favor, preencha os campos corretamente.';
  return outcomeOf(Requests.setUsuarioDadosBasicos({ usuarioId, nome, cpf, email }), failureText);
}
