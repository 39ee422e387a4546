import { emailValidation, removeNoNumeric, validaCpf } from '@/helpers';

export type BasicData = { nome: string; cpf: string; email: string };

const SHORTEST_NAME = 5;
const CPF_DIGITS = 11;

function cpfFault(cpf: string): string | undefined {
  if (removeNoNumeric(cpf).length !== CPF_DIGITS) return 'Insira seu CPF aqui';
  return validaCpf(cpf) ? undefined : 'CPF inválido';
}

const emailFault = (email: string): string | undefined =>
  emailValidation(email.trim()) ? undefined : 'Insira seu email corretamente aqui';

type Asked = { onlyEmail: boolean; isEmailNeeded: boolean };

/** What is wrong with each field; nothing where the person may go on. */
export const basicDataFaults = ({ nome, cpf, email }: BasicData, { onlyEmail, isEmailNeeded }: Asked) => ({
  nome: onlyEmail || nome.length >= SHORTEST_NAME ? undefined : 'Insira seu nome completo aqui',
  cpf: onlyEmail ? undefined : cpfFault(cpf),
  email: onlyEmail || isEmailNeeded ? emailFault(email) : undefined,
});
