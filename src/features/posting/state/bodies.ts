/** The body of a response. */
export type Body<Data = unknown> = { status?: boolean; message?: string; data?: Data };

/** The payload of an error action; it has none when no response came. */
