/*
 * Hands the opener for Firefox to the shared battle walks.
 */
import { playBattles } from './battle'
import { openFirefox } from './driver'

playBattles(openFirefox)
