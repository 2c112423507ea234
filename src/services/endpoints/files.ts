/** Each takes a multipart form of "files" parts and returns one stored name per part. */
export const PP_IMAGE_UPLOAD_URL = '/gateway/v1/uploads/photos';
export const PP_FILE_UPLOAD_URL = '/gateway/v1/uploads/documents';
