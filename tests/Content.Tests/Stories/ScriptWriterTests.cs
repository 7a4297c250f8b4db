/*
 * Feeds small screenplays to the script writer and examines the script text that comes out, or the
 * error that refuses them. Write wraps the given steps in a minimal story and runs it against rows
 * built once for the class. Most tests then search the script with patterns, often for the last
 * match, because the words under test come at the end. The tests on rows and pages call the text
 * layout directly.
 */
using System.Text.RegularExpressions;
using Orvane.Content.Rows;
using Orvane.Content.Stories;
using Orvane.Storyloom;

namespace Orvane.Content.Tests.Stories;

public sealed class ScriptWriterTests
{
    /// <summary>
    /// A story with only two staged moments is refused, so stories that are to succeed include
    /// these three. The narration between the flashes keeps them apart, as directions in a row
    /// count as one.
    /// </summary>
    const string THREE_MOMENTS = "* 一。 / flash / * 二。 / flash / * 三。 / flash";

    static readonly Model.Master.Tables tables = WorldRows.Make(new Calendar(new(2026, 4, 1))).Master;

    /// <summary>" / " ends a line. Hiyori stands on the left from line 2 on; the given steps begin in line 3.</summary>
    static string Write(string steps) =>
        ScriptWriter.Write(
            Screenplay.Read("test.txt", $"# 1-1 | 101 | daily / + ヒヨリ left / {steps}".Replace(" / ", "\n")).Single(),
            tables
        );

    [Theory]
    [InlineData("コテツ: おい。", 3, "コテツ is not on stage")]
    [InlineData("- ヒヨリ / ヒヨリ: あれ？", 4, "ヒヨリ is not on stage")]
    [InlineData("> コテツ hop", 3, "コテツ is not on stage")]
    [InlineData("camera コテツ", 3, "コテツ is not on stage")]
    [InlineData("だれか(声): おい。", 3, "だれか is not in the cast")]
    [InlineData("+ piano right", 3, "piano is no figure, enemy or prop")]
    [InlineData("+ ヒヨリ right", 3, "on stage already")]
    [InlineData("+ star right / > star pose sit", 4, "star is no figure")]
    [InlineData("> ヒヨリ pose juggle", 3, "no pose \"juggle\"")]
    [InlineData("fx lava", 3, "no effect \"lava\"")]
    [InlineData("fx rain off", 3, "no running effect")]
    [InlineData("$ kazoo", 3, "no cue se_episode_kazoo")]
    [InlineData("$ se_win", 3, "not loaded here")]
    [InlineData("music polka", 3, "no music \"polka\"")]
    [InlineData("* あああああああああああああああああああああああああああああああああああああああああ", 3, "without a pause")]
    [InlineData("ヒヨリ: ね。 / ? 右｜左 / [1] / > ヒヨリ walk right / [2] / []", 8, "leave ヒヨリ at different places")]
    [InlineData("ヒヨリ: ね。 / ? [右]｜左", 4, "answers can't hold")]
    [InlineData("ヒヨリ: ね。 / > ヒヨリ hop / ? 右｜左", 5, "follow the words that it answers")]
    [InlineData("unveiled ヒヨリ", 3, "wears no veil")]
    [InlineData("dance", 3, "no step")]
    // Entrances, marks, and what is set behind the closed stage are no moments; two directions in a row are one.
    [InlineData("fx rain / * 一。 / + コテツ right / ! コテツ / * 二。 / flash / ~ / * 三。 / flash", 1, "2 staged moments")]
    public void What_cannot_be_staged_is_refused_with_its_story_and_line(string steps, int line, string reason)
    {
        string message = Assert.Throws<InvalidOperationException>(() => Write(steps)).Message;
        Assert.StartsWith($"Story 1-1, test.txt line {line} ", message);
        Assert.Contains(reason, message);
    }

    [Theory]
    [InlineData("これは、ぜんぶハクシのお芝居です。", "これは、<br>ぜんぶハクシのお芝居です。")]
    [InlineData("夜ふけの町に灯りがともりました。", "夜ふけの町に<br>灯りがともりました。")]
    [InlineData("夜ふけに星をみっつ分ともしました。", "夜ふけに星を<br>みっつ分ともしました。")]
    [InlineData("短い。", "短い。")]
    public void Rows_break_between_phrases(string page, string rows) => Assert.Equal(rows, PageRows.Of(page, PageRows.BESIDE_FACE));

    [Fact]
    public void Listeners_turn_to_the_speaker_and_the_tail_points_there()
    {
        string script = Write($"+ コテツ center / + マタザ right / {THREE_MOMENTS} / ヒヨリ: ね。 / マタザ: へえ。");
        // Cutting at the third narration drops the entrances. Each piece then ends where a Say
        // begins, so piece 0 holds what is staged for Hiyori's words and piece 1 what is staged
        // for the answer. figure_2 is コテツ, second to enter, who listens both times.
        string[] lines = script[script.IndexOf("三。")..].Split("sub Say");

        Assert.Contains("figure_2, direction=Left", lines[0]);
        Assert.Contains("target=tail, x=-1.6,", lines[0]);
        Assert.Contains("figure_2, direction=Right", lines[1]);
        Assert.Contains("target=tail, x=1.6,", lines[1]);
    }

    [Fact]
    public void The_tail_passes_whoever_stands_between_the_speaker_and_the_box()
    {
        string script = Write($"+ コテツ 0,1 / + マタザ 0.4,-2.6 / {THREE_MOMENTS} / コテツ: ね。 / マタザ: へえ。");
        // マタザ stands at 0.4, between コテツ at 0 and the box, so the first tail goes round on the
        // other side, to about -0.4. When he speaks himself it points straight at 0.4. The class
        // [^§] also matches line breaks, which a dot would not.
        Assert.Matches(@"target=tail, x=-0\.4\d*,[^§]*target=tail, x=0\.4,", script);
    }

    [Fact]
    public void An_unnamed_voice_has_neither_name_nor_face_nor_tail()
    {
        // He is heard without ever entering, so there is no figure for a tail to follow.
        string script = Write($"{THREE_MOMENTS} / unnamed クロコ / クロコ(声): ごめん。");

        Assert.Contains("name=？？？, file=,", script);
        Assert.DoesNotContain("onID", script);
        Assert.DoesNotContain("follow", script);
    }

    [Fact]
    public void Face_and_figure_stay_veiled_until_the_story_lifts_the_veil()
    {
        string script = Write($"{THREE_MOMENTS} / + クロコ right / クロコ: 前。 / unveiled クロコ / クロコ: 後。");
        // Each piece names the row twice, for the face and for the figure, so both must change
        // together when the veil lifts. The last piece, after the final Say, names none.
        var lines = script.Split("sub Say").Select(line => Regex.Matches(line, @"masterId=(710\d+)").Select(id => id.Groups[1].Value));

        Assert.Equal(["710400 710400", "710402 710402", ""], lines.Select(ids => string.Join(' ', ids)));
        // Ties the two rows to different thumbnails, or the change of id would show nothing.
        Assert.Equal([7104000, 7104020], new[] { 710400, 710402 }.Select(id => tables.Get<Model.Master.DramaCharacter>(id)!.thumbnail_id));
    }

    /// <summary>Rows of moods bear the figure's id and a number: 1 glad, 2 sad, 3 angry, 4 startled.</summary>
    [Theory]
    [InlineData("", "ヒヨリ: あ。", 210100, 33)]
    [InlineData("! ヒヨリ anger", "ヒヨリ: あ。", 2101003, 36)]
    [InlineData("! ヒヨリ", "ヒヨリ: あ。", 2101004, 37)]
    [InlineData("> ヒヨリ mood sad", "ヒヨリ: あ。", 2101002, 35)]
    [InlineData("! ヒヨリ anger", "ヒヨリ(glad): あ。", 2101001, 34)]
    [InlineData("! ヒヨリ anger", "ヒヨリ: い。 / ヒヨリ: あ。", 210100, 33)]
    [InlineData("> ヒヨリ pose sit", "ヒヨリ(sad): あ。", 2101002, 25)]
    [InlineData("> ヒヨリ pose cheer", "ヒヨリ(glad): あ。 / コテツ(sad): い。", 2105002, 33)]
    public void Words_are_said_with_the_face_that_a_mark_or_their_line_names(string before, string words, int row, int frame)
    {
        string script = Write($"+ コテツ right / {THREE_MOMENTS} / {before} / {words}");
        // Searching from the right yields the last occurrence, past whatever the setup wrote.
        string Last(string pattern) => Regex.Match(script, pattern, RegexOptions.RightToLeft).Groups[1].Value;

        // The two values may belong to different people: in the last case the face is that of コテツ,
        // while figure_1, Hiyori, is back at her usual frame.
        Assert.Equal((row, frame), (int.Parse(Last(@"onID masterId=(\d+)")), int.Parse(Last(@"target=figure_1, index=(\d+)"))));
    }

    /// <summary>At twice the size the box begins 1.82 below the camera; Hiyori is 1.92 high, and her feet are at -2.6.</summary>
    [Theory]
    [InlineData("-1,3", "x=-1, y=-0.492")]
    [InlineData("-1,4", "x=-1, y=-0.492")]
    [InlineData("-1,5.5", "x=-1, y=2.9")]
    [InlineData("1.5,3", "x=1.5, y=0.4")]
    public void A_close_up_shows_a_bystander_whole_or_not_at_all(string point, string camera) =>
        Assert.Contains($"camera.move {camera},", Write($"{THREE_MOMENTS} / camera {point} 2"));

    /// <summary>
    /// The run after the sign is what makes the parent matter: a sign left loose would stay behind.
    /// </summary>
    [Theory]
    [InlineData("!")]
    [InlineData("! sweat")]
    public void A_sign_of_feeling_hangs_on_its_figure(string step)
    {
        string script = Write($"{THREE_MOMENTS} / {step.Replace("!", "! ヒヨリ")} / > ヒヨリ run right");
        string sign = Regex.Match(script, @"effect\.play name=(\w+)", RegexOptions.RightToLeft).Groups[1].Value;

        // The line break pins the end of the name, so that figure_10 would not pass.
        Assert.Contains($"gameObject.parent child={sign}, parent=figure_1\n", script);
    }

    [Fact]
    public void One_more_page_keeps_a_word_from_being_parted() =>
        Assert.Equal(
            ["まず、だれかが、書いてやらねばならん。", "この法廷は、筆者を探す。以上、閉廷！"],
            Pages.Of("まず、だれかが、書いてやらねばならん。この法廷は、筆者を探す。以上、閉廷！")
        );

    /// <summary>
    /// Wide spaces are removed on both sides before comparing, so paging may drop them, but no
    /// other character may be lost, added or moved. The time limit applies to each page by itself.
    /// </summary>
    [Fact]
    public void Pages_keep_every_word_and_are_typed_in_half_of_the_auto_wait()
    {
        foreach (string words in Screenplay.All.SelectMany(play => play.Words))
        {
            string[] pages = Pages.Of(words);
            Assert.Equal(words.Replace("　", ""), string.Concat(pages).Replace("　", ""));
            Assert.All(pages, page => Assert.InRange(page.Length * Pages.SECONDS_A_LETTER, 0, State.AUTO_TAP_INTERVAL / 2));
        }
    }
}
