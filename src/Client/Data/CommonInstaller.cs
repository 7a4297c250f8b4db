/*
 * Binds one SpriteLoader eagerly, so that screens share its sprite cache.
 */
namespace Orvane;

/// <summary>What all screens share.</summary>
public sealed class CommonInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<SpriteLoader>().WithInterfaces().Eager();
    }
}
