/*
 * Assembles the smithy's panes over the workshop room and binds the objects they share.
 * SmithInstaller sits on the same root as the panes, and ViewPrepare and OnViewFinished reset the
 * state of a visit at its two ends.
 */
using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>The blacksmith: equipment is enhanced, evolved and sold here, and evolution materials are composed.</summary>
[ViewManifest(nameof(OutGameScene), nameof(SmithView), "Smith", PreLoadOrder = 4)]
public sealed class SmithView : ViewBase<SmithView>
{
    [Inject]
    SmithAction smithAction = null!;

    [Template]
    static GameObject Build()
    {
        var root = Screens.ViewWithPanes<SmithView>(
            SmithTopPane.Build(),
            SmithEquipmentSelectPane.Build(),
            SmithEnhanceWeaponSelectPane.Build(),
            SmithEnhanceArmorSelectPane.Build(),
            SmithEvolveWeaponSelectPane.Build(),
            SmithEvolveArmorSelectPane.Build(),
            SmithSellEquipmentSelectPane.Build(),
            SmithCompositionTopSelectPane.Build()
        );
        root.Add<SmithInstaller>();
        // As first sibling the room is drawn behind the panes; appended last, it would cover them.
        SmithScenery.Room().GameObject.SetParent(root, false).Transform.SetAsFirstSibling();
        return root;
    }

    protected override void ViewPrepare()
    {
        base.ViewPrepare();
        // The argument true includes inactive panes in the search, since the selection pane need
        // not be open yet.
        GetInChildren<SmithEquipmentSelectPane>(true)!.BeginVisit();
        smithAction.ChangeFirstViewState(true);
    }

    public override void OnViewFinished()
    {
        base.OnViewFinished();
        smithAction.ChangeFirstViewState(true);
    }
}

/// <summary>The store, the action and the factories that the blacksmith's panes share.</summary>
public sealed class SmithInstaller : Installer
{
    protected override void InstallBindings()
    {
        // Single gives the panes one common instance of each type, so what one pane leaves in a
        // store is there for the next.
        Bind.Single<SmithStore>().Eager();
        Bind.Single<SmithAction>();
        Bind.Single<EquipmentStore>().Eager();
        Bind.Single<EquipmentAction>();
        Bind.Single<EvolveEquipmentMaterialList.Factory>();
        Bind.Single<SmithThumbnails>();
    }
}
