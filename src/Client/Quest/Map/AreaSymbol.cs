using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Quest;

/// <summary>An area on the map: a landmark or a living boss, which folds up and down like a page of a pop-up book.</summary>
public sealed partial class AreaSymbol : QuestAnimationBase
{
    public const string ENEMY_APPEAR_SOUND_EFFECT_NAME = "se_worldmap_boss_emergence",
        OBJECT_APPEAR_SOUND_EFFECT_NAME = "se_worldmap_place_emergence";

    const float ENEMY_SCALE = 0.03f;

    /// <summary>Bosses are drawn to fill a battlefield; on the map they must fit below the header and beside the party.</summary>
    const float ENEMY_MAX_HEIGHT = 2.7f;

    [Inject]
    SpriteLoader spriteLoader = null!;

    public SpriteRenderer spriteRenderer = null!;
    public HitBox collider2d = null!;
    public AddAction addAction = null!;
    public ParticleSystem scraps = null!;

    string appearSoundEffectName = OBJECT_APPEAR_SOUND_EFFECT_NAME;

    public Action? TapAction { get; set; }
    public int Id { get; private set; }
    public bool IsAppear { get; private set; } = true;

    public static string BundleOf(Symbol symbol) =>
        symbol.illust_category == IllustCategory.Enemy
            ? ActorConstant.ENEMY_SAPJ_EXTERNAL_DIR + symbol.illust
            : string.Format(AssetConstant.QUEST_SYMBOL_ASSET_BUNDLE, symbol.illust);

    public override void Initialize()
    {
        base.Initialize();
        addAction.OnTapAction(() => TapAction?.Invoke());
    }

    public void SetSymbolSprite(int illustId) =>
        spriteLoader.Set(
            spriteRenderer,
            string.Format(AssetConstant.QUEST_SYMBOL_ASSET_BUNDLE, illustId),
            string.Format(AssetConstant.QUEST_SYMBOL_IMGAE_FILE, illustId),
            () => FitCollider(spriteRenderer.Sprite?.Bounds.Size ?? Vector2.One)
        );

    void SetEnemy(Symbol symbol)
    {
        spriteRenderer.Enabled = false;
        appearSoundEffectName = ENEMY_APPEAR_SOUND_EFFECT_NAME;
        AssetBundleManager.I.Take<GameObject>(this, BundleOf(symbol), symbol.illust.ToString(), template =>
        {
            if (template != null)
                SetUpEnemyAnimation(GameObject.Instantiate(template, spriteRenderer.GameObject).Need<PuppetControl>());
        });
    }

    void SetUpEnemyAnimation(PuppetControl figure)
    {
        var cells = figure.Project!.CellMaps[0];
        var size = new Vector2(cells.Width, cells.Height) / SystemDefine.PIXEL_PER_UNIT;
        float fit = MathF.Min(1, ENEMY_MAX_HEIGHT / size.Y);
        figure.Transform.LocalScale *= new Vector3(ENEMY_SCALE * fit, ENEMY_SCALE * fit, 1);
        figure.Transform.LocalPosition = Vector3.Zero;
        figure.Build();
        FitCollider(size * fit);
    }

    /// <summary>Symbols stand on their position.</summary>
    void FitCollider(Vector2 size) => (collider2d.Size, collider2d.Offset) = (size, new Vector2(0, size.Y / 2));

    public void NewAppear(Action? callback)
    {
        Show(playSoundEffect: true);
        AnimationStart("NewAppear", callback);
    }

    public void SetAppear(bool appear, Action? callback, bool playSoundEffect)
    {
        if (appear == IsAppear)
            callback?.Invoke();
        else if (appear)
        {
            Show(playSoundEffect);
            AnimationStart("In", callback);
        }
        else
            Hide("Out", callback);
    }

    /// <summary>The end of a boss who was beaten for good.</summary>
    public void Vanish(Action callback)
    {
        MediaManager.I.PlaySE("se_enemy_death");
        Hide("Vanish", callback);
    }

    void Show(bool playSoundEffect)
    {
        IsAppear = collider2d.Enabled = true;
        spriteRenderer.GameObject.SetActive(true);
        if (playSoundEffect)
            MediaManager.I.PlaySE(appearSoundEffectName);
    }

    void Hide(string trigger, Action? callback)
    {
        IsAppear = collider2d.Enabled = false;
        AnimationStart(trigger, () =>
        {
            // It may have been shown again meanwhile.
            spriteRenderer.GameObject.SetActive(IsAppear);
            callback?.Invoke();
        });
    }

    [EventOperation]
    void ThrowScraps() => scraps.Play();

    public sealed class Factory(Context container)
    {
        public AreaSymbol Create(Transform parent, Vector3 position, Symbol symbol)
        {
            var made = container.Instantiate(Templates.Get(PATH)!, parent.GameObject).Need<AreaSymbol>();
            made.Name = $"Symbol{symbol.id}";
            made.Id = symbol.id;
            made.Transform.LocalPosition = position with { Z = BackgroundObjectUtil.ConvertObjectPositionZ(0) };
            if (symbol.illust_category == IllustCategory.Enemy)
                made.SetEnemy(symbol);
            else
                made.SetSymbolSprite(symbol.illust);
            return made;
        }
    }
}
