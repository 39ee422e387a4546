import { basicDataFaults } from '@/_features/basicData/basicDataFaults';
import type { Usuario, UsuarioDadosBasicos } from '@/records';

const FIELDS = ['nome', 'socialName', 'birthday', 'email', 'gender', 'cpf'] as const;

/** What the form holds: an empty text for what is not known. */
export type UserFields = Record<(typeof FIELDS)[number], string>;

export const fieldsOf = (usuario: Partial<Usuario> | null): UserFields =>
  Object.fromEntries(FIELDS.map((name) => [name, usuario?.[name] ?? ''])) as UserFields;

/** A new CPF alone cannot be saved: it goes along with the next change. */
export function hasChanges(fields: UserFields, usuario: Partial<Usuario> | null): boolean {
  const known = fieldsOf(usuario);
  return FIELDS.some((name) => name !== 'cpf' && fields[name] !== known[name]);
}

export const userDataFaults = (fields: UserFields) => ({
  ...basicDataFaults(fields, { onlyEmail: false, isEmailNeeded: true }),
  ...(fields.email === '' && { email: 'E-mail não pode estar vazio.' }),
});

/** Leaves out empty answers: the server would save them as they are. */
export const recordOf = (
  usuarioId: string,
  { nome, cpf, email, gender, socialName, birthday }: UserFields,
): UsuarioDadosBasicos => ({
  usuarioId,
  nome,
  cpf,
  email,
  ...(gender && { gender }),
  ...(socialName && { socialName }),
  ...(birthday && { birthday }),
});
