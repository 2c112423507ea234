/*
 * Lists sample elements of this feature's widgets, each under a name that tells its variant, with
 * texts in Arabic and English.
 */
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { type Sample, say } from '#/components/samples';
import { AuctionPageOld } from '../screens/AuctionPageOld';
import { AuctionSearchHeader } from './AuctionSearchHeader';
import { AddProperty, BidOfferCard } from './offers';

const SELL = say('بيع عقارك في المزاد', 'Sell your home by auction');

/**
 * A component of its own because useSharedValue is a hook and can't be called while the list below
 * is built. The fixed height makes room for the absolutely placed bar, and offset 0 keeps it
 * opaque.
 */
const Header = () => (
  <View style={{ height: 64 }}>
    <AuctionSearchHeader isProjectOnlySRP animateExpandCollapseHeader={useSharedValue(0)} />
  </View>
);

/**
 * The keys become the sample names, so they must be unique, and their order is kept.
 */
export const samples: Sample[] = Object.entries({
  AddProperty: <AddProperty title={SELL} buttontitle={say('كيف تعمل المزادات', 'How auctions work')} />,
  'AddProperty: with an icon': (
    <AddProperty title={SELL} rightIcon buttonName={say('إضافة عقار', 'Add a home')} />
  ),
  BidOfferCard: (
    <BidOfferCard
      title={say('مبلغ مشاركة أقل هذا الأسبوع', 'Lower deposits this week')}
      leftTitle={say('عرض خاص', 'Special offer')}
      buttonName={say('عرض المزادات', 'See auctions')}
    />
  ),
  'AuctionSearchHeader: over projects': <Header />,
  'AuctionPageOld: before the launch': <AuctionPageOld />,
}).map(([name, element]) => ({ name, element }));
