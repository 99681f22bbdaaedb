// A phone build holds the faces as files, which the system finds by their names.
export {};
