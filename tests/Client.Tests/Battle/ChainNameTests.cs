/*
 * Joins the parts of a name from left to right, starting with an empty text, and checks that a
 * piece shared by two neighbours appears once.
 */
using Orvane.Battle;

namespace Orvane.Tests;

public sealed class ChainNameTests
{
    /// <summary>
    /// 三日月 and 月見の share 月 and give 三日月見の, but two equal parts such as ばん and ばん are both kept.
    /// </summary>
    [Theory]
    [InlineData("大道具用心", "大", "大道具", "用心")]
    [InlineData("大振り", "大", "大", "振り")]
    [InlineData("火の鳥の用心", "火の", "火の鳥の", "用心")]
    [InlineData("三日月見の太刀", "三日月", "月見の", "太刀")]
    [InlineData("ばんばんひと声", "ばん", "ばん", "ひと声")]
    [InlineData("花道一閃", "花道", "一閃")]
    public void What_ends_one_part_and_begins_the_next_is_written_once(string name, params string[] parts) =>
        Assert.Equal(name, parts.Aggregate("", Chains.Join));
}
