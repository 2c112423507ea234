/** The body of a response. */
export type Body<Data = unknown> = { status?: boolean; message?: string; data?: Data };
