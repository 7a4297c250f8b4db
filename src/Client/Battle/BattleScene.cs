using Orvane.UI;

namespace Orvane
{
    /// <summary>The scene of battles.</summary>
    [SceneManifest("Battle")]
    public sealed class BattleScene : SceneBase
    {
        protected override void Furnish(GameObject mainCamera) => GameObject.Add<ThumbnailInstaller>();
    }
}

namespace Orvane.Battle
{
    /// <summary>The battle.</summary>
    [ViewManifest(nameof(BattleScene), nameof(BattleTopView), "Battle")]
    public sealed class BattleTopView : ViewBase<BattleTopView>
    {
        [Template]
        static GameObject Build() => Screens.View<BattleTopView>(_ => [Label.Body("バトル")]);
    }
}
