using System.Runtime.CompilerServices;

namespace Orvane.Tests;

public sealed class SceneMemoryTests
{
    [Theory]
    [InlineData("PartyView")]
    [InlineData("ShopView")]
    [InlineData("SmithView")]
    [InlineData("QuestView")]
    [InlineData("DojoView")]
    [InlineData("GachaView")]
    public void A_menus_largest_picture_is_released_before_a_battle(string view)
    {
        using var game = new PlayedGame("rich");
        game.Drive($"open {view}\nview {view}\nopen OKDialog\ndialog OKDialog\nback\nunseen OKDialog");
        var picture = LargestPicture(game.Get<Manager.ViewManager>().CurrentView!);

        game.Drive("battle 100101031\nphase COMMAND");
        GC.Collect();

        Assert.False(picture.IsAlive);
    }

    [Fact]
    public void A_battles_skill_effects_are_released_with_it()
    {
        using var game = new PlayedGame();
        game.Enter();
        game.Quickly("phase COMMAND\nserver battle endure\nfight RUN");
        game.Until(() => Scenes.Find<ParticleFx>() != null);
        var effect = ShownEffect();

        game.Quickly("change HomeView Freeze force\nview HomeView\nwait 3");
        GC.Collect();

        Assert.False(effect.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference ShownEffect() => new(Scenes.Find<ParticleFx>()!.Project);

    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference LargestPicture(ViewBase view) =>
        new(
            view.GameObject.AllInChildren<Image>(true)
                .Select(image => image.Sprite)
                .OfType<Sprite>()
                .MaxBy(sprite => sprite.Rect.Width * sprite.Rect.Height)!
                .Texture
        );
}
