/*
 * Fixes the numbers of stats and elements, with MAX in each enum equal to the count of real
 * entries before it, and keeps display texts in arrays that are indexed by those numbers.
 */
namespace Orvane;

/// <summary>The stats and elements as battle and dialogs number them, with the texts they show.</summary>
public static class TypeEnum
{
    /// <summary>
    /// Numbered differently from Orvane.Model.Status, whose eight stats start at 0, so values must
    /// not be cast from one to the other.
    /// </summary>
    public enum Status
    {
        HP = 0,
        BP = 1,
        LP = 2,
        PHYSICAL = 3,
        STRENGTH = 4,
        TECHNIQUE = 5,
        AGILITY = 6,
        INTELLECT = 7,
        SPIRIT = 8,
        LOVE = 9,
        CHARM = 10,
        MAX = 11,
    }

    public enum Element
    {
        SLASH = 0,
        STRIKE = 1,
        PIERCE = 2,
        HOT = 3,
        COLD = 4,
        LIGHTNING = 5,
        YANG = 6,
        YIN = 7,
        MAX = 8,
    }

    public enum UniqueElement
    {
        GROUND = 0,
        GAZE = 1,
        SOUNDWAVE = 2,
        THROW = 3,
        WATER = 4,
        MAX = 5,
    }

    /// <summary>
    /// The order must follow Status: StatusText[5] is the text of TECHNIQUE. MAX has no text.
    /// </summary>
    public static readonly string[] StatusText = ["HP", "BP", "LP", "体力", "腕力", "器用さ", "素早さ", "知力", "精神", "愛", "魅力"];

    public static readonly string[] ElementText = ["斬", "打", "突", "熱", "冷", "雷", "陽", "陰"];
}
