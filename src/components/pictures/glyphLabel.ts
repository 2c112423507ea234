import { strings, type TextKey } from '#/services/texts';
import type { PictureSource } from './Picture';

const LABELS: Record<string, TextKey> = {
  close: 'app.close',
  'close-filled': 'app.close',
  'arrow-back': 'app.back',
  'arrow-back-new': 'app.back',
  'arrow-right': 'action.open',
  'chevron-right': 'action.open',
  'chevron-down': 'action.open',
  call: 'action.call',
  'call-outline': 'action.call',
  whatsapp: 'action.whatsApp',
  share: 'action.share',
  'share-filled': 'action.share',
  heart: 'action.save',
  'heart-filled': 'action.saved',
  edit: 'action.edit',
  'edit-filled': 'action.edit',
  delete: 'action.delete',
  search: 'action.search',
  'search-new': 'action.search',
  filter: 'action.filter',
  'filter-new': 'action.filter',
  sorting: 'action.sort',
  'three-dots': 'action.more',
  menu: 'action.menu',
  expand: 'action.expand',
  enlarge: 'action.expand',
  download: 'action.download',
  'download-new': 'action.download',
  refresh: 'action.refresh',
  locate: 'action.locate',
  information: 'action.information',
  'information-filled': 'action.information',
  tooltip: 'action.information',
  plus: 'action.add',
  minus: 'action.remove',
  'map-view': 'action.map',
  list: 'action.list',
  copy: 'action.copy',
};

/** The accessibility label of a button that shows only this icon. */
export function glyphLabel(source: PictureSource) {
  const key = typeof source === 'string' && Object.hasOwn(LABELS, source) ? LABELS[source] : undefined;
  return key && strings(key);
}
