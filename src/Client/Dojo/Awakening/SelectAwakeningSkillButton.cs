/*
 * Builds and fills one row of the awakening pane. Set asks Awakening.Next once and derives the
 * row's look from the answer: null means fully awake, a price the player cannot pay brings a
 * warning, and any other leaves the row plain. The row stays tappable in each case, as the click
 * handler decides what a tap does.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>One skill of the awakening pane. Its picture tells when it is fully awake, or when something is short.</summary>
public sealed class SelectAwakeningSkillButton : Component
{
    public const float HEIGHT = 150;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public SkillSummary summary = null!;
    public StandardButton button = null!;
    public GameObject maxStageLabel = null!;

    public static SelectAwakeningSkillButton Build()
    {
        var summary = SkillSummary.Build(Theme.Number).Filling(16, 5, 28);
        var label = Tags.Make("覚醒MAX", Theme.Crimson, 112, 32).At(Pin.Left, 24);
        var button = Buttons.Row(summary, label).High(HEIGHT);
        var row = button.GameObject.Add<SelectAwakeningSkillButton>();
        row.summary = summary;
        row.button = button;
        row.maxStageLabel = label.GameObject;
        return row;
    }

    public void Set(SkillStatus skill, Action onClick)
    {
        var next = Awakening.Next(skill);
        // For a fully awake skill this compares null with false, which is not equal, so it is
        // never called short.
        bool isShort = next?.IsAffordable(playerDataStore) == false;
        skill.IsDisabled = next == null;
        skill.WarningMessage = isShort ? "素材不足" : "";
        maxStageLabel.SetActive(next == null);
        button.OnClick(onClick);

        var thumbnail = summary.Show(skill);
        Helper.AddColorChanger(thumbnail, skill);
        if (isShort)
            Helper.AddWarningLabel(thumbnail, skill, isArmor: false);
        // Null passes as well, so a fully awake skill opens its details; a lack of materials alone
        // does not prevent that, a lack of aurum does.
        if (next?.HasAurum(playerDataStore) != false)
            thumbnail.DetailOnTap();
    }
}
