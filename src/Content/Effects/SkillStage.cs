using System.Numerics;
using Orvane.Animation;
using Orvane.Battle;
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.Things;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Effects;

/// <summary>Packs what skills show: the actors' timelines, the effects, the paper weapons and the sprite mask.</summary>
static class SkillStage
{
    /// <summary>
    /// Side of a weapon's square cell. Divided by WEAPON_SIZE it gives about 301 pixels a unit, so
    /// a cell is shown 0.85 units wide whatever its pixel count.
    /// </summary>
    const int WEAPON_PIXELS = 256;

    /// <summary>In units of a figure, which is half a unit high.</summary>
    const float WEAPON_SIZE = 0.85f;

    public static void Pack(Production production)
    {
        // An array, since the shows are read several times below and a lazy query would compose
        // them anew on each pass.
        Show[] shows = [.. Repertoire.All.Select(entry => entry.Compose())];
        Timeline[] actions = [.. shows.Select(show => show.Finish())];
        // The fallback fills this set, so Press may read it only after that. A pair used later
        // would have no file, and CutoutSet.AddTo would fail to look it up.
        var common = new CutoutSet();
        var fallback = Repertoire.Fallback(common);
        // Shows may share a pair of piece and ink. Distinct is needed because Press ends in
        // ToDictionary, which throws on a repeated key.
        var files = Press(production, [.. shows.SelectMany(show => show.Cutouts.Used).Concat(common.Used).Distinct()]);

        foreach (var (show, action) in shows.Zip(actions))
        {
            if (show.Id != Repertoire.WITHOUT_TIMELINE)
                AddActions(production, action.Name, [action, .. show.Doubles.Select(one => one.Action)]);
            if (show.Id != Repertoire.WITHOUT_EFFECT)
                AddEffects(
                    BattleConstant.SKILL_EFFECT_PREFAB_EXTERNAL_PATH + show.Id,
                    show.Cutouts,
                    [show.Effect.Root, .. show.Doubles.Select(one => one.Effect)]
                );
        }
        AddActions(production, nameof(ActorAction.Ready), [Ready()]);
        AddWeapons(production);
        AddMask(production);

        // A bundle is packed by one stage, so the aura that shares the fallback's comes along here.
        AddEffects(EffectStage.COMMON, common, [fallback.Root]);
        EffectStage.Add(production, EffectStage.COMMON, "VfxAura", StateEffects.Aura);

        void AddEffects(string bundle, CutoutSet cutouts, GameObject[] templates) =>
            production
                .Bundles[bundle]
                .Add(writer =>
                {
                    var known = cutouts.AddTo(writer, files);
                    foreach (var template in templates)
                        writer.AddTemplate(template.Name, template, known);
                });
    }

    static Dictionary<(Piece, Ink), byte[]> Press(Production production, (Piece Piece, Ink Ink)[] cutouts)
    {
        var files = new byte[cutouts.Length][];
        // Each call fills only its own slot, so the calls may finish in any order and the Zip
        // below still pairs each cutout with its file.
        production.ForEach(cutouts.Length, i => files[i] = SheetPress.Press(cutouts[i].Piece.In(cutouts[i].Ink), production.Workshop));
        return cutouts.Zip(files).ToDictionary();
    }

    static void AddActions(Production production, string bundle, Timeline[] timelines) =>
        production
            .Bundles[BattleConstant.BATTLE_ACTOR_ANIMATION_ASSET_BUNDLE_PATH + bundle]
            .Add(writer =>
            {
                foreach (var timeline in timelines)
                    writer.AddData(timeline.Name, timeline);
            });

    /// <summary>A flourish for figures that are shown by themselves. It has frames only, so it suits figures of any size.</summary>
    static Timeline Ready() =>
        new ActionScore(ActorAction.Ready, 0)
            .Frames(0.12f, Show.STANDING, Show.DRAWN, Show.RAISED, Show.STRUCK, Show.AFTER, Show.READY)
            .Finish();

    /// <summary>The finest weapon of each type, upright; long ones turn around their grip.</summary>
    static void AddWeapons(Production production)
    {
        // The position in this array, from 0, picks a weapon's cell in the sheet and is also its
        // sprite's name. Leaving out a type inside the range would rename all that follow.
        BattleType[] types = [.. Enum.GetValues<BattleType>().Where(type => type is >= BattleType.Ken and <= BattleType.Tue)];
        var sheet = Sheet.Single(WeaponAnimator.FRAMES_PATH, "weapons", WEAPON_PIXELS * types.Length, WEAPON_PIXELS, canvas =>
        {
            var paper = new Paper(canvas);
            // Half a cell is added to reach the middle: weapon 2 is drawn around x = 640, and its
            // sprite below is cut from 512 to 768.
            foreach (var (i, type) in types.Index())
                using (paper.At((i + 0.5f) * WEAPON_PIXELS, WEAPON_PIXELS / 2, 1.6f, isMirrored: true))
                    Arsenal.Finest(type).Draw(paper);
        });
        byte[] file = SheetPress.Press(sheet, production.Workshop);
        production
            .Resources[WeaponAnimator.FRAMES_PATH]
            .Add(writer =>
            {
                int texture = writer.AddTexture("weapons_sheet", file, isShared: true);
                foreach (var (i, type) in types.Index())
                    writer.AddSprite(
                        i.ToString(),
                        texture,
                        new Rect(i * WEAPON_PIXELS, 0, WEAPON_PIXELS, WEAPON_PIXELS),
                        pivot: new Vector2(0.5f, Arsenal.Finest(type).IsLong ? 0.14f : 0.5f),
                        pixelsPerUnit: WEAPON_PIXELS / WEAPON_SIZE,
                        path: WeaponAnimator.FRAMES_PATH
                    );
            });
    }

    static void AddMask(Production production)
    {
        const int SIZE = 128;
        string bundle = string.Format(AssetConstant.SPRITE_MASK_ASSET_BUNDLE, TrackSamples.WAVE_MASK);
        var sheet = Sheet.Single(bundle, TrackSamples.WAVE_MASK, SIZE, SIZE, canvas =>
        {
            // Draws four waves at y = 16, 48, 80 and 112. The next step, 144, would be 16 in the
            // repeated texture, so the spacing holds across the edge; each wave also ends at the
            // height where it began, so its ends meet.
            for (int y = SIZE / 8; y < SIZE; y += SIZE / 4)
                new Paper(canvas).Line(Shape.Curve($"0,{y} 32,{y - 8} 64,{y} 96,{y + 8} 128,{y}"), SKColors.White, 9);
        }) with { IsTexture = true };
        byte[] file = SheetPress.Press(sheet, production.Workshop);
        production.Bundles[bundle].Add(writer => writer.AddTexture(TrackSamples.WAVE_MASK, file, wrapping: Wrapping.Repeat));
    }
}
