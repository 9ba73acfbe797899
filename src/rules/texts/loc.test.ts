/*
 * Checks the three ways to a text: `loc` by key, `translate` for text that is already put
 * together, and `translateName` for the names of controls. The Spanish rows hold only once
 * `takeSpanish` has filled the tables, since without them keys come back in English.
 */
import { loc, translate, translateName } from './loc'

// "$&" must come out unchanged: the argument is put in by a function, as a replacement string
// would give it a special meaning. "8000+" gives the told text here, while `translate` below shows
// the drawn one.
it.each([
  ['Grade', 'English-es', undefined, 'Grado'],
  ['Grade', 'Spanish', undefined, 'Grade'],
  ['Grade', 'English-de', undefined, 'Grade'],
  ['English', 'English-ja', undefined, '英語 '],
  ['8000+', 'English-es', undefined, 'Más de 15,000'],
  ['You Placed in Grade {string}!', 'English-es', 3, '¡Te has colocado en el Grado 3!'],
  ['How well do you know {string}?', 'Japanese', 'Japanese', 'How well do you know Japanese?'],
  ['How well do you know {string}?', 'Japanese', undefined, 'How well do you know ?'],
  ['How well do you know {string}?', 'English-es', 'Inglés', '¿Qué tan bien conoces el inglés?'],
  ['Hello {string}, {string}', 'French', '$&', 'Hello $&, $&'],
  ['1 star', undefined, undefined, '1 star'],
  ['attacked you!', 'English-es', undefined, 'attacked you!'],
  [undefined, 'English-es', undefined, ''],
  ['constructor', 'English-es', undefined, 'constructor'],
  ['__proto__', 'Spanish', undefined, '__proto__'],
  ['Grade', 'constructor', undefined, 'Grade'],
])('%j for the course %s with %s reads %j', (key, course, argument, text) => {
  expect(loc(key, course, argument)).toBe(text)
})

// Filled texts are matched against patterns, and the values found are translated in turn. "Infant
// Black Bear" gets a small letter within the sentence, but "T-rex" keeps its capital because no
// small letter follows the T.
it.each([
  ['Win 3 battles in Play & Learn', 'Gana 3 batallas en Juega y Aprende'],
  [' Need Level 4 Beast', ' Bestia de nivel 4'],
  ['Infant White Tiger', 'Cría de tigre blanco'],
  ['Last week you finished 21st!', '¡La semana pasada quedaste en el puesto 21.º!'],
  ['Answer 20 voice questions correctly', 'Responde bien 20 preguntas con la voz'],
  ['Your Infant Black Bear misses you!😍', '¡Tu cría de oso negro te extraña!😍'],
  ['Your Red T-rex misses you!😍', '¡Tu T-rex rojo te extraña!😍'],
  ['4th-5th', '4.º-5.º'],
  ['ann defeated you 3-1', 'ann te venció 3-1'],
  ['You have been challenged by Dragon!', '¡Dragon te desafía!'],
  ['look, a beast', 'look, a beast'],
  ['Download English-es audio pack.', 'Descarga el paquete de audio: inglés.'],
  ['BW Common Words 20', 'BW Palabras Comunes 20'],
  ['Exam Battle Victor', 'Victoria: Batalla de Exámenes'],
  ['¡Ganaste!', '¡Ganaste!'],
  // What a newcomer is promised is what the course holds.
  ['Más de 15,000', 'Más de 8,000'],
  ['¡Dominaste 4 nuevo vocabulario!', '¡Dominas 4 palabras y frases más!'],
  ['Ana se une a ti en la arena! \n Envía su bestia de nivel 3.', '¡Ana se une a ti en la arena! \n Envía su bestia de nivel 3.'],
  ['¡Ana se une a ti en la arena!', '¡Ana se une a ti en la arena!'],
  ['Ana (4) $&', 'Ana (4) $&'],
  ['constructor', 'constructor'],
  ['4', '4'],
  ['', ''],
])('shows %j to Spanish speakers as %j, and to others as it is', (text, shown) => {
  expect(translate(text, 'English-es')).toBe(shown)
  // Ordinal signs and patterns exist only for Spanish.
  expect(translate(text, 'English-fr')).toBe(text)
  expect(translate(text, 'Spanish')).toBe(text)
})

// The first separator that occurs splits the name, and each part is split again: "Level: 40" after
// the commas. "900,000" stays whole, as no blank follows its comma.
it.each([
  ['Go: Read books for 10 minutes', 'Ir: Lee libros durante 10 minutos'],
  ['Ice Dragon, Level: 40, Attack: 166, Life: 11283, 900,000', 'Dragón de hielo, Nivel: 40, Ataque: 166, Vida: 11283, 900,000'],
  ['Top / Recent', 'Mejores / Recientes'],
  ['Difficulty: less', 'Dificultad: menos'],
  ['Ana, level 4', 'Ana, nivel 4'],
])('calls a control %j for Spanish speakers %j', (name, spoken) => {
  expect(translateName(name, 'English-es')).toBe(spoken)
  expect(translateName(name, 'Spanish')).toBe(name)
})
