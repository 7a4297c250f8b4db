/*
 * Queues a template for each state effect in a bundle of its own, named by a path and the effect's
 * name. Pack walks through StateEffects.All and calls Add, which presses the scraps at once and
 * leaves a step with the bundle that adds the scraps and then the template made from them.
 */
using Orvane.Battle;
using Orvane.Content.Making;

namespace Orvane.Content.Effects;

/// <summary>Packs the effects that hang on figures in battle.</summary>
static class EffectStage
{
    public const string COMMON = "prefab/effect/common";

    public static string Key => Sources.KeyOf("Effects", "Pictures/Paper");

    public static void Pack(Production production)
    {
        foreach (var (name, make) in StateEffects.All)
            Add(production, BattleConstant.STATUS_EFFECT_EXTERNAL_PATH + name, name, make);
    }

    /// <summary>
    /// The pressed bytes are held by the queued step, so make only runs once the bundle calls it
    /// with a writer.
    /// </summary>
    public static void Add(Production production, string bundle, string name, Func<IReadOnlyDictionary<string, Sprite>, GameObject> make)
    {
        byte[] pieces = EffectPieces.Press(production.Workshop);
        production
            .Bundles[bundle]
            .Add(writer =>
            {
                // AddTo fills this map while the arguments are worked out, so it is complete when
                // AddTemplate gets it and can find the sprites that make has used.
                var known = new Dictionary<object, int>();
                writer.AddTemplate(name, make(EffectPieces.AddTo(writer, pieces, known)), known);
            });
    }
}
