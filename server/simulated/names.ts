/** From the keenest player to the one who has only just begun. A name is never removed: past winners keep theirs. */
export const names = `
Marisol88 Tobias_K Nightowl42 LenaHofer OrsoBruno Kiwi_Jo Paulinha Sanne.v MrPepper Ilse94
GrandpaLou Yuki_n TheodoraP Marek_W SunnyDays7 Dario_F Wrenna Benedikt3 AnoukL Captain_Mo
Saoirse_B Rafael.T Quietstorm Greta_L Ollie2010 Noor_A FennelFox Jasper_D Katinka5 Amadou_S
Birdwatcher9 Hana_M Leopold_R Violeta_C Ravioli_Ron Eskil77 MiraBel Tomasz_G Pepita_12 Wanderlust_K
Johanna.B Callum_R Zofia_P Mateo_L Rainyday_Ro Ingrid_S ElGato_Luis Priya_N Hugo_V88 Cosmo_Kid
Frieda_K Santi_M Olwen_J Kaspar_T Bluebell_4 Emeka_O Lotte_V Dimitra_K Nils_P Juniper_Jane
Aurelio_9 Maike_H TeaAndToast Bastian_F Romy_D Ivo_M Chiara_R Anselm_J Petra_22 Moonpie_Max
Vera_L Sander_B Amelie_C Teodor_N Kalinka_3 Ruben_A Maple_Mia Eduardo_V Silke_T Finn_O
Pumpkin_Pat Ines_G Walter_55 Noemi_F Arvid_L Clover_Cat Matilde_S Oskar_H Leyla_D Bruno_P7
Selma_R Giulio_T Heidi_W Patience_O Emil_K Marta_J Snowdrop_8 Luca_B Annika_N Otis_M
Tilda_F Ramon_E Ebba_S Cedric_L Nonna_Pia Jonas_C Elif_T Biscuit_Ben Karin_M Alonso_D
Mina_H Peer_G Rosalie_V Tadeo_J Linnea_P Hector_S Dunja_K Ziggy_Z Carla_W Milo_R11
`
  .trim()
  .split(/\s+/)
