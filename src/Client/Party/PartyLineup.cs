using System.Numerics;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>The five members of a party as full figures on the dressing room's rug, swaying a little.</summary>
public sealed class PartyLineup : Component
{
    /// <summary>How far above the lower edge of its picture a figure has its feet, as a share of the height.</summary>
    const float FEET = 0.09f,
        SWAY_DEGREES = 0.7f,
        FADE_SECONDS = 0.2f;

    /// <summary>For each member: its feet, from the center of the screen, and its size. The first stands in front.</summary>
    static readonly (float X, float Y, float Scale)[] places =
    [
        (0, -244, 0.37f),
        (-238, -228, 0.34f),
        (238, -228, 0.34f),
        (-128, -104, 0.37f),
        (128, -104, 0.37f),
    ];

    public List<StylePicture> figures = [];
    public CanvasGroup company = null!;

    public static PartyLineup Build()
    {
        var lineup = Stack.Free("Lineup").Filling().GameObject.Add<PartyLineup>();
        lineup.company = lineup.GameObject.Add<CanvasGroup>();
        foreach (var (x, y, scale) in places)
        {
            var figure = StylePicture
                .Build(AssetConstant.STYLE_ASSET_FILE, Canvas.Width * scale, Canvas.Height * scale)
                .At(Pin.Center, x, y);
            figure.Rect.Pivot = new Vector2(0.5f, FEET);
            var shadow = Skin.Glow.Make().Sized(190, 44).At(Pin.Center, x, y);
            shadow.Color = Theme.PlumDark;
            lineup.With(figure, shadow).figures.Add(figure);
            figure.Transform.SetAsFirstSibling();
            shadow.Transform.SetAsFirstSibling();
        }
        return lineup.Untouchable();
    }

    /// <summary>They appear together, as soon as the last picture is there.</summary>
    public void Show(Model.Party party)
    {
        company.Alpha = 0;
        foreach (var (figure, member) in figures.Zip(party.Members))
            figure.Show(member.StyleId);
    }

    public void Clear() => figures.ForEach(figure => figure.Clear());

    protected override void OnUpdate()
    {
        if (company.Alpha < 1 && !figures.Exists(static figure => figure.IsAwaited))
            company.Alpha = MathF.Min(1, company.Alpha + Time.Delta / FADE_SECONDS);
        for (int i = 0; i < figures.Count; i++)
        {
            float degrees = SWAY_DEGREES * MathF.Sin((float)Time.Real * 1.3f + i * 2);
            figures[i].Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));
        }
    }
}
