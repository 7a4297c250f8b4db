using Orvane.Flux;
using Orvane.Shop;

namespace Orvane;

/// <summary>What the shops need. Every scene whose screens open a shop carries it.</summary>
public sealed class ShopInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<ShopStore>().Eager();
        Bind.Single<ShopAction>();
        Bind.Single<ShopHelper>();
    }
}
