import { LISTA_TIPO } from '@/config/constants';
import { capitalize } from '@/helpers';
import type { AppCategory } from '@/records';
import { logFirebaseEvent } from '@/services/analytics';
import { navigate } from '@/services/navigation';
import { ENUM_PLACE_LIST_TYPE, Routes } from '@/services/navigation/routes';
import type { AppThunk } from '@/store';
import { actionRegisterEventOnDatabase } from '@/store/actions/systemActions';
import { openNamedPage } from '../openNamedPage';

/** On the screen a supermarket is a market; everywhere else it keeps the name that the server gave it. */
export const displayedName = ({ nome }: AppCategory): string => (nome === 'Supermercado' ? 'Mercado' : nome);

/** Positions count from 1. */
export const handleCategoryPress =
  (category: AppCategory, positionInList: number): AppThunk =>
  (dispatch) => {
    const { nome, key, hyperLink } = category;
    logFirebaseEvent('click_category', { category: nome, where: 'Tela Inicial' });
    dispatch(
      actionRegisterEventOnDatabase('CATEGORY_CLICKED', {
        listType: 'Categoria',
        listName: capitalize(nome ?? ''),
        positionInList,
        isTrackEvent: true,
      }),
    );
    if (hyperLink) {
      dispatch(openNamedPage(hyperLink));
      return;
    }
    navigate(Routes.placeListaPersonalizada, {
      listaNome: nome,
      listaTipo: LISTA_TIPO.PLACE_CATEGORIA,
      listaId: key,
      clickSource: `CATEGORIA_${nome}`,
      listType: ENUM_PLACE_LIST_TYPE.PLACE_CATEGORIA,
    });
  };
