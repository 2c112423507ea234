import { DetailSection } from '#/components/pages/DetailSection';
import { Fold } from '#/components/words/Fold';
import { type GroupRecord, groupName } from '#/domain/auction/groups';
import { auctionMessage } from '#/domain/auction/messages';
import { ManagedByZoziWidget } from '#/features/auctionPages/widgets/blocks/ManagedByZoziWidget';
import { UpdatedTimeWidget } from '#/features/auctionPages/widgets/blocks/UpdatedTimeWidget';
import { decodeHTMLEntities } from '#/services/markup';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

const FIRST_CHARACTERS = 125;

/** Below the assets: what is said about the group, whom to ask, and when it last changed. */
export function GroupFoot({ group }: { group: GroupRecord }) {
  const { id, managedBy, auctionDetails = {} } = group;
  const { whatsappNumber, callingNumber, createdAt = group.createdAt } = auctionDetails;
  return (
    <>
      <AuctionDescriptionWidget description={auctionDetails.description} />
      <ManagedByZoziWidget
        managedBy={managedBy}
        phoneNumber={managedBy?.phone}
        whatsAppNumber={whatsappNumber}
        callingNumber={callingNumber}
        message={auctionMessage({ id, title: groupName(group), isGroup: true })}
        ids={{ group_auction_id: id }}
      />
      <UpdatedTimeWidget isGroupAuction auctionId={id} createdAt={createdAt} />
    </>
  );
}

/** The start of the group's description; the whole of a longer one has a page of its own. */
function AuctionDescriptionWidget({ description = '' }: { description?: string }) {
  const navigation = useAppNavigation();
  const text = decodeHTMLEntities(description.trim());
  if (!text) return null;
  const title = strings('zaruva.groupDescription');
  const onSeeMore = () =>
    navigation.navigate(routes.PROPERTY_DESCRIPTION_VIEW, {
      title,
      isGroupAuction: true,
      groupDescription: text,
    });
  return (
    <DetailSection title={title}>
      <Fold text={text} limit={FIRST_CHARACTERS} more="page" onMore={onSeeMore} />
    </DetailSection>
  );
}
