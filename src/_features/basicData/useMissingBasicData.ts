import { useState } from 'react';
import type { Usuario } from '@/records';
import { Requests } from '@/services/requests';
import { useAppDispatch, useAppSelector } from '@/store';
import { refreshUsuarioData } from '@/store/actions/authActions';
import { selectSignedInUsuario } from '@/store/selectors';

type Missing = 'everything' | 'email';

/**
 * For a step that needs the person's data: `find` tells what the server lacks, `ask` shows the sheet for it. The sheet
 * speaks of an order, unless the step is named.
 *
 *     const { find, ask, sheet } = useMissingBasicData('cadastrar um cartão');
 *     const addCard = async () => {
 *       const missing = await find();
 *       if (missing) ask(missing);
 *       else navigate(Routes.cadastrarCartao);
 *     };
 *     <DadosBasicosScreen {...sheet} onSuccess={() => { sheet.onCancel(); addCard(); }} />
 */
export function useMissingBasicData(step?: string) {
  const dispatch = useAppDispatch();
  const usuario = useAppSelector(selectSignedInUsuario);
  const [asked, setAsked] = useState<Missing>();
  const [person, setPerson] = useState<Usuario>();

  /** Fails when the server can't say whether it has name and CPF. */
  const find = async (
    getRefreshedUser: () => Promise<Usuario | null | undefined> = () => dispatch(refreshUsuarioData(false, 'nao')),
  ): Promise<Missing | undefined> => {
    if (!usuario) throw new Error('Nobody is signed in');
    setPerson(undefined);
    if (!(await Requests.getUsuarioPossuiDadosBasicos(usuario._id))) return 'everything';
    const renewed = await getRefreshedUser();
    // When no answer came, `renewed` is the record that the app had before.
    if (renewed && renewed !== usuario) setPerson(renewed);
    return renewed?.email ? undefined : 'email';
  };

  return {
    find,
    ask: setAsked,
    sheet: {
      visible: asked !== undefined,
      person,
      titleText: step && `Para ${step} precisamos \n${asked === 'email' ? 'do teu e-mail:' : 'te conhecer melhor:'}`,
      emailIsRequired: asked === 'email',
      emailIsRequireWithThreeFields: true,
      onCancel: () => setAsked(undefined),
    },
  };
}
