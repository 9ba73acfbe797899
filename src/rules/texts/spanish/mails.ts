/** What the server writes itself: the mail for a new password, and the page that it leads to. */
export const spanishMails = {
  'Your new password': 'Tu contraseña nueva',
  "Hello!\n\nChoose a new password for Quillmere here, within the next hour:\n{string}\n\nIf you didn't ask for this, nothing needs to be done.":
    '¡Hola!\n\nElige aquí una contraseña nueva para Quillmere durante la próxima hora:\n{string}\n\nSi no la pediste, no tienes que hacer nada.',
  'Choose a new password.': 'Elige una contraseña nueva.',
  'Please choose a longer one.': 'Elige una más larga.',
  'Your new password is set. You can log in with it now.': 'Tu contraseña nueva está lista. Ya puedes iniciar sesión con ella.',
  'This link has been used or is too old. Ask for a new one in the game.': 'Este enlace ya se usó o venció. Pide otro en el juego.',
}
