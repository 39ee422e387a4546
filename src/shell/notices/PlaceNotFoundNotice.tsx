import { useAppDispatch } from '@/store';
import { closeModalDoYouWantToVisitDeepLink } from '@/store/actions/noticeActions';
import { Backdrop } from './Backdrop';
import { SmallCard } from './SmallCard';

export function PlaceNotFoundNotice() {
  const dispatch = useAppDispatch();
  return (
    <Backdrop hasCloseMark onPress={() => dispatch(closeModalDoYouWantToVisitDeepLink())}>
      <SmallCard title="Ops!" titleColor="brand20" text={'Este link não está mais\ndisponível.'} />
    </Backdrop>
  );
}
