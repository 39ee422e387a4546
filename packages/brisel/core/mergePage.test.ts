import type { ChatMessageItem, ChatMessageStatus } from '@/records';
import { mergePage } from './mergePage';

type Short = [name: string, minute: number, status?: ChatMessageStatus];

const list = (...messages: Short[]) =>
  messages.map(([_id, minute, status = 'REGISTRADA']) => ({
    mensagem: { _id, status, createdAt: new Date(minute * 60_000).toISOString() },
  })) as ChatMessageItem[];

const names = (items: ChatMessageItem[]) => items.map(({ mensagem: { _id, status } }) => `${_id} ${status}`);

const CASES: [what: string, held: Short[], page: Short[], merged: Short[]][] = [
  [
    'an older page repeats what new messages have pushed back',
    [
      ['d', 4],
      ['c', 3],
      ['b', 2],
    ],
    [
      ['b', 2],
      ['a', 1],
    ],
    [
      ['d', 4],
      ['c', 3],
      ['b', 2],
      ['a', 1],
    ],
  ],
  [
    'the first page arrives after a message of the channel, which it does not know',
    [['c', 3]],
    [
      ['b', 2],
      ['a', 1],
    ],
    [
      ['c', 3],
      ['b', 2],
      ['a', 1],
    ],
  ],
  [
    'what was missed finds its place below what is held, also when the clocks of the two phones differ',
    [
      ['c', 9],
      ['a', 1],
    ],
    [
      ['c', 9],
      ['b', 30],
      ['a', 1],
    ],
    [
      ['c', 9],
      ['b', 30],
      ['a', 1],
    ],
  ],
  [
    'what could not be sent stands among missed messages by its time',
    [
      ['mine', 4, 'FALHA'],
      ['a', 1],
    ],
    [
      ['c', 5],
      ['b', 3],
      ['a', 1],
    ],
    [
      ['c', 5],
      ['mine', 4, 'FALHA'],
      ['b', 3],
      ['a', 1],
    ],
  ],
  [
    'a page that is older than the last event takes no status back',
    [
      ['b', 2, 'LIDA'],
      ['a', 1, 'PENDENTE'],
    ],
    [
      ['b', 2, 'REGISTRADA'],
      ['a', 1, 'REGISTRADA'],
    ],
    [
      ['b', 2, 'LIDA'],
      ['a', 1, 'REGISTRADA'],
    ],
  ],
  [
    'what was sent again, or told late, moves to where the history has it',
    [
      ['b', 2],
      ['d', 4],
      ['mine', 1],
      ['a', 0],
    ],
    [
      ['mine', 1],
      ['d', 4],
      ['c', 3],
      ['b', 2],
      ['a', 0],
    ],
    [
      ['mine', 1],
      ['d', 4],
      ['c', 3],
      ['b', 2],
      ['a', 0],
    ],
  ],
  [
    'what could not be sent from a phone whose clock is ahead stays where it is',
    [
      ['c', 3],
      ['b', 2],
      ['mine', 9, 'FALHA'],
      ['a', 1],
    ],
    [
      ['c', 3],
      ['b', 2],
      ['a', 1],
    ],
    [
      ['c', 3],
      ['b', 2],
      ['mine', 9, 'FALHA'],
      ['a', 1],
    ],
  ],
  [
    'what has arrived though it counted as not sent stands below a newer page',
    [
      ['mine', 3, 'FALHA'],
      ['b', 2],
    ],
    [
      ['mine', 3],
      ['a', 1],
    ],
    [
      ['b', 2],
      ['mine', 3],
      ['a', 1],
    ],
  ],
];

test.each(CASES)('%s', (_what, held, page, merged) => {
  expect(names(mergePage(list(...held), list(...page), new Set(['a'])))).toEqual(names(list(...merged)));
});
