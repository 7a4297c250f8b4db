/*
 * Fills the draft with the rows that are mostly plain text. Add is the way in and runs the other
 * methods once each. Most of them let TextTable.Read split a text of MessageTexts into cells, then
 * give each cell its meaning by position, so the order of the columns in the text must match the
 * indexes here. Read works lazily: a row with the wrong number of cells throws only when the loop
 * reaches it, after the rows before it were added. AddHelp also reads the areas back from the
 * draft, so these must be in it before Add runs.
 */
using Orvane.Content.Sounds;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Messages, tips, help, sounds and settings.</summary>
sealed class TextRows(Draft draft)
{
    /// <summary>Characters that a synthetic voice speaks in a second, and what it needs to begin and end.</summary>
    public void Add()
    {
        // Dialogs and tips are numbered by counters that start afresh in their own methods, while
        // marquees, written helps and voices bring their ids with them.
        AddDialogs();
        AddTips();
        AddHelp();
        AddVoices();
        AddSounds();
        // The id is written in the first cell, so moving a marquee to another line keeps its
        // number. A first cell that is no whole number makes int.Parse throw.
        foreach (string[] c in TextTable.Read(MessageTexts.Marquees, 3))
            draft.Add(
                new Marquee
                {
                    id = int.Parse(c[0]),
                    name = c[1],
                    text = c[2],
                }
            );
        // Both ends count, which gives six rows. The number is id and file name at once: 8001 goes
        // with publicity_8001, so the range can only grow along with files named that way.
        for (int number = 8001; number <= 8006; number++)
            draft.Add(
                new Transition
                {
                    id = number,
                    filename = $"publicity_{number}",
                    start_at = Calendar.AlwaysFrom,
                    end_at = Calendar.AlwaysTo,
                }
            );
        draft.Add(new ClientConfig { id = 1, allow_recommend_review = true });
    }

    /// <summary>
    /// Questions get two buttons with texts of their own and need five cells; notices get a single
    /// "OK" and need three.
    /// </summary>
    void AddDialogs()
    {
        // Shared by both loops, so that no question and notice have the same id. Ids follow the
        // order of the lines: a question put in the middle raises the id of each dialog behind it,
        // notices included. Only the name in the first cell stays with its text.
        int id = 0;
        foreach (string[] c in TextTable.Read(MessageTexts.Questions, 5))
            draft.Add(
                new Dialog
                {
                    id = ++id,
                    name = c[0],
                    title = c[1],
                    text = c[2],
                    dialog_type = DialogType.TwoButton,
                    button1 = c[3],
                    button2 = c[4],
                }
            );
        // Goes on counting where the questions stopped: after 20 questions the first notice would
        // get id 21.
        foreach (string[] c in TextTable.Read(MessageTexts.Notices, 3))
            draft.Add(
                new Dialog
                {
                    id = ++id,
                    name = c[0],
                    title = c[1],
                    text = c[2],
                    dialog_type = DialogType.OneButton,
                    button1 = "OK",
                }
            );
    }

    /// <summary>
    /// Both kinds of tips go through the local function Tip, which gives them the same weight and
    /// no real end in time. They differ in type and in the ranks that see them.
    /// </summary>
    void AddTips()
    {
        // Captured by Tip, which raises it before use: the first tip gets 1, and the battle tips
        // go on after the last download tip.
        int id = 0;
        // A single column means that a tip must not contain a bar, or Read would count two cells
        // and throw. These rows name no ranks, so each gets 1 to 999.
        foreach (string[] c in TextTable.Read(MessageTexts.DownloadTips, 1))
            Tip(c[0], TipsContainer.TIPS_ASSET_DOWNLOAD, 1, 999);
        // The ranks come first in the row and the text last: a line "5 | 20 | text" becomes a tip
        // with rank_min 5 and rank_max 20.
        foreach (string[] c in TextTable.Read(MessageTexts.BattleTips, 3))
            Tip(c[2], TipsContainer.TIPS_BATTLE_LOADING, int.Parse(c[0]), int.Parse(c[1]));

        void Tip(string text, int type, int from, int to) =>
            draft.Add(
                new Tips
                {
                    id = ++id,
                    text = text,
                    type = type,
                    weight = 1,
                    rank_min = from,
                    rank_max = to,
                    start_at = Calendar.AlwaysFrom,
                    end_at = Calendar.AlwaysTo,
                }
            );
    }

    /// <summary>
    /// Helps come from two sources: written rows, and areas that name a help of their own. Both end
    /// in the local function Help, which works out the picture numbers as id * 10 + page. Help 12
    /// with 3 pages gets 121, 122 and 123. From 11 pages on, the numbers would run into those of
    /// the next id, since 12 * 10 + 11 is 131, the first page of help 13.
    /// </summary>
    void AddHelp()
    {
        // The cells are id, name, title, size and number of pages. With 0 pages the list of
        // banners stays empty.
        foreach (string[] c in TextTable.Read(MessageTexts.Helps, 5))
            Help(int.Parse(c[0]), c[1], c[2], int.Parse(c[3]), int.Parse(c[4]));
        // Several areas may point to the same help, and grouping makes one row of them instead of
        // several with the same id. A group of one is titled after its area; a larger one gets the
        // common title, as no single area's name would fit. The row's name takes the id of the
        // first area in the group. Areas whose number is 0 or below have no help and are passed
        // over. The ids must stay clear of those in the written rows, because both land in the
        // same table.
        foreach (var areas in draft.All<Area>().Where(area => area.screen_in_help_id > 0).GroupBy(area => area.screen_in_help_id))
            Help(
                areas.Key,
                $"Area_{areas.First().id}",
                (areas.Count() > 1 ? "入場券のいる場所" : areas.First().name) + MessageTexts.GUIDE,
                2,
                1
            );

        // Each row has pictures of its own: its number, then the page.
        void Help(int id, string name, string title, int size, int pages) =>
            draft.Add(
                new ScreenInHelp
                {
                    id = id,
                    name = name,
                    title = title,
                    size = size,
                    banners = [.. Enumerable.Range(1, pages).Select(page => id * 10 + page)],
                }
            );
    }

    /// <summary>
    /// Joins the written text of each voice line with its number and length, which come from
    /// VoiceLine. The one number serves as id and sound_id alike.
    /// </summary>
    void AddVoices()
    {
        // Rows are paired by position alone, so the text must keep the order of VoiceLine.All; a
        // line moved in one of them gives the words to another recording. Zip ends with the
        // shorter side, and what is left over on the other gets no row. The flag is set by exactly
        // "on" in the second cell, and any other word leaves it off.
        foreach (var (c, line) in TextTable.Read(MessageTexts.Voices, 4).Zip(VoiceLine.All))
            draft.Add(
                new Voice
                {
                    id = line.Id,
                    sound_id = line.Id,
                    voice_group = VoiceGroup.Home,
                    on_flag = c[1] == "on",
                    text = c[2],
                    voice_msec = line.Milliseconds,
                }
            );
    }

    /// <summary>Every cue with its sheet. The sheet is loaded wherever the cue is played.</summary>
    void AddSounds() =>
        draft.AddFrom(
            1,
            SoundStage.Cues.Select(cue => new Sound
            {
                cueName = cue.Name,
                type = cue.Type,
                cueSheetName = cue.Sheet,
            })
        );
}
