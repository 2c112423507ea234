/*
 * Supplies section headings for project and unit pages in both languages.
 */
import { texts } from '../same';

/**
 * These groups continue in other tables, such as compound in projects.ts.
 */
export const projectPages = texts({
  en: {
    compound: { aboutDeveloper: 'About the developer', similarProjects: 'Similar projects' },
    unitDetails: { aboutProject: 'About the project' },
    zozi: { addLicenceNo: 'Advertising licence' },
  },
  ar: {
    compound: { aboutDeveloper: 'عن المطوّر', similarProjects: 'مشاريع مشابهة' },
    unitDetails: { aboutProject: 'عن المشروع' },
    zozi: { addLicenceNo: 'ترخيص الإعلان' },
  },
});
