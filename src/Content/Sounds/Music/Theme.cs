namespace Orvane.Content.Sounds;

/// <summary>The tune by which one knows the game: a long note leaps up a fourth and steps down again.</summary>
static class Theme
{
    /// <summary>Eight bars over "Dm | C F | Bb C | Gm Am | Dm | Gm F | Bb C | Dm".</summary>
    public const string Minor =
        "A4/1.5 D5/.5 C5 A4 | G4 A4/3 | A4/1.5 D5/.5 F5 E5 | 'D5 C5 A4/2 | A4/1.5 D5/.5 C5 A4 | G4 F4 G4 A4 | D5/1.5 E5/.5 F5 E5 | D5/3 -";

    /// <summary>Eight bars over "G | Em7 | C D | Am7 D | G | Em Bm | C D | G".</summary>
    public const string Major =
        "D5/1.5 G5/.5 E5 D5 | B4 D5/3 | D5/1.5 G5/.5 'A5 F#5 | E5 G5 D5/2 | D5/1.5 G5/.5 E5 D5 | B4 A4 B4 D5 | 'E5/1.5 D5/.5 B4 A4 | G4/3 -";
}
