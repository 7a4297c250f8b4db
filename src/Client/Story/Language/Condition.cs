/*
 * Splits the text of a condition into two operands and an operator, and compares them. Parse only
 * cuts the text; Holds looks both operands up at each call, so a variable changed in between
 * counts with its new value.
 */
using System.Globalization;

namespace Orvane.Storyloom;

/// <summary>The comparison behind "if" and "elif": two numbers or two texts, each a variable or a literal.</summary>
sealed record Condition(string LeftSymbol, string Op, string RightSymbol)
{
    /// <summary>What is no comparison never holds.</summary>
    public static Condition Parse(string text)
    {
        var parts = LineParser.Search.Condition.Match(text).Groups;
        return new(parts[1].Value, parts[2].Value, parts[3].Value);
    }

    /// <summary>
    /// Texts know only equality: "a" &lt; "b" is false, since the operator must be "==" or "!=". A
    /// number against a text throws.
    /// </summary>
    public bool Holds(Variables variables) =>
        (Operand(LeftSymbol, variables), Operand(RightSymbol, variables)) switch
        {
            (double left, double right) => Op switch
            {
                "<" => left < right,
                "<=" => left <= right,
                ">" => left > right,
                ">=" => left >= right,
                "==" => left == right,
                "!=" => left != right,
                _ => false,
            },
            (string left, string right) => Op == (left == right ? "==" : "!="),
            var (left, right) => throw new StoryloomException(
                $"[EpisodeScript] if condition leftType({left is double}) MISMATCH rightType({right is double})"
            ),
        };

    /// <summary>
    /// A variable wins over a literal of the same spelling. With int count at 4, "count" gives 4.0
    /// and "3" gives 3.0.
    /// </summary>
    static object Operand(string symbol, Variables variables) =>
        variables.Find(symbol) switch
        {
            { type: Variable.Type.STRING } text => text.Text,
            { } number => double.Parse(number.Text),
            null when double.TryParse(symbol, NumberStyles.Float, null, out double literal) => literal,
            null => TextFormater.FormatPath(symbol),
        };
}
