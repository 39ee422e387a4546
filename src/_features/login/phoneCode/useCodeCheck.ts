import { useRef, useState } from 'react';
import { colors } from '@/config/theme';
import { maskDigits, removeNoNumeric } from '@/helpers';
import { isRefused, isRequestFailure } from '@/services/http/client';

/** What became of a code that was sent to the server. */
export type CodeOutcomes = {
  onAccepted(): void;
  /** The server agreed, but its reply holds nothing to go on with. */
  onEmpty(): void;
  /** `wrongCode` is the word by which the server's text tells a wrong code from any other refusal. */
  onRejected(failure: Error, wrongCode: string, sent: string): void;
};

const STATE_COLORS = {
  typing: colors.defaultGray40,
  checking: colors.newBrand,
  accepted: colors.newBrandGreen,
  rejected: colors.newBrandRed,
};

const CODE_LENGTH = 4;
const spaced = (digits: string) => maskDigits('9 9 9 9', digits);
const MAX_WRONG_CODES = 10;

/** For a code that the server could not check: it may well be right. */
const NOT_CHECKED = 'Não foi possível verificar. Digite de novo.';

type CodeCheck = { state: keyof typeof STATE_COLORS; message: string };

const TYPING: CodeCheck = { state: 'typing', message: '' };

/** The typed code and what the screen says about it. */
export function useCodeCheck(focusField: () => void) {
  const wrongCodes = useRef(0);
  const [code, setCode] = useState('');
  const [{ state, message }, setCheck] = useState(TYPING);

  const outcomes: CodeOutcomes = {
    onAccepted: () => setCheck({ state: 'accepted', message: 'Código Correto' }),
    onEmpty() {
      setCheck({ state: 'rejected', message: 'Por favor, tente entrar novamente.' });
      setCode('');
    },
    onRejected(failure, wrongCode, sent) {
      const isChecked = !isRequestFailure(failure) || isRefused(failure);
      setCheck({ state: 'rejected', message: isChecked ? 'Ops! Código incorreto' : NOT_CHECKED });
      // Emptied, because a full field takes no further digit. A code that was typed since then stays.
      if (!isChecked) setCode((typed) => (typed === spaced(sent) ? '' : typed));
      if (!failure.message.includes(wrongCode)) return;
      wrongCodes.current += 1;
      focusField();
    },
  };

  /** Takes what was typed, and gives its digits once the code is complete. */
  const typeCode = (text: string): string | undefined => {
    const digits = removeNoNumeric(text);
    if (digits.length > CODE_LENGTH) return undefined;
    setCode(spaced(digits));
    if (digits.length < CODE_LENGTH) {
      setCheck(TYPING);
      return undefined;
    }
    return digits;
  };

  return {
    code,
    message,
    stateColor: STATE_COLORS[state],
    isAccepted: state === 'accepted',
    outcomes,
    typeCode,
    clearCheck: () => setCheck(TYPING),
    startCheck: () => setCheck({ state: 'checking', message: '' }),
    hasTriedTooOften: () => wrongCodes.current >= MAX_WRONG_CODES,
  };
}
