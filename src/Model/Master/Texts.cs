/*
 * Holds the master rows for dialogs, running lines, tips, speech, voices, sounds, help pictures,
 * transitions and client settings, and picks texts from them by name or by chance. Each table is
 * built from a base with the fields, a sealed row class and a container that inherits its rows as
 * the static Array. A base hands its fields to a RowStream in Fields, so a new column has to be
 * added there too. The lookups search Array at the time of the call and so find only what has been
 * loaded by then. Without a match the random picks give an empty text, but GetByName gives null.
 */
namespace Orvane.Model.Master;

public abstract class DialogBase : MasterModel
{
    public string name = "",
        title = "",
        text = "";
    public DialogType dialog_type;
    public string button1 = "",
        button2 = "";

    /// <summary>
    /// The fields go by reference, so the stream can assign them as well as read them. Their order
    /// in the chain is the order in which the stream meets them.
    /// </summary>
    internal override RowStream Fields(RowStream s) =>
        s.Field(ref name).Field(ref title).Field(ref text).Field(ref dialog_type).Field(ref button1).Field(ref button2);
}

/// <summary>A message that is opened by its name.</summary>
public sealed class Dialog : DialogBase;

public sealed class DialogContainer : ArrayContainer<Dialog>
{
    /// <summary>
    /// Compares the whole name, case included. If two rows share a name, the earlier one in the
    /// table wins.
    /// </summary>
    public static Dialog? GetByName(string name) => System.Array.Find(Array, row => row.name == name);
}

public abstract class MarqueeBase : MasterModel
{
    public string name = "",
        text = "";

    internal override RowStream Fields(RowStream s) => s.Field(ref name).Field(ref text);
}

/// <summary>A line that runs through the header.</summary>
public sealed class Marquee : MarqueeBase;

public sealed class MarqueeContainer : ArrayContainer<Marquee>;

public abstract class TipsBase : MasterModel
{
    public string text = "";
    /// <summary>
    /// GetRandomText compares type with the TIPS_ constants and uses weight as a tip's share among
    /// the tips that match, not as a percentage.
    /// </summary>
    public int type,
        weight,
        rank_min,
        rank_max,
        start_at,
        end_at;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref text).Field(ref type).Field(ref weight).Field(ref rank_min).Field(ref rank_max).Field(ref start_at).Field(ref end_at);
}

/// <summary>A tip shown while loading.</summary>
public sealed class Tips : TipsBase;

public sealed class TipsContainer : ArrayContainer<Tips>
{
    public const int TIPS_ASSET_DOWNLOAD = 1,
        TIPS_BATTLE_LOADING = 2;

    /// <summary>Draws a tip by weight; the rank matters for battle tips only.</summary>
    public static string GetRandomText(int type, int playerRank)
    {
        // Both rank bounds are inclusive: a row from 10 to 20 fits ranks 10 and 20, but not 21.
        // For other types the rank test is skipped.
        var tips = System.Array.FindAll(Array, row =>
            row.type == type && (type != TIPS_BATTLE_LOADING || row.rank_min <= playerRank && playerRank <= row.rank_max)
        );
        // Sum throws when the weights exceed the range of int.
        int total = tips.Sum(row => row.weight);
        // With weights 30 and 70 the total is 100. A drawn 45 becomes 15 after the first tip and
        // -55 after the second, which is returned; a drawn 29 already falls to -1 at the first.
        int drawn = total > 0 ? Chance.Below(total) : 0;
        if (total > 0)
            foreach (var tip in tips)
                if ((drawn -= tip.weight) < 0)
                    return tip.text;
        // Reached when the matching weights add up to nothing, which gives the first match, or
        // when no tip matches.
        return tips.FirstOrDefault()?.text ?? "";
    }

    /// <summary>
    /// The rank of 1 has no effect, since the filter ignores it for this type.
    /// </summary>
    public static string GetRandomAssetDownload() => GetRandomText(TIPS_ASSET_DOWNLOAD, 1);

    public static string GetRandomBattleStart(int playerRank) => GetRandomText(TIPS_BATTLE_LOADING, playerRank);
}

public abstract class SpeechBase : MasterModel
{
    public int speech_group_id;
    public string text = "";

    internal override RowStream Fields(RowStream s) => s.Field(ref speech_group_id).Field(ref text);
}

/// <summary>A line that a character says.</summary>
public sealed class Speech : SpeechBase;

public sealed class SpeechContainer : ArrayContainer<Speech>
{
    public static string GetRandomSpeech(int groupId)
    {
        // Rows of one group are alternatives with equal shares. The empty group is handled before
        // the draw, as there would be no line to index.
        var lines = System.Array.FindAll(Array, row => row.speech_group_id == groupId);
        return lines.Length == 0 ? "" : lines[Chance.Below(lines.Length)].text;
    }
}

public abstract class VoiceBase : MasterModel
{
    public int sound_id;
    public VoiceGroup voice_group;
    public bool on_flag;
    public string text = "";
    public int voice_msec;

    internal override RowStream Fields(RowStream s) =>
        s.Field(ref sound_id).Field(ref voice_group).Field(ref on_flag).Field(ref text).Field(ref voice_msec);
}

/// <summary>A voiced line and its length.</summary>
public sealed class Voice : VoiceBase;

public sealed class VoiceContainer : ArrayContainer<Voice>;

public abstract class SoundBase : MasterModel
{
    public string cueName = "",
        type = "",
        cueSheetName = "";

    internal override RowStream Fields(RowStream s) => s.Field(ref cueName).Field(ref type).Field(ref cueSheetName);
}

/// <summary>The sheet in which a cue lies.</summary>
public sealed class Sound : SoundBase;

public sealed class SoundContainer : ArrayContainer<Sound>;

public abstract class ScreenInHelpBase : MasterModel
{
    public string name = "",
        title = "";
    public int size;
    public List<int> banners = [];

    /// <summary>
    /// The list is passed without ref: the stream works on this very object and cannot put another
    /// in its place.
    /// </summary>
    internal override RowStream Fields(RowStream s) => s.Field(ref name).Field(ref title).Field(ref size).Field(banners);
}

/// <summary>The help of a screen or area: its pictures in order.</summary>
public sealed class ScreenInHelp : ScreenInHelpBase;

public sealed class ScreenInHelpContainer : ArrayContainer<ScreenInHelp>;

public abstract class TransitionBase : MasterModel
{
    public string filename = "";
    public int start_at,
        end_at;

    internal override RowStream Fields(RowStream s) => s.Field(ref filename).Field(ref start_at).Field(ref end_at);
}

/// <summary>A picture shown while a screen changes.</summary>
public sealed class Transition : TransitionBase;

public sealed class TransitionContainer : ArrayContainer<Transition>;

public abstract class ClientConfigBase : MasterModel
{
    public bool allow_recommend_review;

    internal override RowStream Fields(RowStream s) => s.Field(ref allow_recommend_review);
}

/// <summary>Settings that the client obeys; only the first row counts.</summary>
public sealed class ClientConfig : ClientConfigBase;

public sealed class ClientConfigContainer : ArrayContainer<ClientConfig>;
