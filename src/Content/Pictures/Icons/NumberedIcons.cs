using Orvane.Model.Master;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Icons;

/// <summary>Reads the numbers that rows give to abilities, skills and states.</summary>
static class NumberedIcons
{
    const int Rising = 100,
        Falling = 200;

    /// <summary>From 100 the effect's detail, from 200 the bonus of an event.</summary>
    public static Action<Paper>? Ability(int number)
    {
        if (number > Falling)
            return (EventAbilityType)(number - Falling) switch
            {
                EventAbilityType.DropReward => paper => Seals.Ability(paper, FateSymbols.Sack(), Colors.Lightning),
                EventAbilityType.StyleExp => paper => Seals.Ability(paper, FateSymbols.Scroll(), Colors.Lightning),
                EventAbilityType.CharacterGrowth => paper => Seals.Ability(paper, FateSymbols.Sprout(), Colors.Lightning),
                _ => null,
            };
        var detail = (StateDetail)(number - Rising);
        return Meanings.Of(detail) is { } symbol ? paper => Seals.Ability(paper, symbol, Meanings.ColorOf(detail)) : null;
    }

    /// <summary>The weapon or school, and a digit for what the skill does with it.</summary>
    public static Action<Paper> Skill(int number)
    {
        var type = (BattleType)(number / 10);
        return paper =>
            Seals.Skill(
                paper,
                Meanings.Of(type),
                Colors.Of(type),
                (number % 10) switch
                {
                    1 => Strip.Of("-30,24 2,6 26,-30", 3, 12, 2),
                    2 or 4 => Star(0, 0, 40, 12, 0.4f),
                    _ => WeaponSymbols.Shield().Band(7),
                },
                (number % 10) switch
                {
                    1 or 4 => null,
                    2 => Circle(0, -3.4f, 2.7f).Op(Circle(-3.6f, 2.6f, 2.7f), SKPathOp.Union).Op(Circle(3.6f, 2.6f, 2.7f), SKPathOp.Union),
                    _ => WeaponSymbols.Shield().Scaled(0.3f, 0.3f),
                }
            );
    }

    public static Action<Paper>? State(int number)
    {
        bool isFalling = number > Falling;
        var detail = (StateDetail)(number - (isFalling ? Falling : Rising));
        if (Meanings.Of(detail) is not { } symbol)
            return null;
        // Stats and resistances change by an amount; all else is there or not.
        int trend =
            (int)detail > 20 ? 0
            : isFalling ? -1
            : 1;
        return paper => Seals.State(paper, symbol, isFalling ? Colors.Fall : Meanings.ColorOf(detail), trend);
    }
}
