import { CategoryWord, WordCategory } from '../models/word_category';

const pictures = (folder: string, files: string) =>
  files.split(/\s+/).map((file) => `assets/family/${folder}/${file}.svg`);

/** One picture a word, in the order of the words' texts. */
const picturePaths = {
  animals: pictures(
    'animals',
    `bear butterfly camel cat chicken cow crab crocodile deer dog dolphin donkey duck eagle elephant fish flamingo
    fox frog giraffe goat goose gorilla hamster hedgehog hippopotamus honeybee horse kangaroo koala lion llama
    monkey mouse octopus otter owl panda parrot peacock penguin pig polar_bear rabbit rooster seal shark sloth snail
    swan t-rex tiger turkey turtle whale wolf zebra`,
  ),
  food: pictures(
    'food',
    `avocado bacon banana beverage_box blueberries bread broccoli candy carrot cheese_wedge cherries chocolate_bar
    coconut cookie croissant cucumber cupcake doughnut ear_of_corn egg french_fries glass_of_milk grapes green_apple
    hamburger honey_pot hot_beverage hot_dog ice_cream lemon lollipop mango melon pancakes peach peanuts pear pie
    pineapple pizza popcorn potato pretzel red_apple sandwich shortcake spaghetti strawberry taco tangerine tomato
    waffle watermelon`,
  ),
  playtime: [
    ...pictures(
      'fun_play',
      `badminton balloon baseball basketball birthday_cake bowling carousel castle circus_tent confetti crown
      crystal_ball dice`,
    ),
    ...pictures('animals', 'dragon'),
    ...pictures(
      'fun_play',
      `ferris_wheel fireworks fishing_pole football frisbee gift goal_net ice_skate jack_o_lantern joystick kite
      magic_wand ping_pong pirate_flag puzzle robot roller_coaster skateboard sled playground_slide soccer_ball
      teddy_bear tennis`,
    ),
    ...pictures('animals', 'unicorn'),
    ...pictures('fun_play', 'volleyball yo_yo'),
    ...pictures('things', 'drum guitar maracas microphone piano trumpet violin crayon paintbrush pen pencil'),
  ],
  world: [
    ...pictures(
      'things',
      `alarm_clock backpack basket bathtub bed bell book broom bucket candle chair couch_and_lamp door flashlight
      glasses hammer key ladder light_bulb lock magnet mirror nesting_dolls package scissors soap spoon telephone
      toothbrush umbrella`,
    ),
    ...pictures(
      'vehicles',
      `airplane ambulance bicycle bus canoe car delivery_truck fire_engine helicopter kick_scooter locomotive
      motor_boat motorcycle police_car racing_car rocket sailboat ship taxi tractor train`,
    ),
    ...pictures(
      'nature',
      `beach cactus christmas_tree cloud droplet evergreen_tree fallen_leaf fire flower four_leaf_clover lightning
      moon mountain mushroom palm_tree rain rainbow rose seedling snow snowflake snowman star sun sunflower tree
      tulip water_wave`,
    ),
  ],
};

/** The categories whose words have pictures. */
export const categories: readonly WordCategory[] = Object.entries(picturePaths).map(([name, paths]) => {
  const word = (path: string, i: number) =>
    new CategoryWord(`word_family_${name}_${i}`, `word_family_${name}_${i}_hint`, path);
  return new WordCategory(`family_${name}`, paths.map(word));
});
