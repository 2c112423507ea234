import type { StoredFile } from '#/domain/files/address';
import type { UploadResponse } from '#/services/files';

/** One entry for each stored name in an upload's response. */
export const entriesOf = (response?: UploadResponse): StoredFile[] =>
  Array.isArray(response?.data) ? response.data.map(name => ({ name })) : [];
