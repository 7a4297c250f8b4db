using Orvane.UI;
using R3;

namespace Orvane.Help;

/// <summary>Pages through the help pictures of one screen.</summary>
public abstract class HelpDialogBase : DialogBase<HelpDialogBase, HelpDialogBase.Argument>
{
    public sealed class Argument
    {
        /// <summary>Opened automatically: a tap on the background does not close it.</summary>
        public bool isForceOpened;
        public string title = "";

        /// <summary>The help's id, and those of its pictures in order.</summary>
        public Tuple<int, List<int>> helpIds = Tuple.Create(0, new List<int>());
        public Action? onClose;
    }

    readonly SerialDisposable pageUpdateDisposable = new();

    public Text title = null!,
        buttonLabel = null!;
    public HelpScrollRect scrollRect = null!;
    public StandardButton button = null!;

    Action? onClose;
    bool isClosable = true;

    public override bool ClosableOnBackgroundTouch => isClosable;

    protected override void DialogPrepare(Argument argument)
    {
        (title.Value, onClose, isClosable) = (argument.title, argument.onClose, !argument.isForceOpened);
        scrollRect.Initialize(argument.helpIds, 0);
        int pageCount = argument.helpIds.Item2.Count;
        SetButton(isLast: pageCount < 2);
        pageUpdateDisposable.Disposable = scrollRect.OnScrollStartAsObservable().Subscribe(page => ShowPage(isLast: page + 1 == pageCount));
    }

    void ShowPage(bool isLast)
    {
        SetButton(isLast);
        // The second half of a double click on "next" must not close the last page. Who pages on quickly may.
        if (isLast)
            (EarlyTouch.Lost, EarlyTouch.Origin) = (FollowingTaps.DoubleClick, Pointer.LastPress);
    }

    void SetButton(bool isLast)
    {
        buttonLabel.Value = isLast ? "閉じる" : "次へ";
        button.OnClick(isLast ? Close : scrollRect.ScrollRight);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        pageUpdateDisposable.Disposable = null;
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
        scrollRect.Clear();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        if (Model.Master.ScreenInHelpContainer.Array.FirstOrDefault(row => row.banners.Count > 1) is { } row)
            callback(new() { title = row.title, helpIds = Tuple.Create(row.id, row.banners) });
    }

    /// <param name="height">The height of the pictures, whose aspect ratio is 3:4. Below 660 their words are too small for a laptop.</param>
    private protected static GameObject Build<T>(float height)
        where T : HelpDialogBase, new() =>
        Frame.Dialog<T>(
            "ヘルプ",
            d =>
            {
                var page = GameObject.Ui("Page").Add<HelpScrollContent>();
                page.helpImage = page.GameObject.Add<Image>();
                var pages = Pages.Make<FadableScrollRect>(page.Sized(height * 0.75f, height), repeat: false);
                d.scrollRect = pages.GameObject.Add<HelpScrollRect>();
                return [pages, d.button = Buttons.Main("次へ").Captioned(out d.buttonLabel)];
            },
            titled: (d, label) => d.title = label
        );
}

[DialogManifest("Help/HelpDialogSmall")]
public sealed class HelpDialogSmall : HelpDialogBase
{
    [Template]
    static GameObject Build() => Build<HelpDialogSmall>(660);
}

[DialogManifest("Help/HelpDialogMedium")]
public sealed class HelpDialogMedium : HelpDialogBase
{
    [Template]
    static GameObject Build() => Build<HelpDialogMedium>(700);
}

[DialogManifest("Help/HelpDialogLarge")]
public sealed class HelpDialogLarge : HelpDialogBase
{
    [Template]
    static GameObject Build() => Build<HelpDialogLarge>(740);
}
