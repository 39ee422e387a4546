const isNone = (option: string): boolean => option.includes('Nenhum');

/** What is ticked after a press on an option: "none of them" and the others exclude each other. */
export function pressOption(ticked: string[], option: string): string[] {
  if (isNone(option) !== ticked.some(isNone)) return [option];
  return ticked.includes(option) ? ticked.filter((one) => one !== option) : [...ticked, option];
}
