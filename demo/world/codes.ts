const WORDLESS = /[^\p{L}\p{M}\p{N}]+/gu

/** "Sandy loam" gives "SANDY_LOAM". */
export const codeOf = (name: string) => name.trim().toUpperCase().replace(WORDLESS, '_')

/** "GRAPE_SONAKA" gives "grape-sonaka". */
export const slugOf = (code: string) => code.toLowerCase().replace(WORDLESS, '-')
