namespace Orvane.Content.Pictures.Things;

/// <summary>Finds a weapon's drawing by its number: a line of weapons keeps one look while it grows.</summary>
static class Arsenal
{
    const int Family = 501,
        PlainRarity = 2;

    /// <summary>In the order of weapon types. What is long lies across its picture.</summary>
    static readonly (Action<Paper>[] Lines, bool IsLong)[] types =
    [
        (Blades.Swords, true),
        (Blades.GreatSwords, true),
        (Hafts.Axes, true),
        (Hafts.Clubs, true),
        (Wonders.Gloves, false),
        (Wonders.Guns, false),
        (Blades.Daggers, true),
        (Hafts.Spears, true),
        (Wonders.Bows, false),
        (Hafts.Staffs, true),
    ];

    /// <summary>The rarest weapon of a type; a long one stands upright.</summary>
    public static (Action<Paper> Draw, bool IsLong) Finest(Model.Master.BattleType type) =>
        (types[(int)type - 1].Lines[^1], types[(int)type - 1].IsLong);

    public static Action<Paper>? Find(int illust)
    {
        // 501, rarity, type in two digits, three more.
        int rarity = illust / 100_000 % 10,
            type = illust / 1000 % 100;
        if (illust / 1_000_000 != Family)
            return null;
        if (type == 0)
            return Sands(rarity);
        if (type > types.Length || rarity < PlainRarity)
            return null;
        var (lines, isLong) = types[type - 1];
        var draw = lines[rarity - PlainRarity];
        return isLong
            ? paper =>
            {
                using (paper.At(0, 0, 1.08f, 42))
                    draw(paper);
            }
            : draw;
    }

    /// <summary>Polishing sand that strengthens weapons.</summary>
    static Action<Paper> Sands(int rarity) =>
        paper =>
        {
            var foil = rarity switch
            {
                3 => Stock.Copper,
                4 => Stock.Silver,
                _ => Stock.Gold,
            };
            paper.Lay(Shape.Blob("-30,-14! -46,20 -36,48! 0,54 36,48! 46,20 30,-14! 0,-22"), Hue.Of("#B98A5E"), 4, 2.4f);
            paper.Lay(Shape.Blob("-32,-14! -18,-36 0,-44 18,-36 32,-14! 0,-4"), foil, 3, 1.6f);
            paper.Lay(Shape.Blob("-36,-16! 0,-6 36,-16! 34,-6 0,6 -34,-6"), Hue.Of("#D9B48A"), 2, 1.6f);
            paper.Lay(Shape.Star(0, 26, 17, 4, 0.42f), foil, 2, 1.4f);
            foreach (var (x, y) in new[] { (-12f, -26f), (4f, -34f), (14f, -22f), (-2f, -18f) })
                paper.Lay(Shape.Star(x, y, 5, 4, 0.3f), Hue.Of("#FFFDF4"), 0, 0.4f);
        };
}
