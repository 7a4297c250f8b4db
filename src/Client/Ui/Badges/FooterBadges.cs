using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>The gacha tab's badge: a new gacha, which also names today's free draw, else the free draw alone.</summary>
public sealed class FooterGachaBadge : Component
{
    [Inject(Optional = true)]
    NotifyStore? store;

    public GameObject dailyBadgeObject = null!,
        newBadgeObject = null!;
    public Text newBadgeText = null!;

    protected override void OnStarted()
    {
        store?.PlayerDailyGachaState.Subscribe(_ => CheckBadge()).AddTo(this);
        store?.PlayerNewGachaState.Subscribe(_ => CheckBadge()).AddTo(this);
    }

    public void CheckBadge()
    {
        bool isFree = !store!.PlayerDailyGachaState.Value;
        newBadgeText.Value = isFree ? "NEW 無料" : "NEW";
        newBadgeObject.Need<Image>().Wide(isFree ? 100 : 54);
        newBadgeObject.SetActive(store.PlayerNewGachaState.Value);
        dailyBadgeObject.SetActive(!store.PlayerNewGachaState.Value && isFree);
    }
}

/// <summary>The shop tab's badge: a sale.</summary>
public sealed class FooterShopBadge : Component
{
    [Inject]
    NotifyStore store = null!;

    public Image badgeImage = null!,
        badgeLightImage = null!;

    protected override void OnStarted() => store.ShopSaleRibbonState.Subscribe(_ => CheckBadge()).AddTo(this);

    public void CheckBadge()
    {
        var ribbon = (ShopRibbon)store.ShopSaleRibbonState.Value;
        badgeImage.Sprite = ShopRibbonIcon.I.Badge.Get(ribbon);
        badgeLightImage.Sprite = UI.Skin.Glow.Sprite;
        badgeImage.GameObject.SetActive(badgeImage.Sprite != null);
        badgeLightImage.GameObject.SetActive(badgeImage.Sprite != null);
    }
}

/// <summary>The dojo tab's badge: returned expeditions and finished trainings, else experience that waits to be spent.</summary>
public sealed class FooterDojoBadge : Component
{
    /// <summary>Every won fight pays somebody's next level. The badge waits until a visit is worth it.</summary>
    const int LEVELS = 3;

    [Inject]
    NotifyStore store = null!;

    [Inject]
    PlayerDataStore player = null!;

    public GameObject badgeObject = null!,
        levelBadgeObject = null!;

    /// <summary>Styles are loaded after the characters, who hold the experience.</summary>
    protected override void OnStarted()
    {
        store.ExpeditionNotifyCount.Subscribe(_ => CheckBadge()).AddTo(this);
        store.TrainingNotifyCount.Subscribe(_ => CheckBadge()).AddTo(this);
        player.StylesLoaded.Subscribe(_ => CheckBadge()).AddTo(this);
    }

    public void CheckBadge()
    {
        var unlocks = PlayerSetting.I.UnlockSetting;
        bool isDone =
            store.ExpeditionNotifyCount.Value > 0 && unlocks.DojoExpeditionUnlocked
            || store.TrainingNotifyCount.Value >= 1 && unlocks.DojoLessonUnlocked;
        badgeObject.SetActive(isDone);
        levelBadgeObject.SetActive(!isDone && IsLevelWaiting());
    }

    /// <summary>Those with the highest levels are the ones who fight; others may never be raised.</summary>
    bool IsLevelWaiting() =>
        player.IsNewToDojo
            ? player.StyleList.Exists(style => player.CanEnhance(style))
            : !TutorialProgress.IsTutorial()
                && player
                    .StyleList.OrderByDescending(style => style.Level)
                    .Take(Party.PartyConstant.PARTY_MEMBER_COUNT)
                    .Any(style => player.CanEnhance(style, levels: LEVELS));
}
