import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Contained } from '#/components/pages/Contained';
import { MEDIA_OVERLAP } from '#/components/pages/DetailSection';
import { Near } from '#/components/pictures/Near';
import { tone } from '#/components/theme/colors';
import type { BlockProps } from '#/features/listings/openListing';
import { getScrollPercentage, useDetailScroll } from '../scroll';
import { BlocksSkeleton } from './placeholders';

export type Block = ComponentType<BlockProps>;
/** `rest` is a function, so that the code of these blocks runs only once they are drawn. */
export type Blocks = { media: Block; top: readonly Block[]; rest: () => readonly Block[] };

/** Those that fill the first screen mount together, the others one at a time, so that taps and scrolling stay smooth. */
const AT_ONCE = 3;
const PAUSE = 60;

type BlockListProps = BlockProps & {
  blocks: Blocks;
  /** Draws only what was tapped: the media and the first block. */
  isFirstFrame: boolean;
};

export function BlockList({ listing, blocks: { media, top, rest }, isFirstFrame }: BlockListProps) {
  const [count, setCount] = useState(AT_ONCE);
  const others = listing.ready && !isFirstFrame ? rest() : [];
  const isGrowing = count < others.length;
  useEffect(() => {
    if (!isGrowing) return;
    const timer = setTimeout(() => setCount(count + 1), PAUSE);
    return () => clearTimeout(timer);
  }, [isGrowing, count]);
  useDetailScroll(event => {
    if (isGrowing && getScrollPercentage(event) > 80) setCount(others.length);
  });

  const draw = (Block: Block, at?: number) => (
    <Contained key={at}>
      <Block listing={listing} />
    </Contained>
  );
  return (
    <>
      {draw(media)}
      <View style={styles.sheet} testID={isGrowing ? 'growingBlocks' : undefined}>
        {(isFirstFrame ? top.slice(0, 1) : top).map(draw)}
        {others.length ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: blocks keep their places
          others.slice(0, count).map((block, at) => <Near key={at}>{draw(block)}</Near>)
        ) : isFirstFrame ? null : (
          <BlocksSkeleton />
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  sheet: {
    marginTop: -MEDIA_OVERLAP,
    borderTopStartRadius: MEDIA_OVERLAP,
    borderTopEndRadius: MEDIA_OVERLAP,
    backgroundColor: tone.white,
  },
});
