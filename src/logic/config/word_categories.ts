import { CategoryWord, WordCategory } from '../models/word_category';

const wordCounts = {
  christmas: 67,
  animals: 90,
  food: 70,
  objects: 100,
  movies: 50,
  locations: 80,
  sports: 60,
  professions: 80,
  brands: 65,
  tools: 60,
  vehicles: 50,
  superpowers: 60,
  fears: 90,
  inventions: 85,
  celebrities: 70,
  games: 60,
  anime: 50,
  body: 50,
  school: 70,
  hobbies: 70,
  love: 69,
  countries: 80,
  cities: 80,
};

/** The built-in word categories, without those for families. */
export const categories: readonly WordCategory[] = Object.entries(wordCounts).map(([key, count]) => {
  const word = (_: unknown, i: number) => new CategoryWord(`word_${key}_${i}`, `word_${key}_${i}_hint`);
  return new WordCategory(key, Array.from({ length: count }, word));
});
