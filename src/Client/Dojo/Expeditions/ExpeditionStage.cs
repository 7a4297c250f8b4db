using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using Expedition = Orvane.Model.Api.Expedition;

namespace Orvane.Dojo.ExpeditionTop;

/// <summary>The card of one expedition. While a party is away, its first member walks on it.</summary>
public sealed class ExpeditionStage : Component
{
    const string PATH = "Prefab/Dojo/ExpeditionStage";
    const float CHEER_INTERVAL = 3;

    public sealed class Factory(Context container)
    {
        public ExpeditionStage Create(RectTransform parent) =>
            container.Instantiate(Templates.Get(PATH)!, parent.GameObject).Need<ExpeditionStage>();
    }

    [Inject]
    UICharacter.Factory characterFactory = null!;

    [Inject]
    ExpeditionAction expeditionAction = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    public StandardButton button = null!;
    public Image bannerImage = null!,
        bgImage = null!;
    public RectTransform characterRect = null!;
    public Text difficulty = null!,
        unlockCondition = null!;
    public DuringExpeditionLabel duringExpeditionLabel = null!;
    public StageActiveFrame activeFrame = null!;
    public GameObject possibleLabel = null!,
        completedLabel = null!,
        lockImage = null!,
        unlockConditionObject = null!,
        newIcon = null!;

    readonly SerialDisposable disposable = new();

    /// <summary>Whether the load of its pictures has ended, with or without them.</summary>
    public bool IsLoaded { get; private set; }

    [Template(PATH)]
    static GameObject Build()
    {
        static Image Tag(string word, Color color) => Tags.Make(word, color, 190, 36).At(Pin.BottomLeft, 24, 18);

        var button = Buttons.Row().High(186);
        var card = button.GameObject.Add<ExpeditionStage>();
        card.button = button;
        var grade = Tags.Make("", Theme.Plum, 96, 32).At(Pin.TopLeft, 24, 16);
        card.difficulty = grade.GetInChildren<Text>(true)!;
        card.characterRect = Stack.Free("Character").At(Pin.Right, 30, 0);
        card.characterRect.LocalScale = new Vector3(1.5f);
        card.unlockCondition = Label.OnPicture().Sized(580, 40).At(Pin.Bottom, 0, 8);
        var face = Stack.Free(
            "Face",
            card.bgImage = Images.EmptyIcon(0).Filling(8, 10, 8, 6),
            card.bannerImage = Images.EmptyIcon(0).Filling(8, 10, 8, 6),
            grade,
            card.possibleLabel = Tag("", Theme.Teal).GameObject,
            card.duringExpeditionLabel = DuringExpeditionLabel.On(Tag("", Theme.Night)),
            card.completedLabel = Tag("遠征完了", Theme.Crimson).GameObject,
            card.activeFrame = StageActiveFrame.Build(),
            card.characterRect,
            card.unlockConditionObject = Stagecraft.Ground(Theme.Shade).Filling(8, 10, 8, 6).With(card.unlockCondition).GameObject,
            card.lockImage = Skin.Lock.Make().Sized(64, 64).At(Pin.Right, 60, 14).GameObject,
            card.newIcon = Tags.Make("NEW", Theme.Crimson, 76, 32).At(Pin.TopRight, 0, -6).GameObject
        );
        card.bgImage.KeepsShape = card.bannerImage.KeepsShape = false;
        return card.With(face.Filling().Untouchable()).GameObject;
    }

    /// <param name="hasCharacterMargin">Whether enough characters are at home for another party.</param>
    public void Initialize(Expedition expedition, bool hasCharacterMargin)
    {
        var master = ExpeditionContainer.Get(expedition.ExpeditionId)!;
        bool isAway = expedition.IsDuringExpedition;
        bool isBack = expedition.IsCompleted;
        difficulty.Value = master.expedition_difficulty.ToDisplayName();
        button.Interactable = !expedition.IsLocked;
        lockImage.SetActive(expedition.IsLocked);
        unlockConditionObject.SetActive(expedition.IsLocked);
        unlockCondition.Value = MainQuestContainer.Get(master.required_quest_id) is { } quest
            ? $"{quest.Title()} ({quest.difficulty.ToDisplayName()}) クリアで解放"
            : "";
        newIcon.SetActive(expedition.IsNew);
        possibleLabel.SetActive(expedition.CanGo);
        possibleLabel.Need<Image>().Color = hasCharacterMargin ? Theme.Teal : Theme.Plum;
        possibleLabel.GetInChildren<Text>(true)!.Value = hasCharacterMargin ? "出発できます" : "人手が足りません";
        duringExpeditionLabel.Initialize(expedition);
        completedLabel.SetActive(isBack);
        activeFrame.Initialize(expedition);

        characterRect.DestroyChildren();
        disposable.Disposable =
            isAway ? SetAsDuringExpedition(expedition)
            : isBack ? SetAsCompleted(expedition)
            : null;
        if (!IsLoaded)
            LoadPictures(master.id);
    }

    IDisposable SetAsDuringExpedition(Expedition expedition)
    {
        ShowLeader(expedition, ActorAction.WalkLeft);
        return expedition
            .OnFinishAsObservable()
            .Subscribe(_ =>
            {
                expeditionAction.UpdateExpeditionList();
                notifyAction.SetForceDojoExpeditionBadgeInfo();
            });
    }

    IDisposable SetAsCompleted(Expedition expedition)
    {
        var character = ShowLeader(expedition, ActorAction.StatusUp);
        return Observable
            .Interval(TimeSpan.FromSeconds(CHEER_INTERVAL))
            .Subscribe(_ => character.PlayAnimation(ActorAction.StatusUp, isForce: true));
    }

    UICharacter ShowLeader(Expedition expedition, ActorAction action) =>
        characterFactory.Show(CharacterContainer.Get(expedition.CharacterIds[0])!.dot_id, UICharacter.Size.Small, action, characterRect);

    void LoadPictures(int id) => AssetBundleManager.I.Take(this, string.Format(AssetConstant.EXPEDITION_ASSET_BUNDLE, id), handle =>
        {
            Show(bannerImage, handle.Get<Sprite>(string.Format(AssetConstant.EXPEDITION_BANNER_ASSET_FILE, id)));
            Show(bgImage, handle.Get<Sprite>(string.Format(AssetConstant.EXPEDITION_BG_ASSET_FILE, id)));
            IsLoaded = true;
        });

    static void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Enabled = sprite != null;
    }

    protected override void OnDestroyed() => disposable.Dispose();
}
