using System.Collections;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>One of the five in an expedition's result: it cheers at each stat that has grown, and its experience counts up.</summary>
public sealed class ExpeditionResultCharacter : Component
{
    const float POPUP_INTERVAL = 0.17f;

    [Inject]
    DotCharacterThumbnailFactory factory = null!;

    public RectTransform characterRect = null!,
        popups = null!;
    public Text baseStyleExp = null!,
        gainedStyleExp = null!;

    /// <summary>What is left to flow into the total; then the whole gain takes its place.</summary>
    public Text addedStyleExp = null!;
    public GameObject adding = null!;

    /// <summary>The hidden original of the popups.</summary>
    public Text statusOrg = null!;

    DotCharacterThumbnail? character;
    List<string> raisedStatuses = [];
    int baseExp,
        addedExp;
    bool skip;

    public static ExpeditionResultCharacter Build()
    {
        const float RISE = 0.8f,
            FROM = 50,
            TO = 152,
            HEADROOM = 52;
        var entry = Stack.Column(0).Wide(128).GameObject.Add<ExpeditionResultCharacter>();
        entry.statusOrg = Label.OnPicture().Wide(190);
        entry.statusOrg.Animated(new Clip("rise").MoveY("", (0, FROM), (RISE, TO)).Alpha("", (RISE - 0.3f, 1), (RISE, 0)));
        entry.statusOrg.GameObject.SetActive(false);
        return entry.With(
            Stack.Free("Headroom").High(HEADROOM),
            entry.characterRect = Stack.Free("Character").High(176),
            entry.baseStyleExp = Label.Heading().Centered(),
            entry.adding = Stack.Row(0, Gain("+"), entry.addedStyleExp = Gain()).GameObject,
            Stack.Row(0, entry.gainedStyleExp = Gain()),
            entry.popups = Stack.Free("Popups").Loose(),
            entry.statusOrg.Loose()
        );
    }

    static Text Gain(string text = "") => Label.Of(Theme.Raised with { Size = TextSize.Small }, text).Fitted();

    /// <summary>Without a growth record the place stays empty.</summary>
    public void Initialize(ExpeditionCharacterGrowth? growth)
    {
        skip = false;
        popups.DestroyChildren();
        characterRect.DestroyChildren();
        factory.Initialize(Thumbnails.I.DotCharacterThumbnail144x176, ActorAction.ReadyFinish);
        character = growth == null ? null : factory.CreateWithMasterData(CharacterContainer.Get(growth.CharacterId), characterRect);
        raisedStatuses = growth?.RaisedStatuses.ConvertAll(status => $"{status.Key}が{status.Value}アップ！") ?? [];
        baseExp = growth?.BeforeStyleExp ?? 0;
        addedExp = (growth?.AfterStyleExp ?? 0) - baseExp;
        gainedStyleExp.Value = $"+{addedExp}";
        ShowExp(0);
    }

    public void Skip() => skip = true;

    public IEnumerator PlayStatusUpAnimation()
    {
        if (raisedStatuses.Count == 0)
            yield break;
        StartTask(PlayStatusUpAnimationInternal());
        character?.UICharacter.PlayAnimation(ActorAction.StatusUp, isForce: false);
        MediaManager.I.PlaySE("se_parameter_up");
        for (float elapsed = 0; elapsed < BattleConstant.LEVELUP_DELAY_SEC && !skip; elapsed += Time.Delta)
            yield return null;
    }

    IEnumerator PlayStatusUpAnimationInternal()
    {
        foreach (string status in raisedStatuses)
        {
            var popup = GameObject.Instantiate(statusOrg, popups.GameObject);
            popup.Value = status;
            popup.GameObject.SetActive(true);
            yield return Wait.Seconds(POPUP_INTERVAL);
        }
    }

    public IEnumerator PlayGetStyleExpAnimation()
    {
        for (float elapsed = 0; elapsed < DojoConstant.RESULT_GAUGE_TIME && !skip; elapsed += Time.Delta)
        {
            ShowExp((int)MathF.Ceiling(elapsed / DojoConstant.RESULT_GAUGE_TIME * addedExp));
            yield return null;
        }
        ShowExp(addedExp);
    }

    void ShowExp(int counted)
    {
        baseStyleExp.Value = $"{baseExp + counted}";
        addedStyleExp.Value = $"{addedExp - counted}";
        adding.SetActive(counted < addedExp);
        gainedStyleExp.GameObject.SetActive(counted == addedExp);
    }
}
