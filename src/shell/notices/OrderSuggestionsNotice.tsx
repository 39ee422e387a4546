import { useAppDispatch } from '@/store';
import { setOrderWithSuggestions } from '@/store/actions/noticeActions';
import { InConstructionNotice } from './InConstructionNotice';

/** The place proposes other products for those that it lacks. */
export function OrderSuggestionsNotice() {
  const dispatch = useAppDispatch();
  return <InConstructionNotice handleClose={() => dispatch(setOrderWithSuggestions({ isModalVisible: false }))} />;
}
