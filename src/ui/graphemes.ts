// Characters as people see them: an emoji or a letter with its marks is one.

const segmenter = new Intl.Segmenter();

export const graphemes = (text: string): string[] => Array.from(segmenter.segment(text), ({ segment }) => segment);

export const countGraphemes = (text: string): number => graphemes(text).length;
