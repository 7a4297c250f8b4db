/*
 * Builds the object trees of actors in code, under the paths given to their Template attributes.
 * Character and Enemy make figures for the world: Animate adds the actor with its director,
 * animator and tweens, Equip the outlines and marks, and Root hangs figure and shadow side by side
 * below the object that moves. Small and Large go through OnScreen instead and get an image below
 * a UICharacter, with neither shadow nor marks. The actors made here share the dots material.
 */
using System.Numerics;
using Orvane.Animation;
using Orvane.Battle;

namespace Orvane;

/// <summary>The object trees of actors: a root that stands and walks, below it the figure and its shadow.</summary>
static class ActorTemplates
{
    public const string SMALL = "Prefab/Actor/UICharacterSmall",
        LARGE = "Prefab/Actor/UICharacterLarge";

    const string FOOT_PRINT = "Prefab/Actor/FootPrint";

    /// <summary>A frame of a dot sheet, and a dot in units of the figure's own space.</summary>
    const int FRAME = 48;
    const float DOT = 1 / Sprite.DefaultPixelsPerUnit;

    static readonly Material dots = new("Orvane/IndexColorSprite");
    /// <summary>
    /// Built once and handed to each Character, so a change to one entry reaches them all.
    /// </summary>
    static readonly Timeline?[] people = BasicActions.OfPeople(DOT);

    [Template(ActorConstant.CHARACTER_ROOT_PREFAB_PATH)]
    static GameObject Character()
    {
        var figure = new GameObject("Actor");
        figure.Add<SpriteRenderer>();
        // The box is 32 by 44 dots, smaller than the 48 of a frame, and sits one dot low.
        var body = figure.Add<HitBox>();
        (body.Size, body.Offset) = (new Vector2(32, 44) * DOT, new Vector2(0, -1) * DOT);
        var actor = Animate<CharacterActor>(figure, people);
        (actor.spriteRenderer, actor.boxCollider2D, actor.spriteIndexMaterial) = (figure.Get<SpriteRenderer>(), body, dots);
        Equip(figure);
        actor.WeaponAnimator = Weapon(figure);
        var root = Root(actor);
        // Enlarges what hangs below the root, so that sizes inside it stay in single dots.
        root.Transform.LocalScale = ActorConstant.DEFAULT_SCALE;
        // Root sets actorShadow, so this has to follow it. The shadow hangs below the root too: 6
        // dots here are 18 after the root's scale.
        actor.actorAnimator.actorShadow!.OffsetY = -6 * DOT;
        return root;
    }

    static WeaponAnimator Weapon(GameObject figure)
    {
        var weapon = new GameObject("Weapon").SetParent(figure, false);
        // One dot of depth keeps weapon and figure out of the same plane.
        weapon.Transform.LocalPosition = new Vector3(0, 0, -DOT);
        weapon.Add<SpriteRenderer>();
        var animator = weapon.Add<WeaponAnimator>();
        // A set of its own: tween tracks with the head "W_" drive these and not the figure's.
        AddTweens(animator);
        // Off until AnimatorPlay finds a weapon track in a timeline.
        weapon.SetActive(false);
        return animator;
    }

    /// <summary>
    /// The same tree as a character's, CharacterActor included, so the facing code treats it as a
    /// character.
    /// </summary>
    [Template(ActorConstant.PC_ENEMY_ROOT_PREFAB_PATH)]
    static GameObject PcEnemy() => Character();

    [Template(ActorConstant.ENEMY_ROOT_PREFAB_PATH)]
    static GameObject Enemy()
    {
        var figure = new GameObject("Actor");
        figure.Add<SpriteRenderer>();
        // An enemy's root is not enlarged like a character's, so the factor 3 goes into the dot
        // size of the timelines instead. They are made anew for each call, unlike people.
        var actor = Animate<EnemyActor>(figure, BasicActions.OfEnemies(DOT * ActorConstant.DEFAULT_SCALE.X));
        (actor.boxCollider2D, actor.spriteIndexMaterial) = (figure.Add<HitBox>(), dots);
        Equip(figure);
        // Effects are made for the size of dot figures, and so is the shadow.
        figure.Get<ActorAttachment>()!.attachmentRoot.LocalScale = ActorConstant.DEFAULT_SCALE;
        var root = Root(actor);
        actor.actorAnimator.actorShadow!.Transform.LocalScale = new Vector3(5.5f, 4.5f, 1);
        return root;
    }

    /// <summary>What actors of the world carry beside their own.</summary>
    static void Equip(GameObject figure)
    {
        // Each figure gets materials of its own, unlike dots, so that setting one figure's outline
        // leaves the others alone.
        var look = figure.Add<SelectionEffect>();
        (look.SelectionMaterialInstance, look.SpriteAnimSelectionMaterialInstance, look.AuraMaterial) = (
            new Material("Orvane/SelectionOutline"),
            new Material("Orvane/SelectionOutline"),
            new Material("Orvane/Aura")
        );
        var marks = figure.Add<ActorAttachment>();
        // Hangs below the figure so that the marks go along with it; Enemy scales this root and so
        // needs Equip to have run.
        marks.attachmentRoot = new GameObject("Attachments").SetParent(figure, false).Transform;
        (marks.popUpPrefabR, marks.popUpButtomPrefabR, marks.popUpPrefabL, marks.popUpButtomPrefabL) = (
            PopUps.Right,
            PopUps.RightBelow,
            PopUps.Left,
            PopUps.LeftBelow
        );
        (marks.damagePrefab, marks.ParamPrefab, marks.namePrefab, marks.counterPrefab, marks.rankupPrefab) = (
            PopUps.Damage,
            PopUps.Parameters,
            PopUps.EnemyName,
            PopUps.Counter,
            PopUps.RightBelow
        );
        (marks.inspirationPrefab, marks.overDrivePrefab, marks.overDriveAttackPrefab, marks.overDriveFillingPrefab) = (
            PopUps.Inspiration,
            PopUps.OverDrive,
            PopUps.OverDriveAttack,
            PopUps.OverDriveFilling
        );
    }

    [Template(SMALL)]
    static GameObject Small() => OnScreen(2);

    [Template(LARGE)]
    internal static GameObject Large() => OnScreen(3);

    /// <param name="dot">The size of a dot in pixels of the screen.</param>
    static GameObject OnScreen(int dot)
    {
        var figure = GameObject.Ui("Actor");
        // 48 dots of 2 pixels give 96 a side for Small, dots of 3 give 144 for Large.
        figure.Rect.SizeDelta = new Vector2(FRAME * dot);
        var image = figure.Add<Image>();
        (image.IsTarget, image.Enabled) = (false, false);
        // The shared people are measured in DOT and do not fit here: these timelines count in
        // pixels of the screen.
        var actor = Animate<CharacterActor>(figure, BasicActions.OfPeople(dot));
        (actor.image, actor.imageIndexMaterial) = (image, dots);

        var root = GameObject.Ui(nameof(UICharacter));
        root.Rect.SizeDelta = figure.Rect.SizeDelta;
        root.Add<UICharacter>().actor = actor;
        figure.SetParent(root, false);
        return root;
    }

    static GameObject Root(ActorAbstract actor)
    {
        var root = new GameObject("Root");
        root.Add<ActorMove>();
        root.Add<ActorMoveController>();
        var shadow = Shadow(actor.Transform);
        actor.actorAnimator.actorShadow = shadow;
        var prints = root.Add<FootPrint>();
        (prints.Enabled, prints.prefab, prints.shadowTransform, prints.root) = (false, Templates.Get(FOOT_PRINT)!, shadow.Transform, root);
        // Figure and shadow must be siblings, because ActorShadow copies the figure's local
        // position. The figure must also hang directly below the root, since ActorAbstract mirrors
        // its immediate parent.
        shadow.GameObject.SetParent(root, false);
        actor.GameObject.SetParent(root, false);
        return root;
    }

    [Template(FOOT_PRINT)]
    static GameObject FootPrint()
    {
        var root = new GameObject("FootPrint");
        root.Add<SpriteRenderer>();
        (root.Add<FootPrintObject>().vSprite, root.Get<FootPrintObject>()!.hSprite) = (ShadowPictures.StepUp, ShadowPictures.StepAside);
        root.Transform.LocalScale = ActorConstant.DEFAULT_SCALE;
        return root;
    }

    static ActorShadow Shadow(Transform followed)
    {
        var thing = new GameObject("Shadow");
        var renderer = thing.Add<SpriteRenderer>();
        var shadow = thing.Add<ActorShadow>();
        (shadow.spriteRenderer, shadow.parentTransform) = (renderer, followed);
        (shadow.smallShadow, shadow.middleShadow, shadow.largeShadow) = (ShadowPictures.Small, ShadowPictures.Middle, ShadowPictures.Large);
        // Agrees with diffY, which starts at 0 as for the medium picture.
        renderer.Sprite = shadow.middleShadow;
        return shadow;
    }

    /// <summary>
    /// The entries of actions must stand in the order of ActorAction, whose numbers serve as the
    /// index into basicAction.
    /// </summary>
    static T Animate<T>(GameObject figure, Timeline?[] actions)
        where T : ActorAbstract, new()
    {
        var actor = figure.Add<T>();
        actor.basicAction = actions;
        actor.director = figure.Add<TimelineDirector>();
        actor.actorAnimator = figure.Add<ActorAnimator>();
        AddTweens(actor.actorAnimator);
        return actor;
    }

    /// <summary>What the tween tracks drive; all are off until a clip starts them.</summary>
    static void AddTweens(AnimatorAbstract animator)
    {
        (animator.tweenAxisPosX, animator.tweenAxisPosY, animator.tweenAxisPosZ, animator.tweenAxisPosXY) = (
            Move(Axes.X),
            Move(Axes.Y),
            Move(Axes.Z),
            Move(Axes.XY)
        );
        (animator.tweenAxisScaleX, animator.tweenAxisScaleY, animator.tweenAxisScaleXY) = (Scale(Axes.X), Scale(Axes.Y), Scale(Axes.XY));
        (animator.tweenRotate, animator.tweenEmissiveColor) = (Add<TweenRotate>(), Add<TweenEmissiveColor>());

        T Add<T>()
            where T : TweenComponent, new()
        {
            var tween = animator.GameObject.Add<T>();
            tween.Enabled = false;
            return tween;
        }

        // Several components of this type sit on one object and differ just in Axes, so they are
        // kept in the animator's fields and cannot be told apart by type.
        TweenAxisPos Move(Axes axes)
        {
            var tween = Add<TweenAxisPos>();
            tween.Axes = axes;
            return tween;
        }

        TweenAxisScale Scale(Axes axes)
        {
            var tween = Add<TweenAxisScale>();
            tween.Axes = axes;
            return tween;
        }
    }
}
