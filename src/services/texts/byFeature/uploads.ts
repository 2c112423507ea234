import { texts } from '../same';

/** COUNT and SIZE stand for a limit, as in the content service's versions of these texts. */
export const uploads = texts({
  en: {
    upload: {
      photos: 'Choose from the gallery',
      camera: 'Take a photo',
      pdf: 'Choose a PDF file',
      notSent: 'Not sent',
      // The photo's number follows.
      photo: 'Photo',
    },
    lite: {
      vallidation: {
        errorMaxCount: 'You can add up to COUNT files',
        errorMaxSizeCount: 'Each file must be smaller than SIZE MB',
      },
    },
    postProperty: {
      form: {
        mediaMsg1: 'Show your property at its best',
        mediaMsg2: 'Add bright, clear photos of every room. The first one is the cover.',
        addPhoto: 'Add photos',
        optionalVideo: 'YouTube video (optional)',
        uploadDoc: 'Add a file',
        deleteImage: 'Delete photo',
        deleteFile: 'Delete file',
      },
      vallidation: {
        errorMaxCount: 'You can add up to COUNT files',
        pdgSizeError: 'A PDF file must be smaller than SIZE MB',
        errorOnlyPdf: 'Choose PDF files only',
        errorSomeNotPdf: 'Some of the files are not PDF files',
      },
    },
  },
  ar: {
    upload: {
      photos: 'اختيار من المعرض',
      camera: 'التقاط صورة',
      pdf: 'اختيار ملف PDF',
      notSent: 'لم يُرفع',
      photo: 'الصورة',
    },
    lite: {
      vallidation: {
        errorMaxCount: 'الحد الأقصى لعدد الملفات هو COUNT',
        errorMaxSizeCount: 'يجب أن يقل حجم كل ملف عن SIZE ميجابايت',
      },
    },
    postProperty: {
      form: {
        mediaMsg1: 'عقارك في أفضل صورة',
        mediaMsg2: 'يُفضّل إضافة صور واضحة ومضيئة لكل غرفة. الصورة الأولى هي صورة الغلاف.',
        addPhoto: 'إضافة صور',
        optionalVideo: 'فيديو من يوتيوب (اختياري)',
        uploadDoc: 'إضافة ملف',
        deleteImage: 'حذف الصورة',
        deleteFile: 'حذف الملف',
      },
      vallidation: {
        errorMaxCount: 'الحد الأقصى لعدد الملفات هو COUNT',
        pdgSizeError: 'يجب أن يقل حجم ملف PDF عن SIZE ميجابايت',
        errorOnlyPdf: 'يرجى اختيار ملفات PDF فقط',
        errorSomeNotPdf: 'بعض الملفات ليست بصيغة PDF',
      },
    },
  },
});
