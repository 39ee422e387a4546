/** How version `a` stands to version `b`, by their first three numbers; a missing number equals any. */
export function compareVersions(
  a: string | null | undefined,
  b: string | null | undefined,
): 'GREATER' | 'SMALLER' | 'EQUAL' | 'ERROR' {
  if (a == null || b == null) return 'ERROR';
  const others = b.split('.').map(Number);
  for (const [index, part] of a.split('.').slice(0, 3).map(Number).entries()) {
    const other = others[index] ?? part;
    if (part > other) return 'GREATER';
    if (part < other) return 'SMALLER';
  }
  return 'EQUAL';
}
