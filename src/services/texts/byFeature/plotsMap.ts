/*
 * Labels the state of each plot on a master plan's map, and words its failure messages, in both
 * languages.
 */
import { texts } from '../same';

/**
 * The Arabic states are feminine to agree with the word for plot; keep that when adding one.
 */
export const plotsMap = texts({
  en: {
    plotsMap: {
      noOutlines: 'This master plan has no map of its plots',
      cardFailed: 'We couldn’t load this plot. Tap it to try again.',
      free: 'Available',
      mine: 'Reserved by you',
      reserved: 'Reserved',
      foreign: 'Another developer’s',
      gone: 'Unavailable',
    },
  },
  ar: {
    plotsMap: {
      noOutlines: 'لا توجد خريطة لقطع هذا المخطط',
      cardFailed: 'تعذّر تحميل هذه القطعة. يرجى الضغط عليها للمحاولة مرة أخرى.',
      free: 'متاحة',
      mine: 'محجوزة باسمك',
      reserved: 'محجوزة',
      foreign: 'لمطوّر آخر',
      gone: 'غير متاحة',
    },
  },
});
