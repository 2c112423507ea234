import { getImageUrl, getServerTempFile } from '#/domain/listing/media';

/** A file on the server. One that was saved with a listing has that listing's id. */
export type StoredFile = { name: string; property_id?: string | number };

/** Where a file is shown from: among its listing's images once saved, at its temporary address before. */
export const fileAddress = ({ name, property_id }: StoredFile, baseUrl?: string) =>
  property_id ? getImageUrl(property_id, name, 800) : getServerTempFile(name, baseUrl);
