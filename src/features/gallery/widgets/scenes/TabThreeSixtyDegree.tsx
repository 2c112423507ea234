import { WebPage } from '#/components/pages/WebPage';
import { GalleryScene, type SceneProps } from './GalleryScene';

/** The listing's 360° tour, which is a web page. */
export function TabThreeSixtyDegree({ media, tab: { items, title }, isCurrent }: SceneProps) {
  const uri = items[0]?.content ?? '';
  return (
    <GalleryScene media={media} shown={{ type: 'links360', type_id: uri }} showDesc={false}>
      {isCurrent ? <WebPage source={{ uri }} title={title} isForeign coversEachLoad isDark /> : null}
    </GalleryScene>
  );
}
