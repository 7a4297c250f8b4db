/*
 * Presents a rise in master level as pairs of old and new values. The opener passes the weapon
 * type and both levels as an Argument; DialogPrepare fills the widgets from it and lets ShowBonus
 * look up the damage coefficients of each level. The dialog closes by its button or by a touch on
 * the background.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>A weapon's master level and its damage coefficients, before and after.</summary>
[DialogManifest("Dojo/MasterLevelUpDialog")]
public sealed class MasterLevelUpDialog : DialogBase<MasterLevelUpDialog, MasterLevelUpDialog.Argument, bool>
{
    /// <summary>
    /// Carries levels and not experience. Both need a row in the bonus master, because
    /// DialogPrepare looks up each of them; MasterLevelPart opens the dialog only when the second
    /// level is the higher.
    /// </summary>
    public sealed record Argument(int weaponType, int beforeMasterLevel, int afterMasterLevel);

    public Image weaponTypeIcon = null!;
    public NumberPanel afterLevelText = null!;
    public Text beforeLevelText = null!,
        beforeSkillDamage = null!,
        afterSkillDamage = null!,
        beforeOverDriveDamage = null!,
        afterOverDriveDamage = null!;
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>
    /// The method is static, so the widgets reach the instance through d: assignments and out
    /// parameters store them while the rows are being created.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Frame.Dialog<MasterLevelUpDialog>("マスターレベルアップ", d =>
            [
                Stack
                    .Free(
                        "Weapon",
                        Stagecraft.Rays(Theme.Gold, 240).Spinning(12),
                        d.weaponTypeIcon = Images.EmptyIcon(96),
                        Sparks.Burst("Burst", 30)
                    )
                    .High(130),
                Stagecraft.RisePlate("マスターLv.", out d.beforeLevelText, out d.afterLevelText),
                Frame.Inset(
                    Row.BeforeAfter("技・術ダメージ", out d.beforeSkillDamage, out d.afterSkillDamage),
                    Row.BeforeAfter("ODダメージ", out d.beforeOverDriveDamage, out d.afterOverDriveDamage)
                ),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        weaponTypeIcon.Sprite = WeaponTypeIcon.I.Small.Get(argument.weaponType);
        beforeLevelText.Value = $"{argument.beforeMasterLevel}";
        afterLevelText.SetNumber(argument.afterMasterLevel);
        // One routine writes both columns, which keeps their format equal. The skill text goes
        // before the overdrive text, and as both are of type Text the compiler would not notice a
        // swap.
        ShowBonus(argument.beforeMasterLevel, beforeSkillDamage, beforeOverDriveDamage);
        ShowBonus(argument.afterMasterLevel, afterSkillDamage, afterOverDriveDamage);
    }

    static void ShowBonus(int level, Text skillDamage, Text overDriveDamage)
    {
        var bonus = MasterLevelBonusContainer.Get(level)!;
        // The coefficients are printed as they are stored, without scaling: 15 reads +15%.
        skillDamage.Value = $"+{bonus.power_coefficient}%";
        overDriveDamage.Value = $"+{bonus.od_coefficient}%";
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    /// <summary>
    /// The sample rise from 9 to 10 also shows the change from one digit to two.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(1, 9, 10));
}
