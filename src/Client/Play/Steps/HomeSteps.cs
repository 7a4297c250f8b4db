using System.Collections;
using Orvane.Home;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>Taps through the login bonuses of a day's first visit, and closes the notices that may follow them.</summary>
sealed class BonusesStep : Step
{
    public override string Name => "bonuses";
    public override int Needs => 0;
    public override float Limit => 120;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        bool hasBegun = false;
        while (Front.Dialog is not WebAssetDialog)
        {
            hasBegun |= Front.Dialog is LoginBonusDialogBase;
            if (hasBegun && Front.Dialog == null && Front.Pane is HomeTopPane town && Finder.Reach(town.questButton.GameObject) != null)
                yield break;
            driver.Waiting = "the bonuses have not come, or not ended";
            if (Front.Dialog is { TakesTouches: true } and not LoginBonusDialogBase { buttonUI.ActiveSelf: false })
                yield return driver.Run("back");
            yield return null;
        }
        yield return driver.Run("dialog WebAssetDialog", "back", "unseen WebAssetDialog");
    }
}
