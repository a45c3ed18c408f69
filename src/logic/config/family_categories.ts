import { CategoryWord, WordCategory } from '../models/word_category';
import pictures from './family_pictures.json';

/** The categories whose words have pictures, one each, in the order of the words' texts. */
export const categories: readonly WordCategory[] = Object.entries(pictures).map(([name, paths]) => {
  const word = (path: string, i: number) =>
    new CategoryWord(`word_family_${name}_${i}`, `word_family_${name}_${i}_hint`, `assets/family/${path}.svg`);
  return new WordCategory(`family_${name}`, paths.map(word));
});
