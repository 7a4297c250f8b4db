using Orvane.UI;

namespace Orvane.Title;

/// <summary>The game's name: its letters are let down on strings, then a ribbon is tied across.</summary>
public sealed class TitleLogoAnimation : TitleAnimation
{
    const string PATH = "Prefab/Title/TitleLogoAnimation";
    const float FALL = 0.45f,
        NEXT = 0.05f,
        TIED = 0.65f,
        ABOVE = 620;

    /// <summary>Each letter's place from the middle, the length of its strings, and how it hangs.</summary>
    static readonly (float X, float Length, float Turn)[] places =
    [
        (-272, 146, -2.5f),
        (-160, 128, 1.5f),
        (-44, 140, -1),
        (44, 166, 2),
        (146, 130, -1.5f),
        (262, 144, 2),
    ];

    /// <summary>Fills a template's field; nothing of it stands in the template itself.</summary>
    internal static UiPart Prefab(out TitleLogoAnimation prefab)
    {
        prefab = Templates.Get(PATH)!.Need<TitleLogoAnimation>();
        return default;
    }

    [Template(PATH)]
    static GameObject Build()
    {
        var logo = GameObject.Ui("Logo").Add<TitleLogoAnimation>().Sized(720, 470).At(0.5f, 1);
        var show = new Clip("LogoIn");
        for (int i = 0; i < places.Length; i++)
        {
            var (x, length, turn) = places[i];
            float start = i * NEXT;
            logo.With(Hanging(TitlePieces.Letters[i], length).At(0.5f, 1, x, ABOVE));
            show.MoveY($"Hanging{i}", (0, ABOVE), (start, ABOVE), (start + FALL, 0, Ease.OutBack))
                .Turn(
                    $"Hanging{i}",
                    (0, turn * 4),
                    (start + FALL, -turn * 2, Ease.InOutSine),
                    (start + FALL + 0.25f, turn, Ease.InOutSine)
                );
        }
        logo.With(TitlePieces.Banner.Make().At(0.5f, 1, 0, -300));
        show.Stretch("Banner", (0, 0, 1), (TIED, 0, 1), (TIED + 0.25f, 1, 1, Ease.OutBack));
        logo.animator = logo.GameObject.Add<Animator>();
        logo.animator.Model = new AnimatorModel().State("In", show);
        return logo.GameObject;
    }

    /// <summary>A letter on two strings that end far above, so that it swings as one.</summary>
    static RectTransform Hanging(TitlePiece letter, float length)
    {
        var hanging = Stack.Free(letter.Name.Replace("Letter", "Hanging"), String(-34), String(34), letter.Make().At(0.5f, 1, 0, -length));
        hanging.SizeDelta = default;
        return hanging;

        Image String(float x)
        {
            var line = GameObject.Ui("String").Add<Image>().Sized(2, length + ABOVE).At(0.5f, 0, x, -length - 24);
            (line.Color, line.IsTarget) = (Theme.CreamFaded, false);
            return line;
        }
    }
}
