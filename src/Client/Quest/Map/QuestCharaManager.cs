/*
 * Keeps two copies of the party, walkers on the map and UI figures beside the quest list, together
 * with one enemy picture. CreateCharacter fills both parents from the store's active party; walks
 * and dashes then move only the parent while its children play the matching animation. The enemy
 * takes two steps: LoadNextEnemySprite requests the picture of the store's current quest, and
 * SetEnemySprite starts a coroutine that waits for it and fades it in. A new walk, dash or fade
 * first kills the tween of its own kind.
 */
using System.Collections;
using System.Numerics;
using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>The player's party on the map and before the quest list's backdrop, and the enemy that it meets there.</summary>
public sealed class QuestCharaManager : Component
{
    /// <summary>
    /// The dash covers 380 units leftwards, from 580 to 200, in 0.7 seconds. DASH_TO is also the
    /// resting place that Build and the reset use.
    /// </summary>
    const float DASH_FROM = 580,
        DASH_TO = 200,
        DASH_SECONDS = 0.7f,
        ENEMY_MAX_WIDTH = 370,
        ENEMY_FADE_SECONDS = 0.25f;

    /// <summary>Whoever stands nearer leaves the faces behind free, whatever hats are worn.</summary>
    static readonly Vector3[] characterMapPositions =
    [
        new(2.36f, 1.12f, 0),
        new(3.32f, 0.4f, -0.1f),
        new(4.12f, 0.78f, -0.1f),
        new(2.51f, 0.21f, -0.2f),
        new(3.44f, 1.3f, 0),
    ];

    /// <summary>
    /// Indexed by the same party slot as the map positions, and needs at least as many entries,
    /// because CreateCharacter caps the count by the map array alone. Z decides the drawing order:
    /// a full party is created in the order of slots 4, 2, 0, 1, 3.
    /// </summary>
    static readonly Vector3[] characterQuestPositions =
    [
        new(-55, -55, 0),
        new(-90, -110, -0.5f),
        new(-105, 0, 0.5f),
        new(0, -65, -1),
        new(-25, 15, 1),
    ];

    [Inject]
    QuestStore store = null!;

    [Inject]
    UICharacter.Factory characterFactory = null!;

    public Transform areaSelectCharacterParent = null!;
    public RectTransform questSelectCharacterParent = null!;
    public Image enemyImage = null!;

    readonly List<ActorMoveController> areaSelectCharacters = [];
    readonly List<UICharacter> questSelectCharacters = [];
    readonly TaskSlot enemyShowing = new();
    Tween? characterAreaTween,
        characterQuestTween,
        enemyFadeTween;
    EnemyPicture? nextEnemy;
    /// <summary>
    /// Number of the latest load; a picture that comes back with an older number is ignored.
    /// </summary>
    int enemyRequests;

    /// <summary>
    /// Also true when the current quest has no enemy, so it means that nothing is left to wait for,
    /// not that a picture exists.
    /// </summary>
    public bool IsEnemyLoaded { get; private set; }
    /// <summary>
    /// Covers the walk on the map only, not the dash beside the quest list.
    /// </summary>
    public bool IsMoving => characterAreaTween is { IsRunning: true };

    /// <summary>The enemy and the list's characters are put before the backdrop by its own template.</summary>
    internal static QuestCharaManager Build()
    {
        var manager = new GameObject("Characters").Add<QuestCharaManager>();
        manager.With(manager.areaSelectCharacterParent = new GameObject("Party").Transform);
        manager.areaSelectCharacterParent.LocalPosition = new Vector3(0, 0, 0.4f);
        manager.questSelectCharacterParent = UI.Stack.Free("Party").Sized(0, 0).At(Pin.Center, DASH_TO, 215);
        manager.questSelectCharacterParent.LocalScale = new Vector3(1.5f, 1.5f, 1);
        manager.enemyImage = GameObject.Ui("Enemy").Add<Image>().Untouchable().At(Pin.Center, -170, 10);
        // The pivot is at the middle of the lower edge, so pictures of different heights all stand
        // on the same line when ShowEnemy resizes the image.
        manager.enemyImage.Rect.Pivot = new Vector2(0.5f, 0);
        manager.enemyImage.Enabled = false;
        return manager;
    }

    public void CreateCharacter()
    {
        DeleteCharacters();
        // A party of more than five is cut to the places there are; a smaller one leaves the last
        // places empty.
        int count = Math.Min(store.QuestInfoResult.ActivePartyStyleIds.Count, characterMapPositions.Length);
        for (int i = 0; i < count; i++)
        {
            var actor = CharacterActor.Create(store.GetCharacterDotId(i), false, 0, ActorAction.StopLeft);
            actor.SetParent(areaSelectCharacterParent.GameObject, false);
            actor.Transform.LocalPosition = characterMapPositions[i];
            actor.Transform.LocalScale = new Vector3(3, 3, 1);
            areaSelectCharacters.Add(actor.Need<ActorMoveController>());
        }
        // A canvas draws in the order of its children, so the farthest come first.
        foreach (int i in Enumerable.Range(0, count).OrderByDescending(i => characterQuestPositions[i].Z))
        {
            var figure = characterFactory.Create(UICharacter.Size.Small);
            figure.Setup(store.GetCharacterDotId(i), ActorAction.StopLeft);
            figure.GameObject.SetParent(questSelectCharacterParent.GameObject, false);
            figure.Transform.LocalPosition = characterQuestPositions[i];
            questSelectCharacters.Add(figure);
        }
    }

    public void DeleteCharacters()
    {
        characterAreaTween?.Kill();
        areaSelectCharacterParent.DestroyChildren();
        questSelectCharacterParent.DestroyChildren();
        // The lists must be emptied together with the parents, or the next animation call would
        // reach destroyed figures.
        areaSelectCharacters.Clear();
        questSelectCharacters.Clear();
    }

    /// <summary>
    /// Only X and Y are taken from the target. The parent keeps the depth from Build, since area
    /// positions come with Z = 0.
    /// </summary>
    public void SetCharacterPosition(Vector3 target) =>
        areaSelectCharacterParent.LocalPosition = target with { Z = areaSelectCharacterParent.LocalPosition.Z };

    /// <param name="action">Runs on arrival; not when the time is 0, and not when a later move cancels this one.</param>
    public void Move(Vector3 target, float time, Action? action = null)
    {
        // Needed for a time of 0 as well: a walk still running would pull the party away from the
        // place just set.
        characterAreaTween?.Kill();
        if (time == 0)
        {
            SetCharacterPosition(target);
            PlayAreaSelectCharactersAnimation(ActorAction.StopLeft);
            return;
        }
        PlayAreaSelectCharactersAnimation(GetMoveAnimationType(target));
        characterAreaTween = areaSelectCharacterParent
            .MoveTo(target with { Z = areaSelectCharacterParent.LocalPosition.Z }, time)
            .OnCompleted(() =>
            {
                PlayAreaSelectCharactersAnimation(ActorAction.StopLeft);
                action?.Invoke();
            });
    }

    public ActorAction GetMoveAnimationType(Vector3 target)
    {
        // The longer axis decides. A way of (3, -2) gives WalkRight and (1, -2) gives WalkDown.
        // Equal lengths count as vertical, and no way at all gives WalkDown.
        var way = target - areaSelectCharacterParent.LocalPosition;
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            return way.X > 0 ? ActorAction.WalkRight : ActorAction.WalkLeft;
        return way.Y > 0 ? ActorAction.WalkUp : ActorAction.WalkDown;
    }

    public void PlayAreaSelectCharactersAnimation(ActorAction actorAction)
    {
        foreach (var character in areaSelectCharacters)
            character.TriggerAnimation(actorAction, 0);
    }

    public void RunQuestSelectCharacters()
    {
        characterQuestTween?.Kill();
        PlayQuestSelectCharactersAnimation(ActorAction.DashLeft);
        // Each dash starts from the right again, even when the one before was cut off halfway.
        questSelectCharacterParent.SetX(DASH_FROM);
        characterQuestTween = questSelectCharacterParent
            .MoveXTo(DASH_TO, DASH_SECONDS)
            .Eased(Ease.Linear)
            .OnCompleted(() => PlayQuestSelectCharactersAnimation(ActorAction.StopLeft));
    }

    public void ResetQuestSelectCharactersPosition()
    {
        // A dash still running would overwrite the x set on the next line.
        characterQuestTween?.Kill();
        questSelectCharacterParent.SetX(DASH_TO);
        PlayQuestSelectCharactersAnimation(ActorAction.StopLeft);
    }

    public void PlayQuestSelectCharactersAnimation(ActorAction actorAction)
    {
        foreach (var character in questSelectCharacters)
            character.PlayAnimation(actorAction, isForce: false);
    }

    public void LoadNextEnemySprite()
    {
        int request = ++enemyRequests;
        // No current quest and a quest without an illustration both give 0, which counts as loaded
        // with no picture.
        int illustId = store.CurrentQuest?.IllustId ?? 0;
        nextEnemy = null;
        IsEnemyLoaded = illustId == 0;
        if (IsEnemyLoaded)
            return;
        EnemyPicture.Load(illustId, picture =>
        {
            // If request 1 is slow and request 2 is made meanwhile, the first picture arrives with
            // 1 against a counter of 2 and is dropped, so it can't replace the newer enemy.
            if (request == enemyRequests)
                (nextEnemy, IsEnemyLoaded) = (picture, true);
        });
    }

    /// <summary>Fades the enemy in as soon as its picture has come.</summary>
    public void SetEnemySprite() => enemyShowing.Run(ShowEnemy());

    IEnumerator ShowEnemy()
    {
        enemyFadeTween?.Kill();
        // The previous enemy must not stay visible while the next one is still loading.
        enemyImage.Enabled = false;
        while (!IsEnemyLoaded)
            yield return null;
        // Loaded without a picture means that there is no enemy to show, and the image stays
        // disabled.
        if (nextEnemy == null)
            yield break;
        nextEnemy.ShowOn(enemyImage);
        var size = nextEnemy.Sprite.Rect.Size;
        // Shrinks wide pictures in proportion and never enlarges: a width of 740 gives 370 / 740 =
        // 0.5 for both sides, while 300 stays at 1.
        enemyImage.Rect.SizeDelta = size * MathF.Min(1, ENEMY_MAX_WIDTH / size.X);
        enemyImage.Color = Color.White.WithAlpha(0.5f);
        enemyFadeTween = enemyImage.ColorTo(Color.White, ENEMY_FADE_SECONDS);
    }

    /// <summary>Shows the enemy of the current quest without a fade.</summary>
    public void ResetEnemySprite()
    {
        SetEnemySprite();
        enemyFadeTween?.Complete();
    }

    public void SetActiveAreaSelectCharacters(bool active) => areaSelectCharacterParent.GameObject.SetActive(active);

    public void SetActiveQuestSelectCharacters(bool active) => questSelectCharacterParent.GameObject.SetActive(active);

    public void SetActiveEnemy(bool active) => enemyImage.GameObject.SetActive(active);

    protected override void OnDisabled()
    {
        // Ends a wait for a picture that is still under way. A picture that had already come is
        // dropped, so it has to be loaded again before SetEnemySprite can show one.
        enemyShowing.Stop();
        nextEnemy = null;
    }
}
