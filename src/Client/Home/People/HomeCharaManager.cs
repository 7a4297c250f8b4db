/*
 * Fills the town with figures and opens their speech. CreateCharacters queues requests from the
 * stores and starts Create, which builds one figure after another over several frames and sets
 * each walking. A tap arrives in OnTouchPlayerCharacter, which moves the camera and opens
 * messageWindow when the move ends; closing the window lets the figure walk on. Destroy undoes all
 * this and can also interrupt a creation or a camera move.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane.Home;

/// <summary>Creates the figures of the party and of visitors, and shows their speech on a tap.</summary>
public sealed partial class HomeCharaManager : Component
{
    const float CAMERA_DURATION = 0.5f,
        APPEARING = 0.1f;
    const string NEW_LINE_TAG = "<br>";

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    PlayerStore playerStore = null!;

    [Inject]
    HomeStore homeStore = null!;

    public HomeMessageWindow messageWindow = null!;
    public GameObject uiRoot = null!,
        namePf = null!;
    public WalkAround walkAround = null!;

    readonly Queue<HomeCharaCreateRequest> homeCharaCreateRequests = [];
    readonly List<GameObject> charaList = [];
    TaskHandle? creation;
    bool characterRequestLoaded;
    Tween? moveTween,
        zoomTween;

    /// <summary>A figure to create: a party member or a visitor.</summary>
    public sealed record HomeCharaCreateRequest(HomeCharaCreateRequest.CharaType Type, int Id, int StyleId, string? NickName)
    {
        public enum CharaType
        {
            Host = 0,
            Visitor = 1,
        }
    }

    /// <summary>Emits once, when all figures are created.</summary>
    public Observable<Unit> CreateCharactersAsObservable() =>
        new ColdStream<Unit>(observer =>
        {
            CreateCharacters();
            // Polls the flag that Create sets as its last step; Take(1) ends the polling.
            return Observable.EveryUpdate().Where(_ => characterRequestLoaded).Take(1).Subscribe(_ => observer.OnNext(Unit.Default));
        });

    public void CreateCharacters()
    {
        // Makes all areas available again, so that new figures don't draw from what an earlier
        // creation left over.
        walkAround.Initialize();
        homeCharaCreateRequests.Clear();
        foreach (var (i, style) in (homeStore.HomeResult?.PartyStyleIds ?? []).Index())
            homeCharaCreateRequests.Enqueue(new(HomeCharaCreateRequest.CharaType.Host, i, style, null));
        // Visitors are counted from 0 again, as party members are, so an Id is unique only
        // together with its Type.
        foreach (var (i, guest) in (playerStore.homeGuestResult?.OtherPlayers ?? []).Index())
            homeCharaCreateRequests.Enqueue(new(HomeCharaCreateRequest.CharaType.Visitor, i, guest.StyleId, guest.NickName));
        // Two running creations would take requests from the same queue. Figures that already
        // exist stay until Destroy.
        creation?.Dispose();
        creation = RunTied(Create());
    }

    IEnumerator Create()
    {
        characterRequestLoaded = false;
        while (homeCharaCreateRequests.TryDequeue(out var request))
        {
            // A style without a figure is skipped, and the others still appear.
            if (CreateCharacter(request.StyleId) is not { } figure)
                continue;
            // Listed before the first yield, so that Destroy also finds a figure whose setup was
            // interrupted.
            charaList.Add(figure);
            var shadow = figure.GetInChildren<ActorShadow>(true);
            shadow?.GameObject.SetActive(false);
            yield return null;

            var chara = figure.Add<HomeChara>();
            if (request.Type == HomeCharaCreateRequest.CharaType.Visitor)
                chara.SetupAsVisitor(request.Id, request.StyleId, walkAround.GetRandom(), OnTouchPlayerCharacter, namePf, uiRoot);
            else
                chara.SetupAsCharactor(request.Id, request.StyleId, walkAround.GetRandom(), OnTouchPlayerCharacter);
            yield return null;

            bool thumbnailLoaded = false;
            // Requested ahead because the speech takes its portrait straight from GetSprite's
            // return value. The callback ignores its argument, so any call of it ends the wait.
            spriteLoader.GetSprite(GetThumbnailLoadData(request.StyleId), _ => thumbnailLoaded = true);
            var actor = figure.GetInChildren<CharacterActor>(true)!;
            while (!thumbnailLoaded || !actor.IsLoaded)
                yield return null;
            // The shadow stays hidden until now, or it would lie on the ground before its actor
            // has loaded.
            shadow?.GameObject.SetActive(true);
            shadow?.FadeIn(APPEARING, Ease.InOutCubic);
            chara.SetName(request.NickName);
            chara.StartMove();
            yield return null;
        }
        // Reached with an empty queue too, so CreateCharactersAsObservable also emits when there
        // is nobody to create.
        characterRequestLoaded = true;
    }

    public GameObject? CreateCharacter(int styleId)
    {
        // An unknown style counts as 0 as well, and both cases give null.
        int dot = StyleContainer.Get(styleId)?.DotId ?? 0;
        return dot == 0 ? null : CharacterActor.Create(dot, false, APPEARING, ActorAction.Idle).SetParent(GameObject, false);
    }

    public static (string, string) GetThumbnailLoadData(int styleId) =>
        (string.Format(AssetConstant.STYLE_ASSET_BUNDLE, styleId), string.Format(AssetConstant.STYLE_BALLOON_ASSET_FILE, styleId));

    public static string TextConvert(string text) => text.Replace(NEW_LINE_TAG, "\n");

    /// <summary>The camera goes to them, then they speak; afterwards they walk on.</summary>
    public void OnTouchPlayerCharacter(HomeChara chara)
    {
        // The window opens only when the camera arrives, so the running move has to block taps as
        // well; otherwise a second tap would start another move towards another figure.
        if (messageWindow.IsShown || moveTween is { IsRunning: true })
            return;
        MediaManager.I.PlaySE("se_decision_normal");
        zoomTween = CameraUtil.Zoom(CameraUtil.GetDefaultOrthographicSize(), CAMERA_DURATION);
        // Keeps the camera's own Z, so that it moves across the town but not towards the figure.
        var place = chara.Transform.LocalPosition with { Z = Camera.Main!.Transform.LocalPosition.Z };
        moveTween = CameraUtil.Move(place, CAMERA_DURATION, Ease.OutQuint, () =>
        {
            (moveTween, zoomTween) = (null, null);
            if (StyleContainer.Get(chara.StyleId) is not { } style)
                return;
            messageWindow.Set(
                style.name,
                TextConvert(SpeechContainer.GetRandomSpeech(style.speech_group_id)),
                spriteLoader.GetSprite(GetThumbnailLoadData(chara.StyleId)),
                () =>
                {
                    // The figure may have been destroyed while its speech was shown.
                    if (chara.IsAlive())
                        chara.StartMove();
                    messageWindow.Clear();
                }
            );
        });
    }

    /// <summary>Removes the figures, together with a speech that is shown or about to open.</summary>
    public void Destroy()
    {
        // Comes before hiding, because the end of a running move would open the window again.
        StopCamera();
        // Hide doesn't run the callback given to Set, so no figure starts walking just before it
        // is removed.
        messageWindow.Alive()?.Hide();
        creation?.Dispose();
        homeCharaCreateRequests.Clear();
        foreach (var figure in charaList)
            figure.Alive()?.Destroy();
        charaList.Clear();
    }

    protected override void OnDisabled() => StopCamera();

    void StopCamera()
    {
        moveTween?.Kill();
        zoomTween?.Kill();
        (moveTween, zoomTween) = (null, null);
    }
}
