const LONGEST = 8;

/** A person's first name, cut where it would break the title that it stands in. */
export function greetingName(fullName = ''): string {
  const [firstName = ''] = fullName.split(' ');
  return firstName.length > LONGEST ? `${firstName.slice(0, 6)}...` : firstName;
}
