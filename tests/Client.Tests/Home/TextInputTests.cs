using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using R3;

namespace Orvane.Tests.Home;

/// <summary>A name is only taken once the server has agreed; until then the player can go on typing.</summary>
public sealed class TextInputTests : IDisposable
{
    readonly ServedGame game = new();
    readonly List<bool> answers = [];
    readonly PlayerNameDialog dialog;

    public TextInputTests()
    {
        game.Enter();
        ServedGame
            .Get<DialogManager>()
            .OpenDialogAsObservable<PlayerNameDialog, TextInputDialog.Argument, bool>(new())
            .Subscribe(answers.Add);
        game.Stage.Until(() => InputField.Focused != null);
        dialog = (PlayerNameDialog)Dialogs.CurrentDialog!;
    }

    public void Dispose() => game.Dispose();

    static DialogManager Dialogs => ServedGame.Get<DialogManager>();

    string Refused(string name)
    {
        dialog.inputField.Value = name;
        game.Stage.Tap(dialog.setButton);
        game.Stage.Await(() => Dialogs.CurrentDialog is OKDialog { TakesTouches: true });
        Assert.Empty(answers);
        game.Stage.Advance(0.6f);
        return ((OKDialog)Dialogs.CurrentDialog!).body.Value;
    }

    [Theory]
    [InlineData("   ", "プレイヤー名を入力してください。")]
    [InlineData("\u3164", "プレイヤー名を入力してください。")]
    [InlineData("公式のハル", "使用できない文言")]
    public void A_refused_name_is_explained_and_typed_on(string name, string reason)
    {
        Assert.Contains(reason, Refused(name));
        game.Stage.Tap(((OKDialog)Dialogs.CurrentDialog!).okButton);
        game.Stage.Until(() => InputField.Focused != null);
        game.Stage.Type("子");
        Assert.Equal(name + "子", dialog.inputField.Value);
    }

    [Fact]
    public void Enter_confirms_the_name()
    {
        game.Stage.Type("ハル");
        game.Stage.Strike(Key.Enter);
        game.Stage.Await(() => answers.Count > 0);
        Assert.Equal("ハル", ServedGame.Get<PlayerDataStore>().PlayerDetailResult!.Detail.NickName);
    }

    [Fact]
    public void Enter_after_the_back_key_confirms_nothing()
    {
        game.Stage.Type("アキ");
        dialog.OnBack()!();
        game.Stage.Strike(Key.Enter);
        game.Stage.Await(() => Dialogs.CurrentDialog == null);

        ServedGame.Get<PlayerDataAction>().GetPlayerDetailResult();
        var store = ServedGame.Get<PlayerDataStore>();
        bool isLoaded = false;
        using var loading = store.PlayerDetailResultLoaded.Subscribe(_ => isLoaded = true);
        game.Stage.Await(() => isLoaded);
        Assert.NotEqual("アキ", store.PlayerDetailResult!.Detail.NickName);
    }

    [Fact]
    public void What_is_typed_stays_within_ten_characters_that_the_server_can_keep()
    {
        game.Stage.Type("ハル🏮\uFFFEの一座ととなりまち");
        Assert.Equal("ハルの一座ととなりま", dialog.inputField.Value);
        game.Stage.Tap(dialog.setButton);
        game.Stage.Await(() => answers.Count > 0);
        Assert.Equal([true], answers);
        Assert.Equal("ハルの一座ととなりま", ServedGame.Get<PlayerDataStore>().PlayerDetailResult!.Detail.NickName);
    }
}
