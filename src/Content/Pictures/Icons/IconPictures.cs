/*
 * Builds the sheets of rule icons from two sources. Sheets pairs the entries of IconSkin with the
 * drawings that RuleIcons.All holds for their paths, then has Numbered make a sheet each for
 * abilities, skills and states, whose icon numbers are read from the master tables and turned into
 * drawings by NumberedIcons. Centred fits drawings made in fixed units around the middle to the
 * size of a piece.
 */
using Orvane.Content.Pictures.Interface;
using Orvane.Model.Master;
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Icons;

/// <summary>The icons of the game's rules, each family on one texture.</summary>
public static class IconPictures
{
    const string Folder = PictureStage.BuiltIn + "Ui/Icon";

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            PieceSheet.Of(
                Folder,
                [
                    .. IconSkin
                        .All.Where(skin => RuleIcons.All.ContainsKey(skin.Path))
                        .Select(skin => new Piece(skin, RuleIcons.All[skin.Path])),
                ]
            ),
            .. Numbered(
                AbilityIcon.FOLDER,
                AbilityIcon.FILE,
                tables.Array<Ability>().Select(row => row.icon).Concat(tables.Array<EventAbility>().Select(row => row.icon)),
                NumberedIcons.Ability
            ),
            .. Numbered(SkillIcon.FOLDER, SkillIcon.FILE, tables.Array<Skill>().Select(row => row.skill_icon), NumberedIcons.Skill),
            .. Numbered(
                AbnormalStateSprite.FOLDER,
                AbnormalStateSprite.FILE,
                tables.Array<SpecialEffect>().Select(row => row.state_icon),
                NumberedIcons.State
            ),
        ];

    /// <summary>Icons whose rows give them a number.</summary>
    static IEnumerable<Sheet> Numbered(string folder, string file, IEnumerable<int> numbers, Func<int, Action<Paper>?> find)
    {
        // Rows may share an icon, so numbers are made distinct before they become file names;
        // sorting keeps the pieces in the same order however the rows are arranged. A number for
        // which find returns null gets no piece.
        var pieces = numbers
            .Distinct()
            .Order()
            .Select(number => (number, Draw: find(number)))
            .Where(icon => icon.Draw is not null)
            .Select(icon => new Piece(
                new SkinPiece($"{folder}/{string.Format(file, icon.number)}", 48, 48, default, 0, ""),
                Centred(icon.Draw!)
            ))
            .ToList();
        if (pieces.Count > 0)
            yield return PieceSheet.Of(PictureStage.BuiltIn + folder, pieces);
    }

    /// <summary>Drawn 48 wide around the middle, with a little air for the shadow.</summary>
    public static Action<Paper, float, float> Centred(Action<Paper> draw) =>
        (paper, width, height) =>
        {
            // Only the width sets the scale: on a 48 wide piece it is 48 / 50 = 0.96, so a card 47
            // units wide covers about 45 and leaves the rest to its shadow.
            using (paper.At(width / 2, height / 2, width / 50))
                draw(paper);
        };
}
