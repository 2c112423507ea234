/** One part of a multipart form; only files have a `name`. */
export type Part = { field: string; name?: string; type?: string; content: Buffer };

const BLANK_LINE = '\r\n\r\n';

/** Phones percent-encode a file's name, browsers send it as it is. */
function decoded(name: string) {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

function readPart(bytes: Buffer): Part {
  const end = bytes.indexOf(BLANK_LINE);
  const head = bytes.subarray(0, end).toString();
  const name = /\bfilename="([^"]*)"/.exec(head)?.[1];
  return {
    field: /\bname="([^"]*)"/.exec(head)?.[1] ?? '',
    name: name && decoded(name),
    type: /^content-type: *(.+)$/im.exec(head)?.[1],
    content: bytes.subarray(end + BLANK_LINE.length),
  };
}

/** The parts of a multipart body. As on any server, there are none unless the content type names the boundary. */
export function partsOf(body: unknown, contentType = ''): Part[] {
  const boundary = /\bboundary="?([^";]+)/.exec(contentType)?.[1];
  if (!boundary || !Buffer.isBuffer(body)) return [];
  const delimiter = `\r\n--${boundary}`;
  const parts: Part[] = [];
  // The first delimiter has no line break before it.
  let start = body.indexOf(`--${boundary}`) + delimiter.length;
  for (let end = body.indexOf(delimiter, start); end >= 0; end = body.indexOf(delimiter, start)) {
    parts.push(readPart(body.subarray(start, end)));
    start = end + delimiter.length + 2;
  }
  return parts;
}
