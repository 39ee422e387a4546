import { caretAfterMask } from './caretAfterMask';

/** The caret is written as "|". */
test.each([
  ['a digit deleted in the middle', '(71) 9 000|-0002', '(71) 9 0000-002', '(71) 9 000|0-002'],
  ['a digit typed in the middle', '(71) 9 0000|0-002', '(71) 9 0000-0002', '(71) 9 0000|-0002'],
  ['a digit too many, which pushes out the last', '(71) 9 05|000-0002', '(71) 9 0500-0000', '(71) 9 05|00-0000'],
  ['a deleted separator, which comes back', '(71) 9 0000|0002', '(71) 9 0000-0002', '(71) 9 0000|-0002'],
  ['a country code that the mask drops', '+55 (71) 9| 0000-0002', '(71) 9 0000-0002', '(71) 9| 0000-0002'],
  ['typing at the end', '(71) 9 00001|', '(71) 9 0000-1', '(71) 9 0000-1|'],
  ['a thousand in the middle of an amount', 'R$ 12|34,56', 'R$ 1.234,56', 'R$ 1.2|34,56'],
  ['a zero in place of a deleted digit', 'R$ |,56', 'R$ 0,56', 'R$ 0|,56'],
  ['a capital letter', 'm|aria', 'Maria', 'M|aria'],
])('%s', (_, typed, masked, expected) => {
  const caret = caretAfterMask({ text: typed.replace('|', ''), caret: typed.indexOf('|') }, masked);
  expect(`${masked.slice(0, caret)}|${masked.slice(caret)}`).toBe(expected);
});
