/*
 * Checks which nicknames and comments the server takes, each with a new player. Refusals are
 * compared by code; accepted names are read back from the save.
 */
using Orvane.Model.Api;

namespace Orvane.Server.Tests;

public class TextRuleTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    /// <summary>
    /// Eleven characters are too long (4067), banned words give 4009 in either case, and text with
    /// nothing visible gives 4000.
    /// </summary>
    [Theory]
    [InlineData("ハルとナツとアキとフユ", 4067)]
    [InlineData("公式ハル", 4009)]
    [InlineData("Oh SHIT!", 4009)]
    [InlineData("ハルadmin", 4009)]
    [InlineData("", 4000)]
    [InlineData("\u200B\u2060 \uFE0F", 4000)]
    [InlineData("\u3164\u2800", 4000)]
    public async Task Bad_names_are_refused(string name, int code)
    {
        var device = await fixture.NewPlayer();
        Assert.Equal(code, await device.Refused(ApiPath.PLAYER_NICKNAME_UPDATE, new { nick_name = name }));
    }

    /// <summary>
    /// The first two hide a banned word inside a longer one. The third is ten characters as a
    /// reader counts them, one fewer than the name refused above.
    /// </summary>
    [Theory]
    [InlineData("Yamashita")]
    [InlineData("badminton")]
    [InlineData("か\u3099ハルとナツとアキ👨‍👩‍👧‍👦")]
    public async Task Harmless_names_are_stored(string name)
    {
        var device = await fixture.NewPlayer();
        await Accepted(device, ApiPath.PLAYER_NICKNAME_UPDATE, new { nick_name = name });
        await fixture.Server.Act(call => Assert.Equal(name, call.Player.Profile.NickName));
    }

    [Fact]
    public async Task Piles_of_combining_marks_and_invisible_comments_are_refused()
    {
        var device = await fixture.NewPlayer();
        // A reader sees one character here, yet it is refused as too long.
        string pile = "a" + new string('\u0301', 100);
        Assert.Equal(4067, await device.Refused(ApiPath.PLAYER_NICKNAME_UPDATE, new { nick_name = pile }));
        Assert.Equal((int)Calls.Code.CommentTooLong, await device.Refused(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = pile }));
        Assert.Equal(4000, await device.Refused(ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "\u200B" }));
        // An empty comment is allowed, unlike an invisible one.
        await Accepted(device, ApiPath.PLAYER_COMMENT_UPDATE, new { comment = "" });
    }

    /// <summary>
    /// Checks only the status and does not read the body.
    /// </summary>
    static async Task Accepted(Device device, string path, object body)
    {
        using var response = await device.Send(path, System.Text.Json.JsonSerializer.Serialize(body));
        response.EnsureSuccessStatusCode();
    }
}
