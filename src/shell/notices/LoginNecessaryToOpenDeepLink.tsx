import { useAppDispatch, useAppSelector } from '@/store';
import { closeLoginNecessaryToOpenDeepLinkModal } from '@/store/actions/noticeActions';
import { Backdrop } from './Backdrop';
import { SmallCard } from './SmallCard';

export function LoginNecessaryToOpenDeepLink() {
  const dispatch = useAppDispatch();
  const message = useAppSelector(({ notification }) => notification.branchLinkLoginIsNecessaryMessage);
  return (
    <Backdrop hasCloseMark onPress={() => dispatch(closeLoginNecessaryToOpenDeepLinkModal())}>
      <SmallCard title="Ops!" titleColor="newBrandRed" text={message} staysAtPress />
    </Backdrop>
  );
}
