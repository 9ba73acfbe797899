/** To read while the game changes its course. */
export const loadingTips = [
  'Learn a new language and get a new soul. - Czech proverb',
  'Whoever speaks one language is one person, whoever speaks two is two people. - Turkish proverb',
  'The limits of my language mean the limits of my world. - Ludwig Wittgenstein',
  'A journey of a thousand miles begins with a single step. - Lao Tzu',
  'Fall seven times, stand up eight. - Japanese proverb',
  'Little by little the bird builds its nest. - French proverb',
  'Practice makes the master. - German proverb',
  'Repetition is the mother of learning. - Russian proverb',
  'Knowledge takes up no room. - Spanish proverb',
  'Whoever goes slowly goes safely, and goes far. - Italian proverb',
  'Soft water falls on hard stone until it makes a hole. - Portuguese proverb',
  'Slowly, slowly, and you get a fine blade. - Thai proverb',
  'Whoever knows no foreign language knows nothing of his own. - Johann Wolfgang von Goethe',
  'Do you like Quillmere? Share it with your friends! - The Director',
  'Do you enjoy the game? Rate it, and leave a review! - The Director',
]
