import { useAppDispatch } from '@/store';
import { goToCarrinho } from '@/store/actions/navActions';
import { closeCarrinhoFinalizandoModal } from '@/store/actions/noticeActions';
import { InConstructionNotice } from './InConstructionNotice';

/** What changed at the place while the person was ordering; from here the way leads to the cart as it is now. */
export function CartDiffNotice() {
  const dispatch = useAppDispatch();
  const close = () => {
    dispatch(goToCarrinho());
    dispatch(closeCarrinhoFinalizandoModal());
  };
  return <InConstructionNotice handleClose={close} />;
}
