export const isObjectEmpty = (record: object | null | undefined): boolean => Object.keys(record ?? {}).length === 0;
