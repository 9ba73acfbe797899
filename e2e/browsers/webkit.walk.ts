/*
 * Hands the opener for WebKit to the shared battle walks.
 */
import { playBattles } from './battle'
import { openWebKit } from './driver'

playBattles(openWebKit)
