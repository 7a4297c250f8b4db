/*
 * Animates a weapon's master experience from its old total to its new one. Set stores both totals,
 * shows the first and starts PlayExpGauge, which waits for the card's entry animation and then
 * redraws level, remainder and gauge frame by frame. ShowResult ends the run with the exact final
 * values and opens MasterLevelUpDialog if the level has risen. Fill lets a caller skip ahead by
 * stopping the task and calling ShowResult itself.
 */
using System.Collections;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>The card on which a weapon's master experience fills its gauge. A level gained opens a dialog above it.</summary>
public sealed class MasterLevelPart : LevelUpCard
{
    [Inject]
    DialogManager dialogManager = null!;

    /// <summary>
    /// Index 0 stands beside the gain and index 1 beside the level; Set gives both the same sprite.
    /// </summary>
    public Image[] weaponTypeIcons = new Image[2];
    public NumberPanel gainExpText = null!;
    public Text masterLevelText = null!,
        requireExpText = null!;
    public Gauge expGauge = null!;

    TaskHandle? filling;
    int weaponType,
        beforeExp,
        afterExp;

    public static MasterLevelPart Build() =>
        Build<MasterLevelPart>("StyleLevelUpResultSubDialogMasterLevel", "マスターレベル経験値", c =>
            [
                Stack.Row(
                    Theme.Gap,
                    c.weaponTypeIcons[0] = Images.EmptyIcon(72),
                    Stagecraft.Headline("+").Fitted(),
                    c.gainExpText = Stagecraft.GoldNumber(5, 90)
                ),
                Frame.Inset(
                    Stack.Row(
                        Theme.NarrowGap,
                        c.weaponTypeIcons[1] = Images.EmptyIcon(40),
                        Label.Heading("マスターLv.").Fitted(),
                        c.masterLevelText = Label.Of(Theme.Proud).Wide(0).Growing()
                    ),
                    c.expGauge = Gauge.Make(Theme.Gold),
                    Row.Pair("次のレベルまで", out c.requireExpText)
                ),
            ]
        );

    /// <summary>Also starts the gauge, which stops when the card is hidden.</summary>
    public void Set(int styleId, int beforeMasterExp, int afterMasterExp)
    {
        (beforeExp, afterExp) = (beforeMasterExp, afterMasterExp);
        weaponType = StyleContainer.Get(styleId)!.weapon_type;
        foreach (var icon in weaponTypeIcons)
            icon.Sprite = WeaponTypeIcon.I.Small.Get(weaponType);
        gainExpText.SetNumber(afterExp - beforeExp);
        SetMasterLevel(beforeExp);
        filling = StartTask(PlayExpGauge());
    }

    /// <summary>Fills the gauge at once. Answers whether it was still on its way.</summary>
    public bool Fill()
    {
        // The pattern also fails on null, so a call before the first Set answers false and changes
        // nothing.
        if (filling is not { IsRunning: true })
            return false;
        // Stopped before the result is shown; otherwise the task would go on next frame, draw the
        // gauge back to an earlier value and open the dialog a second time.
        filling.Dispose();
        ShowResult();
        return true;
    }

    static int LevelAt(int exp) => Levels.OfMaster(exp, MasterLevelExpTableContainer.Array);

    void SetMasterLevel(int exp)
    {
        int level = LevelAt(exp);
        int begin = MasterLevelExpTableContainer.Get(level)!.exp;
        // Levels serve as ids in the table, which has to be ascending without gaps. The last row
        // has no successor, so at the top level end is null and the remainder reads as a dash.
        int? end = level < MasterLevelExpTableContainer.Array[^1].id ? MasterLevelExpTableContainer.Get(level + 1)!.exp : null;
        masterLevelText.Value = $"{level}";
        requireExpText.Value = end == null ? "-" : (end.Value - exp).Grouped();
        // A null end passes through the division and falls back to 1, a full gauge. Otherwise this
        // is the share of the current level: with begin 100, end 300 and exp 150 it is 50 / 200 =
        // 0.25. The cast to float keeps the division from cutting that to 0.
        expGauge.Value = (float?)(exp - begin) / (end - begin) ?? 1;
    }

    IEnumerator PlayExpGauge()
    {
        yield return animator.Ended();
        for (float elapsed = 0; elapsed < DojoConstant.RESULT_GAUGE_TIME; elapsed += Time.Delta)
        {
            // The experience is interpolated and not the gauge, so level and remainder move along
            // and the gauge starts afresh at each level passed. Halfway from 100 to 300 the card
            // shows the state at 200.
            SetMasterLevel((int)float.Lerp(beforeExp, afterExp, elapsed / DojoConstant.RESULT_GAUGE_TIME));
            yield return null;
        }
        // The loop ends before the share reaches 1, so the exact final total is still to be set.
        ShowResult();
    }

    void ShowResult()
    {
        SetMasterLevel(afterExp);
        // Levels are compared and not experience: a gain within one level opens nothing, and a
        // gain across several opens a single dialog from the first to the last.
        if (LevelAt(afterExp) > LevelAt(beforeExp))
            dialogManager.OpenDialog<MasterLevelUpDialog, MasterLevelUpDialog.Argument>(
                new(weaponType, LevelAt(beforeExp), LevelAt(afterExp))
            );
    }
}
