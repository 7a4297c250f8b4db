/*
 * Creates and removes what is shown around an actor: damage numbers, ribbons, the parameter panel,
 * the enemy's name and overdrive effects. OnCanvas puts interface pieces under the actor's UIRoot,
 * and InWorld puts effects under attachmentRoot. Pieces that are used again are kept in fields,
 * and since their objects can be destroyed while a field still points to them, many reads go
 * through Alive. The name and the overdrive state both write statusEffectStop.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Api;

namespace Orvane;

/// <summary>The actor's pop-ups, labels and overdrive effects.</summary>
partial class ActorAttachment
{
    public GameObject popUpPrefabR = null!,
        popUpButtomPrefabR = null!,
        popUpPrefabL = null!,
        popUpButtomPrefabL = null!,
        damagePrefab = null!,
        ParamPrefab = null!,
        namePrefab = null!,
        inspirationPrefab = null!,
        overDrivePrefab = null!,
        overDriveAttackPrefab = null!,
        overDriveFillingPrefab = null!,
        counterPrefab = null!,
        rankupPrefab = null!;

    BattleUIDamage? damage;
    BattleDisplayParam? displayParam;
    BattleEnemyName? enemyName;
    OverDriveEffect? odEffect;
    BattleUIPopUp? popUp;

    BattleUIDamage DamageDisplay
    {
        get
        {
            // Built on first use, and again if the old display has been destroyed, so callers
            // needn't create it first.
            if (damage.IsAlive())
                return damage;
            damage = OnCanvas(damagePrefab, offsetData?.offset_damage_x, offsetData?.offset_damage_y).Need<BattleUIDamage>();
            damage.Initialize(Transform);
            return damage;
        }
    }

    /// <summary>At the template's own place, unless the enemy has one of its own.</summary>
    GameObject OnCanvas(GameObject template, int? x = null, int? y = null)
    {
        var made = GameObjectManager.I.InstantiateWithParent(template, actor.UIRoot)!;
        // The two offsets come as a pair: an x without a y throws. With no offsetData both are
        // null and the template's place stands.
        if (x != null)
            made.Transform.LocalPosition = new Vector3(x.Value, y!.Value, 0);
        return made;
    }

    GameObject InWorld(GameObject template) => GameObjectManager.I.InstantiateWithParent(template, attachmentRoot.GameObject)!;

    /// <summary>
    /// An actor without a BattleActorAbstract counts as no enemy.
    /// </summary>
    public void CreateDamage(SkillResult result, bool isOverDrive) =>
        DamageDisplay.Damage(result, Get<BattleActorAbstract>()?.IsEnemy() ?? false, isOverDrive);

    public void CreateDeadDamage() => DamageDisplay.DeadDamage();

    /// <summary>
    /// Passes the ribbon's transform only while the ribbon lives, otherwise null.
    /// </summary>
    public void CreateAbilityEffect(AdditionalEffect effect) => DamageDisplay.AbilityEffect(effect, popUp.Alive()?.Transform);

    /// <summary>A ribbon with a word over the actor, in place of the one before.</summary>
    public void PlayPopUp(string text, Action? finishCallback, bool isReverse)
    {
        // Must come before the field is overwritten, or the old ribbon could no longer be reached
        // from here.
        HidePopUp();
        var template = (actor.PatternType, isReverse) switch
        {
            (PatternType.RIGHT, false) => popUpPrefabR,
            (PatternType.RIGHT, true) => popUpButtomPrefabR,
            (_, false) => popUpPrefabL,
            _ => popUpButtomPrefabL,
        };
        popUp = Ribbon(OnCanvas(template, offsetData?.offset_skill_tag_x, offsetData?.offset_skill_tag_y), text, finishCallback);
        // Over the numbers of whoever stands beside the actor.
        actor.UIRoot?.Transform.SetAsLastSibling();
    }

    /// <summary>
    /// The field keeps its reference, so other readers have to ask Alive too. The finish callback
    /// isn't called from here; it hangs on the ribbon's OnFinishAnimation.
    /// </summary>
    public void HidePopUp() => popUp.Alive()?.GameObject.Destroy();

    static BattleUIPopUp Ribbon(GameObject ribbon, string text, Action? finishCallback)
    {
        var made = ribbon.Need<BattleUIPopUp>();
        made.SetText(text);
        // Attached before Play, so that even an animation that ends at once is heard. The ribbon
        // is destroyed before the callback runs, which may therefore show a new one.
        made.OnFinishAnimation += () =>
        {
            made.GameObject.Destroy();
            finishCallback?.Invoke();
        };
        made.Play(0, null);
        return made;
    }

    public void CreateCounter() => OnCanvas(counterPrefab).SetActive(true);

    /// <summary>Stays beside the ribbon that then names the skill in use.</summary>
    public void CreateRankup(string skillName) =>
        Ribbon(OnCanvas(rankupPrefab), string.Format(BattleConstant.RANKUP_FORMAT, skillName), null);

    /// <summary>
    /// Becomes a sibling of this object, under its parent, at an offset shared by all actors rather
    /// than taken from offsetData.
    /// </summary>
    public void CreateInspiration()
    {
        var flash = GameObjectManager.I.InstantiateWithParent(inspirationPrefab, Transform.Parent!.GameObject)!;
        flash.Transform.LocalPosition = CharacterActorOffset.I.SmallCharacterData.Get(CharacterActorOffset.OffsetBase.Type.Inspiration);
    }

    public void DisplayParam(Ally ally)
    {
        // HideParam only switches the panel off, so a later call finds it here, switches it on and
        // fills it anew.
        displayParam ??= OnCanvas(ParamPrefab).Need<BattleDisplayParam>();
        displayParam.GameObject.SetActive(true);
        displayParam.Setup(ally);
    }

    public void HideParam() => displayParam.Alive()?.GameObject.SetActive(false);

    public BattleEnemyName DisplayName(string name)
    {
        enemyName ??= OnCanvas(namePrefab, offsetData?.offset_name_tag_x, offsetData?.offset_name_tag_y).Need<BattleEnemyName>();
        enemyName.GameObject.SetActive(true);
        enemyName.Setup(name, damage.Alive());
        // It would lie on the sign of an ailment.
        statusEffectStop = true;
        return enemyName;
    }

    public void HideName()
    {
        // With no name shown this leaves statusEffectStop alone, which may be true because of an
        // overdrive on STANDBY.
        if (enemyName == null)
            return;
        enemyName.Alive()?.GameObject.Destroy();
        enemyName = null;
        statusEffectStop = false;
    }

    /// <summary>
    /// READY and STANDBY share one effect object, so going from one to the other only plays a new
    /// state on it. STANDBY holds statusEffectStop, READY and OFF release it, and OFF also drops
    /// the object so that the next READY builds another.
    /// </summary>
    public void SetOverDrive(OverDriveEffect.State state)
    {
        switch (state)
        {
            case OverDriveEffect.State.READY or OverDriveEffect.State.STANDBY:
                odEffect ??= InWorld(overDrivePrefab).Need<OverDriveEffect>();
                odEffect.PlayEffect(state);
                statusEffectStop = state == OverDriveEffect.State.STANDBY;
                break;
            case OverDriveEffect.State.OFF:
                odEffect.Alive()?.GameObject.Destroy();
                odEffect = null;
                statusEffectStop = false;
                break;
        }
    }

    public void CreateOverDriveFilling() => InWorld(overDriveFillingPrefab);

    public void CreateOverDriveAttack() => InWorld(overDriveAttackPrefab);

    protected override void OnDestroyed()
    {
        // The panel and the name were made under actor.UIRoot, not under attachmentRoot, so they
        // are removed explicitly.
        displayParam.Alive()?.GameObject.Destroy();
        HideName();
    }
}
