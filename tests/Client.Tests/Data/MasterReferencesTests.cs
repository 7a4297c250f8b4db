/*
 * Tables registered as built-in references answer lookups while no version is loaded, and a
 * container without such a table reads as empty; the references are static, so Dispose removes
 * them.
 */
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Tests;

public sealed class MasterReferencesTests : IDisposable
{
    readonly ContentStage content = new();

    public void Dispose()
    {
        MasterReferences.Install(null);
        content.Dispose();
    }

    [Fact]
    public void Built_in_tables_serve_until_a_version_is_loaded()
    {
        BuiltInContent.Install();
        // Takes away installed tables, which would otherwise answer in place of the built-in ones.
        new Tables().Uninstall();
        var table = new LimitBreakCostContainer();
        table.SetObjectArray([new LimitBreakCost { id = 5 }]);
        MasterReferences.Install(new MasterReferences { masterContainers = [table] });
        Assert.NotNull(LimitBreakCostContainer.Get(5));
        Assert.Empty(UnlockContainer.Array);
    }
}
