import { Loader } from '#/components/notices/Loader';
import type { TabHeaderEntry } from '#/domain/myListings/records';
import { TitleDeed } from '#/features/posting/steps/verification/TitleDeed';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import type { ListingActions } from '../useListingActions';
import { AssignSubUserList } from './sheets/AssignSubUserList';
import { DeactivatePopup } from './sheets/DeactivatePopup';
import { EditOnWebSheet } from './sheets/EditOnWebSheet';
import { MarkPropertyPopup } from './sheets/MarkPropertyPopup';
import { DeactivateFlow } from './views/DeactivateFlow';
import { MessageSection } from './views/MessageSection';
import { StatusListingPopup } from './views/StatusListingPopup';

type Props = { actions: ListingActions; tabs: readonly TabHeaderEntry[]; reload: () => void };

/** The sheets and full-screen views of the actions on the selected listing. */
export function ActionOverlays({ actions, tabs, reload }: Props) {
  const navigation = useAppNavigation();
  const { selected, view, setView } = actions;
  const { assignSheet, deactivateSheet, markSheet, deedSheet, webSheet } = actions.sheets;
  const close = () => setView(undefined);
  return (
    <>
      <AssignSubUserList ref={assignSheet} propertyItem={selected} onAssign={actions.assign} />
      <DeactivatePopup ref={deactivateSheet} onConfirmed={() => setView({ name: 'reasons' })} />
      <MarkPropertyPopup
        ref={markSheet}
        listing={selected}
        onMarked={marked => navigation.navigate(routes.COMMISSION_PAGE_ROUTE, marked)}
        reload={reload}
      />
      <TitleDeed ref={deedSheet} postPropertyId={selected.postPropertyId ?? ''} refreshMyPPListing={reload} />
      <EditOnWebSheet ref={webSheet} />
      {view?.name === 'messages' ? <MessageSection item={selected} headers={tabs} onClose={close} /> : null}
      {view?.name === 'refreshed' ? <StatusListingPopup data={view.result} onClose={close} /> : null}
      {view?.name === 'reasons' || view?.name === 'deactivated' ? (
        <DeactivateFlow
          isDone={view.name === 'deactivated'}
          isSending={actions.isDeactivating}
          onSubmit={actions.deactivate}
          onClose={close}
        />
      ) : null}
      <Loader isLoading={actions.isWaiting} />
    </>
  );
}
