using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane.UI;

/// <summary>The host of a screen: walks in, greets, and says another line on each tap.</summary>
public sealed class NavigatorController : Component
{
    public enum NavigatorType
    {
        Smith,
        Dojo,
        Shop,
    }

    public NavigatorType navigatorType;

    /// <summary>The ids of the host's voice lines.</summary>
    public List<int> voiceMasterIds = [];
    public NavigatorMove navigatorMove = null!;
    public NavigatorMessage navigatorMessage = null!;
    public StandardButton navigatorButton = null!;

    readonly SerialDisposable cueSheetDisposable = new(),
        actorMoveDisposable = new();
    List<Voice> targetVoiceMasterList = [];
    string currentMessage = "";

    /// <summary>Whether the voice has loaded or failed to; the screen waits for it.</summary>
    public bool IsCueSheetLoaded { get; private set; }
    public bool IsActorCreated => navigatorMove.IsActorCreated;

    /// <param name="isFirstTopView">The host walks in and speaks; otherwise it is shown in place with its last line.</param>
    public void Initialize(bool isFirstTopView)
    {
        targetVoiceMasterList = [.. voiceMasterIds.Select(VoiceContainer.Get).OfType<Voice>().Where(voice => voice.on_flag)];
        var loading = MediaManager.I.LoadCueSheetsAsObservable("VOICE" + navigatorType);
        IsCueSheetLoaded = loading == null;
        cueSheetDisposable.Disposable = loading?.Subscribe(
            _ => IsCueSheetLoaded = true,
            _ => IsCueSheetLoaded = true,
            _ => IsCueSheetLoaded = true
        );
        navigatorMove.Initialize(isFirstTopView);
        if (isFirstTopView)
        {
            navigatorMessage.Initialize();
            actorMoveDisposable.Disposable = navigatorMove.GetActorMoveFinishedObservable().Subscribe(_ => StartMessage());
        }
        else
            SetMessage();
        navigatorButton.OnClick(StartMessage);
    }

    /// <summary>The screen is being left.</summary>
    public void InvokedTransition()
    {
        cueSheetDisposable.Disposable = actorMoveDisposable.Disposable = null;
        targetVoiceMasterList = [];
        navigatorMove.NavigatorFinalize();
        navigatorMessage.NavigatorFinalize();
        MediaManager.I.StopVoice();
    }

    protected override void OnDestroyed()
    {
        cueSheetDisposable.Dispose();
        actorMoveDisposable.Dispose();
    }

    void SetMessage()
    {
        if (currentMessage.Length == 0)
            currentMessage = ChooseVoice()?.text ?? "";
        if (currentMessage.Length > 0)
            navigatorMessage.SetMessage(currentMessage);
    }

    void StartMessage()
    {
        if (ChooseVoice() is not { } voice)
            return;
        currentMessage = voice.text;
        navigatorMessage.StartMessage(voice.text, voice.voice_msec);
        MediaManager.I.StopVoice();
        MediaManager.I.PlayVoice($"{navigatorType.ToString().ToLowerInvariant()}_{voice.sound_id}");
    }

    Voice? ChooseVoice() =>
        targetVoiceMasterList.Count == 0 ? null : targetVoiceMasterList[Randomness.Range(0, targetVoiceMasterList.Count)];

    const int SPEECHES = 5,
        SPEECHES_APART = 10;

    /// <summary>The host of the smithy, the dojo or the shop: his portrait, his words, and his figure at the right.</summary>
    public static NavigatorController Build(NavigatorType type)
    {
        var (dotId, styleId) = type switch
        {
            NavigatorType.Smith => (520200, 520201),
            NavigatorType.Dojo => (220300, 220301),
            _ => (130200, 130201),
        };
        var move = NavigatorMove.Build(dotId, styleId, out var mouth);
        var message = NavigatorMessage.Build().Filling(170, 36, 160, 16);
        message.mouthAnimation = mouth;
        var area = GameObject.Ui("Navigator").Add<TouchArea>().Sized(720, 180);
        var navigator = area.GameObject.Add<NavigatorController>();
        (navigator.navigatorType, navigator.navigatorMove, navigator.navigatorMessage) = (type, move, message);
        navigator.navigatorButton = area.GameObject.Add<StandardButton>();
        navigator.voiceMasterIds = [.. Enumerable.Range((int)type * SPEECHES_APART + 1, SPEECHES)];
        return navigator.With(move, message);
    }
}
