using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Validates what players write: length in displayed characters, visibility, and forbidden words.</summary>
static partial class TextRules
{
    /// <summary>The longest emoji sequences take 15 UTF-16 units; more than that is a pile of combining marks.</summary>
    const int UNITS_PER_CHARACTER = 16;

    /// <summary>Letters and symbols that are drawn blank: the Hangul fillers and the empty Braille pattern.</summary>
    static readonly int[] blanks = [0x115F, 0x1160, 0x3164, 0xFFA0, 0x2800];

    public static string Nickname(string text) => Checked(text, Model.TextLimits.NAME, Code.NicknameTooLong);

    public static string PartyName(string text) => Checked(text, Model.TextLimits.PARTY_NAME, Code.Refused);

    public static string Comment(string text) =>
        string.IsNullOrWhiteSpace(text) ? "" : Checked(text, Model.TextLimits.COMMENT, Code.CommentTooLong);

    static string Checked(string text, int longest, Code tooLong)
    {
        Refusal.Unless(!string.IsNullOrEmpty(text) && text.EnumerateRunes().Any(IsVisible), "The text is empty.");
        Refusal.Unless(!text.Any(char.IsControl), "The text holds control characters.");
        for (int at = 0, count = 1; at < text.Length; count++)
        {
            int units = StringInfo.GetNextTextElementLength(text, at);
            Refusal.Unless(count <= longest && units <= UNITS_PER_CHARACTER, "The text is too long.", tooLong);
            at += units;
        }
        Refusal.Unless(!Forbidden().IsMatch(text), "The text holds a forbidden word.", Code.ForbiddenWord);
        return text;
    }

    static bool IsVisible(Rune rune) =>
        (Rune.IsLetterOrDigit(rune) || Rune.IsNumber(rune) || Rune.IsPunctuation(rune) || Rune.IsSymbol(rune))
        && !blanks.Contains(rune.Value);

    // Two of the English words also occur inside harmless ones (Yamashita, badminton), so they need a word boundary.
    [GeneratedRegex("死ね|殺す|ころす|きちがい|運営|公式|fuck|shit(?![a-z])|(?<![a-z])admin", RegexOptions.IgnoreCase)]
    private static partial Regex Forbidden();
}
