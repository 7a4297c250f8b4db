/*
 * Checks where text blocks break their lines, how they read tags, and how they place and shrink
 * text. Most tests build a block at size 20, where a Japanese character is 20 wide, so a width of
 * 60 holds three and 120 holds six. Line breaks are found through PlaceOf: Y points up, so a
 * character on a later line has a smaller Y than the one before it.
 */
using System.Numerics;
using System.Text;

namespace Engine.Tests;

public class TextBlockTests
{
    static TextBlock Block(string text, float width, float height = 1000) =>
        new()
        {
            Text = text,
            Size = 20,
            Box = new Vector2(width, height),
        };

    [Theory]
    [InlineData("あいうえお", 60, 2)] // three squares of 20 to a line
    [InlineData("あいう。", 60, 2)] // the full stop takes its neighbour along
    [InlineData("あいう\nえ<br>お", 200, 3)]
    [InlineData("", 100, 1)]
    public void Lines_end_where_Japanese_print_ends_them(string text, float width, int lines) =>
        Assert.Equal(lines, Block(text, width).LineCount);

    [Fact]
    public void A_word_wider_than_the_box_gets_a_line_of_its_own_and_is_broken_where_it_must()
    {
        var block = Block("ab internationalisation", 100);
        // Index 3 is the first letter of the long word, which stands at the left edge again, one
        // line down.
        Assert.Equal((0, 0), (block.PlaceOf(0).X, block.PlaceOf(3).X));
        Assert.True(block.PlaceOf(3).Y < block.PlaceOf(0).Y);
        // In how many lines depends on the font.
        Assert.True(block.LineCount > 2);
    }

    [Fact]
    public void No_line_begins_with_a_full_stop()
    {
        var block = Block("あいう。", 60);
        // Three characters would fit, but the last of them moves down so that the full stop does
        // not begin the line.
        Assert.Equal(0, block.PlaceOf(2).X);
        Assert.True(block.PlaceOf(3).X > 0);
    }

    /// <summary>
    /// The second value is the index of the first character on a lower line. In the first case
    /// three characters would fit, but the number would then be parted from its counter, so the
    /// line ends after two.
    /// </summary>
    [Theory]
    [InlineData("ああ三枚", 2)]
    [InlineData("あ十五日", 1)]
    [InlineData("みっつ分", 2)]
    [InlineData("ああ3ターン", 2)]
    public void A_number_stays_with_its_counter(string text, int secondLine)
    {
        var block = Block(text, 60);
        Assert.Equal(secondLine, Enumerable.Range(0, text.Length).First(i => block.PlaceOf(i).Y < block.PlaceOf(0).Y));
    }

    /// <summary>
    /// The bars mark the breaks at six characters to a line. Seven characters need two lines
    /// anyway, so the first case can break after its comma. In the second that would leave seven
    /// for the next line and cost a third one, so the line is filled instead.
    /// </summary>
    [Theory]
    [InlineData("あい、うえおか", "あい、|うえおか")]
    [InlineData("あい、うえおかきくけ", "あい、うえお|かきくけ")] // the second half would need two lines
    [InlineData("あい。」うえおか", "あい。」|うえおか")]
    [InlineData("あい」とうえおか", "あい」とう|えおか")] // a quotation keeps its particle
    [InlineData("あい。う、えおか", "あい。|う、えおか")] // rather after the sentence
    [InlineData("あい、うえおかきくけこさし", "あい、|うえおかきく|けこさし")]
    [InlineData("町の主役になります", "町の主役に|なります")]
    [InlineData("ここは劇場カフェ", "ここは|劇場カフェ")]
    [InlineData("町のあのお客さま", "町のあの|お客さま")]
    [InlineData("だれも裏方の鍵を", "だれも|裏方の鍵を")]
    [InlineData("ああああああ　いい", "ああああああ　|いい")] // the space stands beyond the edge
    [InlineData("町の主役になりますよ。町の主役", "町の主役に|なりますよ。|町の主役")]
    public void Lines_end_between_phrases_where_that_takes_no_further_line(string text, string lines) =>
        Assert.Equal(lines, Lines(Block(text, 120)));

    [Fact]
    public void The_blank_half_of_a_full_stop_stands_beyond_the_edge_unseen()
    {
        // Five characters and the inked half of the full stop take 5 * 20 + 10 = 110, just the
        // width of the box.
        var block = Block("あああ主役。いい", 110, 50);
        block.MinSize = 10;
        Assert.Equal("あああ主役。|いい", Lines(block));
        // MinSize would allow a smaller size, so 20 shows that the text fits without shrinking.
        Assert.Equal(20, block.FittedSize);
    }

    [Fact]
    public void Typing_at_the_end_moves_no_line_above()
    {
        var block = Block("町の主役になります", 120);
        // Without this the line would end before the phrase, one character earlier, and that break
        // could move while someone types.
        block.FillsLines = true;
        Assert.Equal("町の主役にな|ります", Lines(block));
    }

    static string Lines(TextBlock block)
    {
        var lines = new StringBuilder(block.Text);
        // Goes backwards, so that a bar put in does not shift the indices still to be looked at.
        for (int i = block.Text.Length - 1; i > 0; i--)
            if (block.PlaceOf(i).Y < block.PlaceOf(i - 1).Y)
                lines.Insert(i, '|');
        return lines.ToString();
    }

    [Theory]
    [InlineData("<color=#FF0000>あ</color>い", true, 2)]
    [InlineData("<color=red>あ</color><b>い</b><size=50%>う</size>", true, 3)]
    [InlineData("1 <2> 3", true, 7)] // not a tag
    [InlineData("<b>あ", false, 4)] // typed by a player
    public void Tags_are_read_only_where_they_are_meant(string text, bool tags, int characters)
    {
        var block = Block(text, 500);
        block.HasTags = tags;
        Assert.Equal(characters, block.CharacterCount);
    }

    [Fact]
    public void A_text_stands_in_the_middle_of_its_box()
    {
        var block = Block("ああ", 100, 60);
        block.Alignment = TextAlignment.MiddleCenter;
        // Two characters take 40 of 100, which leaves 30 on either side.
        Assert.Equal(30, block.PlaceOf(0).X, 0.1f);
        // The line is 20 high and centred at 30, so its top is at 40. The place lies 0.88 of the
        // size below that, at 22.4.
        Assert.Equal(60 / 2 + 10 - 20 * 0.88f, block.PlaceOf(0).Y, 0.1f);
    }

    [Fact]
    public void A_long_text_shrinks_to_its_smallest_size_and_is_then_cut()
    {
        var block = Block("ああああああああああ", 100, 20);
        (block.MinSize, block.Wraps, block.Overflow) = (8, false, TextOverflow.Ellipsis);
        // Ten characters take 200 at size 20, so half the size fits into 100.
        Assert.Equal(10, block.FittedSize, 0.3f);
        block.MinSize = 15;
        Assert.Equal(15, block.FittedSize, 0.1f);
        // At 15 the text would be 150 wide, so it is cut. An index beyond the text must still lie
        // within the box.
        Assert.True(block.PlaceOf(100).X <= 100);
        // What asks how much room the text wants is not told of the room that it has.
        Assert.Equal(200, block.PreferredWidth, 0.1f);
    }
}
