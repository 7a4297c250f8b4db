/*
 * Runs the spelling check over the source tree, and over sample sentences to show what it finds
 * and what it lets pass.
 */
using System.Runtime.CompilerServices;
using Orvane.Content.Checks;

namespace Orvane.Content.Tests;

public class SpellingTests
{
    [Fact]
    public void One_thing_has_one_spelling() => Assert.Empty(SpellingCheck.FaultsBelow(Sources()));

    [Theory]
    [InlineData("夢の処方せん", "処方箋")]
    [InlineData("タップでつぎへ", "次")]
    [InlineData("一度だけ体力1でこらえる", "HP")]
    [InlineData("赤いつぎあて、体力が上がります、１回限定", null)]
    public void Other_spellings_are_found(string text, string? chosen) =>
        Assert.Equal(chosen, SpellingCheck.Faults(text).SingleOrDefault()?.Split(" is spelt ")[1]);

    /// <summary>
    /// The compiler fills in this source's own path; the first ".." removes the file name, the next
    /// two lead to the root.
    /// </summary>
    static string Sources([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(here, "../../../src"));
}
