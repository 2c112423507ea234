import type { ComponentType } from 'react';
import { ScrollView } from 'react-native';
import { Contained } from '#/components/pages/Contained';
import { Page } from '#/components/pages/Page';
import type { BlockProps } from '#/features/listings/openListing';
import type { Opened } from '../useOpenListing';
import { DetailPropertySkeleton } from './placeholders';

export type Block = ComponentType<BlockProps>;
export type Blocks = { media: Block; top: readonly Block[]; rest: readonly Block[] };

type DetailPageProps = {
  opened: Opened;
  blocks: Blocks;
  /** Stays at the foot, below the scrolling blocks. */
  bar?: Block;
};

/** The frame of every detail page. */
export function DetailPage({ opened: { listing }, blocks, bar: Bar }: DetailPageProps) {
  if (!listing) return <DetailPropertySkeleton />;
  return (
    <Page testID="detailPage">
      <ScrollView>
        {[blocks.media, ...blocks.top, ...(listing.ready ? blocks.rest : [])].map((Block, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the blocks keep their places
          <Contained key={at}>
            <Block listing={listing} />
          </Contained>
        ))}
      </ScrollView>
      {Bar ? <Bar listing={listing} /> : null}
    </Page>
  );
}
