/*
 * Shows one skill in a dialog, from its master row, the player's status of it, or both. The
 * template makes an empty column and a touch area over the dialog. DialogPrepare fills the column
 * with one row, for which the second factory makes the large picture, and OnClosed empties it, so
 * the next opening starts clean.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;

namespace Orvane.UI;

/// <summary>All about one skill. A tap anywhere closes it, also in the tutorial, where the background takes none.</summary>
[DialogManifest("Battle/BattleSkillInfoDialog")]
public sealed class BattleSkillInfoDialog : DialogBase<BattleSkillInfoDialog, BattleSkillInfoDialog.Argument, Unit>
{
    /// <summary>At least one of the two skills is given.</summary>
    public sealed class Argument
    {
        public Skill? MasterSkill;
        public SkillStatus? PlayerSkill;
        public bool IsInherited;
    }

    [Inject]
    SkillThumbnailWithDetailFactory itemListFactory = null!;

    [Inject]
    SkillThumbnailFactory thumbnailFactory = null!;

    public RectTransform contentRect = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build()
    {
        var root = Frame.Dialog<BattleSkillInfoDialog>("技・術の詳細", d =>
            [d.contentRect = Stack.Column(0).Rect, Label.Of(Theme.Remark, "タップで閉じる", TextAlignment.MiddleCenter)]
        );
        var dialog = root.Need<BattleSkillInfoDialog>();
        // Filling the dialog, it catches taps on the content too, so closing does not depend on
        // the background taking them.
        dialog.closeButton = GameObject.Ui("CloseArea").Add<TouchArea>().Filling().GameObject.Add<StandardButton>();
        return dialog.With(dialog.closeButton).GameObject;
    }

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        var (master, status) = (argument.MasterSkill, argument.PlayerSkill);
        // With a status alone, the master row comes from its skill id. With a master row given,
        // the status may be null and is not read here.
        master ??= SkillContainer.Get(status!.SkillId).OrWarn(status.SkillId);
        itemListFactory.Initialize(Thumbnails.I.ListItem.SkillThumbnailWithDetail);
        var row = itemListFactory.Create(place => thumbnailFactory.CreateLarge(master, status, place), master, status, contentRect);
        // InheritedSkill needs a status as well, so a skill known by its master row alone gets a
        // fresh one made from the row's id.
        if (argument.IsInherited && row?.Thumbnail != null)
            Helper.AddInheritSkillIcon128(row.Thumbnail, new InheritedSkill(master!, status ?? new SkillStatus(master!.id)));
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    protected override void OnClosed()
    {
        base.OnClosed();
        contentRect.DestroyChildren();
    }

    /// <summary>
    /// Without a status, this also runs the branch that makes one for the inherit icon. First
    /// throws if no skill costs more than 5 BP.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { MasterSkill = SkillContainer.Array.First(skill => skill.consume_bp > 5), IsInherited = true });
}
