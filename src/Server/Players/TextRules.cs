using System.Globalization;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>What players may write: lengths in characters as they are seen, and a few words that nobody should read.</summary>
static class TextRules
{
    static readonly string[] forbidden = ["死ね", "殺す", "ころす", "きちがい", "運営", "公式", "fuck", "shit", "admin"];

    public static string Nickname(string text) => Checked(text, 10, Code.NicknameTooLong);

    public static string PartyName(string text) => Checked(text, 10, Code.Refused);

    public static string Comment(string text) => Checked(text, 30, Code.CommentTooLong, mayBeEmpty: true);

    static string Checked(string text, int longest, Code tooLong, bool mayBeEmpty = false)
    {
        Refusal.Unless(mayBeEmpty || !string.IsNullOrWhiteSpace(text), "The text is empty.");
        Refusal.Unless(!text.Any(char.IsControl), "The text holds control characters.");
        Refusal.Unless(new StringInfo(text).LengthInTextElements <= longest, "The text is too long.", tooLong);
        Refusal.Unless(
            !forbidden.Any(word => text.Contains(word, StringComparison.OrdinalIgnoreCase)),
            "The text holds a forbidden word.",
            Code.ForbiddenWord
        );
        return text;
    }
}
