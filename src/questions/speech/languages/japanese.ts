/** Whom the English pronouns mean. */
export const people = [
  { english: 'i me my mine myself', names: 'わたし 私 ぼく 僕 おれ 俺' },
  { english: 'you your yours yourself yourselves', names: 'あなた きみ 君' },
  { english: 'he him his himself', names: 'かれ 彼' },
  { english: 'she her hers herself', names: 'かのじょ 彼女' },
  { english: "we us our ours ourselves let's", names: 'わたしたち 私たち 私達 ぼくたち 僕たち 僕達' },
  { english: 'they them their theirs themselves', names: 'かれら 彼ら 彼等 かのじょたち 彼女たち 彼女達' },
]

/** Usual characters of words that the course writes in kana alone, and how they are read. */
export const usualCharacters = `
  誰だれ 子供こども 嬉うれ 時々ときどき 綺麗きれい 尻尾しっぽ 貰もら 凄すご 諦あきら 微笑ほほえ 頷うなず 囁ささや 鎧よろい 箒ほうき 絨毯じゅうたん 馳走ちそう
  稀まれ 滑稽こっけい 匂にお 嗅か 繋つな 綴つづ 鞄かばん 鍵かぎ 椅子いす 眼鏡めがね 葉書はがき 煙草たばこ 林檎りんご 人参にんじん 南瓜かぼちゃ 兎うさぎ 亀かめ 鼠ねずみ 猿さる 蛇へび 狼おおかみ 狐きつね
  従兄弟いとこ 真面目まじめ 嘘うそ 喉のど 渇かわ 沢山たくさん 一緒いっしょ 何処どこ 何時いつ 此処ここ 美味おい 下ください 出来でき 居い 有あ 無な 達たち 達だち 供ども 頂いただ 致いた 宜よろ 御ご
  空す 空あ 乾かわ 叔父おじ 叔母おば 伯父おじ 伯母おば 絶対ぜったい 専攻せんこう 関心かんしん 自覚じかく 僕ぼく 俺おれ 君きみ`
