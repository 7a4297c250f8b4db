/*
 * Drives a game with scripts, reads back the WAV files they record and compares their loudness. A
 * record step with a path starts a recording and a bare one ends it. Beside the whole mix lie
 * files of speech, music and effects alone, told apart by a suffix to the name. Read turns a file
 * into samples, and Speech compares two such recordings block by block through Powers.
 */
using System.Runtime.InteropServices;
using Engine.Tests;
using Orvane.Content.Sounds;

namespace Orvane.Tests;

/// <summary>What a player hears at the sliders' first positions, recorded by scripts and measured.</summary>
public sealed class RecordingTests : IDisposable
{
    readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Hosts_are_understood_over_the_music()
    {
        using var game = new PlayedGame("middle");
        foreach (string view in new[] { "ShopView", "DojoView", "SmithView" })
        {
            // Every view records over the same files, so they must be measured before the next
            // round.
            game.Drive(
                $"""
                open {view}
                view {view}
                record {folder.File("host.wav")}
                tap Navigator
                wait 4
                record
                """
            );
            // The lower bound of 0.01 makes a silent recording fail too.
            AssertUnclipped("host");
            double margin = Speech(Read("host.speech"), Read("host.music"));
            Assert.True(margin >= 6, $"{view}: between 1 and 4 kHz speech is only {margin:0.0} dB above the music.");
        }
    }

    [Fact]
    public void Touches_in_menus_are_softer_than_blows()
    {
        using var game = new PlayedGame("middle");
        game.Drive(
            $"""
            record {folder.File("menu.wav")}
            tap "編成"
            pane PartyTopPane
            tap partyButton
            pane PartyOrganizationPane
            back
            pane PartyTopPane
            wait 0.5
            record
            server unlock 100101031
            battle 100101031
            phase COMMAND
            record {folder.File("battle.wav")}
            fight
            dialog BattleResultDialog
            wait 3
            record
            """
        );
        AssertUnclipped("menu");
        AssertUnclipped("battle");
        double touches = Loudness.OfEffect(Read("menu.effect")),
            blows = Loudness.OfEffect(Read("battle.effect"));
        // Six decibels less is about half the amplitude. The floor of -40 keeps touches that can
        // hardly be heard from passing as soft.
        Assert.InRange(touches, -40, blows - 6);
    }

    /// <summary>The mixer bends what would clip; at these positions nothing may come so far.</summary>
    void AssertUnclipped(string name) => Assert.InRange(Read(name).Max(Math.Abs), 0.01f, 0.8f);

    float[] Read(string name)
    {
        // The samples must start right after this many bytes, as a longer header would be read as
        // sound. Below, 16384 becomes 0.5 and -32768 becomes -1.
        const int HEADER = 44;
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(folder.File(name + ".wav")).AsSpan(HEADER));
        var sound = new float[samples.Length];
        for (int i = 0; i < sound.Length; i++)
            sound[i] = samples[i] / 32768f;
        return sound;
    }

    /// <summary>By how many decibels speech exceeds music where vowels and consonants differ, while somebody speaks.</summary>
    static double Speech(float[] speech, float[] music)
    {
        var (spoken, played) = (Powers(speech), Powers(music));
        // A block 20 dB or more below the loudest is a pause and is left out of both sums, so
        // music between the words doesn't count. Without any speech the result is 0 / 0, not a
        // number, which fails the comparison with 6.
        double pause = spoken.Max() / 100,
            voice = 0,
            rest = 0;
        for (int i = 0; i < spoken.Length; i++)
            if (spoken[i] > pause)
                (voice, rest) = (voice + spoken[i], rest + played[i]);
        return 10 * Math.Log10(voice / rest);
    }

    /// <summary>Of each tenth of a second, between 1 and 4 kHz.</summary>
    static double[] Powers(float[] sound)
    {
        const int BLOCK = Mixer.Rate / 10;
        // Filters carry state from sample to sample, so each recording needs new ones.
        var (low, lower, high, higher) = (new Filter(1000, 0.54), new Filter(1000, 1.31), new Filter(4000, 0.54), new Filter(4000, 1.31));
        // Left and right samples alternate, hence the 2. An unfinished last block is dropped.
        var powers = new double[sound.Length / 2 / BLOCK];
        for (int i = 0; i < powers.Length * BLOCK; i++)
            powers[i / BLOCK] += Math.Pow(higher.Low(high.Low(lower.High(low.High((sound[i * 2] + sound[i * 2 + 1]) / 2)))), 2);
        return powers;
    }
}
