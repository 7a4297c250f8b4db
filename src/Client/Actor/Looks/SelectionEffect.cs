/*
 * Swaps the material of a figure between its normal one, an outlined copy, an effect material and
 * an aura. Initialize records the current material as the normal one, so it must run before
 * another look is applied. After that Selection, UpdateSpriteEffect and SetAura put their material
 * on through Shown, which writes to the puppet if there is one and to the sprite renderer
 * otherwise. The looks are not stacked: the last one set is the one seen.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Effect;
using R3;

namespace Orvane;

/// <summary>Other looks of a figure: outlined, lit by an aura, or covered by an effect for a time.</summary>
public sealed class SelectionEffect : Component
{
    const string AURA = "VfxAura";
    static readonly ShaderProperty SelectionOutlineColor = "_OutlineColor",
        SelectionScale = "_Scale",
        SelectionCLUT = ActorConstant.CLUT_MATERIAL_PATH;

    public Material SelectionMaterialInstance = null!,
        SpriteAnimSelectionMaterialInstance = null!,
        AuraMaterial = null!;

    readonly SerialDisposable effectEnd = new();
    Material? SelectionMaterial,
        normalMaterial;
    Texture? clutTexture;
    GameObject? auraObject;
    bool isSelection;

    /// <summary>The figure's own material, also while another look covers it.</summary>
    public Material? NormalMaterial => normalMaterial;

    /// <summary>Of a figure built of parts, the material of its solid pieces.</summary>
    Material Shown
    {
        get => Puppet?.Materials[PuppetRoot.MIX] ?? Need<SpriteRenderer>().Material;
        set
        {
            if (Puppet is { } puppet)
                puppet.Materials[PuppetRoot.MIX] = value;
            else
                Need<SpriteRenderer>().Material = value;
        }
    }

    /// <summary>
    /// Searched for on every use, so a puppet that is added or replaced later is still found.
    /// </summary>
    PuppetRoot? Puppet => GetInChildren<PuppetRoot>(true);

    /// <summary>For figures with a palette.</summary>
    public void Initialize(Texture? clutTex, float scale, Color color)
    {
        clutTexture = clutTex;
        Initialize(SelectionMaterialInstance, scale, color);
        SelectionMaterial!.Set(SelectionCLUT, clutTex);
    }

    public void Initialize(float scale, Color color) => Initialize(SpriteAnimSelectionMaterialInstance, scale, color);

    void Initialize(Material original, float scale, Color color)
    {
        normalMaterial = Shown;
        // A copy, so that outline colour and scale can differ from figure to figure.
        SelectionMaterial = new Material(original);
        UpdateSelectionColor(scale, color);
    }

    public void UpdateSelectionColor(float scale, Color color)
    {
        SelectionMaterial?.Set(SelectionOutlineColor, color);
        SelectionMaterial?.Set(SelectionScale, scale);
    }

    public bool IsSelection() => isSelection;

    public void Selection(bool sel)
    {
        isSelection = sel;
        UpdateMaterial();
    }

    public void UpdateMaterial() => Show(isSelection ? SelectionMaterial : normalMaterial);

    void Show(Material? material)
    {
        // Before Initialize both materials are null, and a selection then only sets the flag.
        if (material == null)
            return;
        material.Set(SelectionCLUT, clutTexture);
        Shown = material;
    }

    /// <summary>Covers the figure for so many seconds.</summary>
    public void UpdateSpriteEffect(Material spriteMaterial, float duration)
    {
        Show(spriteMaterial);
        // Assigning a new timer disposes the running one: a 2 s effect started 1 s into another
        // lasts its full 2 s, because the earlier end no longer uncovers the figure or destroys
        // the effect material.
        effectEnd.Disposable = Observable
            .Timer(TimeSpan.FromSeconds(duration), FrameTimers.Scaled)
            .Subscribe(_ =>
            {
                Show(normalMaterial);
                SpriteEffectManager.I.DestroyEffectMaterial();
            });
    }

    public void SetAura(bool isON)
    {
        if (isON && auraObject == null)
        {
            // Set directly and not by Show, so the palette is not written into AuraMaterial.
            Shown = AuraMaterial;
            auraObject = EffectPlayer.Play(BattleEffectInfo.I.GetEffectInfo(AURA), GameObject);
            if (auraObject != null)
                auraObject.Transform.LocalPosition = new Vector3(0, 0, 1);
        }
        else if (!isON && auraObject != null)
        {
            // The effect object may already be gone by now, hence the check before it is
            // destroyed.
            auraObject.Alive()?.Destroy();
            auraObject = null;
            Show(normalMaterial);
        }
    }

    /// <summary>
    /// Drops a pending timer, whose callback would otherwise reach for the renderer of a destroyed
    /// figure.
    /// </summary>
    protected override void OnDestroyed() => effectEnd.Dispose();
}
