type OpeningHours = { isAberto: boolean; proximoFechamento?: string; proximaAbertura?: string };

const WEEKDAYS = {
  DOM: 'domingo',
  SEG: 'segunda-feira',
  TER: 'terça-feira',
  QUA: 'quarta-feira',
  QUI: 'quinta-feira',
  SEX: 'sexta-feira',
  SAB: 'sábado',
};

const hasDay = (opening: string): boolean => opening.trim().includes(' ');

/** "QUA 18:00" becomes "quarta-feira às 18:00". */
export function humanizeDay(text: string): string {
  const day = Object.entries(WEEKDAYS).find(([code]) => text.includes(code));
  return day ? text.replace(day[0], `${day[1]} às`) : text;
}

/** "Fecha às" and "23:00", "Abre" and "segunda-feira às 18:00": a label and a value, for two styles of text. */
export function humanizePlaceOpenCloseTimeV2({ isAberto, proximoFechamento, proximaAbertura }: OpeningHours): {
  message: string;
  hour: string;
} {
  const unknown = '- Horário não definido';
  if (isAberto) return { message: 'Fecha às ', hour: proximoFechamento || unknown };
  if (!proximaAbertura) return { message: 'Abre às ', hour: unknown };
  return { message: hasDay(proximaAbertura) ? 'Abre ' : 'Abre às ', hour: humanizeDay(proximaAbertura) };
}
