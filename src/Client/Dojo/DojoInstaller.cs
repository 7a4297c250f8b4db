/*
 * Binds the dojo's stores and actions as single instances, so that panes which inject the same
 * type work on the same state; DojoView adds this installer to the root that holds the panes.
 */
using Orvane.Flux;

namespace Orvane.Dojo;

/// <summary>The stores and actions that all panes of the dojo share.</summary>
public sealed class DojoInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<DojoStore>().Eager();
        Bind.Single<DojoAction>();
        Bind.Single<StyleStore>().Eager();
        Bind.Single<StyleAction>();
        Bind.Single<ExpeditionStore>().Eager();
        Bind.Single<ExpeditionAction>();
        Bind.Single<TrainingStore>().Eager();
        Bind.Single<TrainingAction>();
        Bind.Single<ItemCells>();
        Bind.Single<ExpeditionTop.ExpeditionStage.Factory>();
    }
}
