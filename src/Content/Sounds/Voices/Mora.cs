namespace Orvane.Content.Sounds;

/// <summary>One beat of speech: how it begins and on which vowel it is held. "n" is held through the nose, "" is a silent beat.</summary>
readonly record struct Mora(string Begin, char Vowel)
{
    // Ten columns of the kana table, each with its five vowels; a gap stands where the language has none.
    static readonly (string Begin, string Kana)[] table =
    [
        ("", "あいうえお"),
        ("k", "かきくけこ"),
        ("s", "さ・すせそ"),
        ("t", "た・・てと"),
        ("n", "なにぬねの"),
        ("h", "はひふへほ"),
        ("m", "まみむめも"),
        ("y", "や・ゆ・よ"),
        ("r", "らりるれろ"),
        ("w", "わ・・・を"),
        ("g", "がぎぐげご"),
        ("z", "ざ・ずぜぞ"),
        ("d", "だ・づでど"),
        ("b", "ばびぶべぼ"),
        ("p", "ぱぴぷぺぽ"),
        ("sh", "・し・・・"),
        ("ch", "・ち・・・"),
        ("ts", "・・つ・・"),
        ("j", "・じ・・・"),
    ];

    public static List<Mora> Read(string kana)
    {
        var beats = new List<Mora>();
        foreach (char letter in kana)
        {
            int small = "ゃ・ゅ・ょ".IndexOf(letter);
            if (letter != '・' && small >= 0)
                // "しゃ" is one beat: the small letter only changes the vowel, and a "y" slides in where nothing else hisses.
                beats[^1] = new(beats[^1].Begin is "sh" or "ch" or "j" ? beats[^1].Begin : beats[^1].Begin + "y", "aiueo"[small]);
            else
                beats.Add(
                    letter switch
                    {
                        'ん' => new("", 'n'),
                        'っ' => new("", ' '),
                        '、' or '。' or '！' or '？' => new(letter.ToString(), ' '),
                        _ => Find(letter),
                    }
                );
        }
        return beats;
    }

    static Mora Find(char letter)
    {
        foreach (var (begin, kana) in table)
            if (kana.IndexOf(letter) is >= 0 and var vowel)
                return new(begin, "aiueo"[vowel]);
        throw new FormatException($"'{letter}' cannot be spoken");
    }
}
