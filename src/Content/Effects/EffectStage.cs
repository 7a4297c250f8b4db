using Orvane.Content.Making;

namespace Orvane.Content.Effects;

/// <summary>Packs the effects that hang on figures in battle.</summary>
static class EffectStage
{
    public static string Key => Sources.KeyOf("Effects", "Pictures/Paper");

    public static void Pack(Production production)
    {
        byte[] pieces = EffectPieces.Press(production.Workshop);
        foreach (var (name, make) in StateEffects.All)
            Add("prefab/effect/statuseffect/" + name, name, make);
        Add("prefab/effect/common", "VfxAura", StateEffects.Aura);

        void Add(string bundle, string name, Func<IReadOnlyDictionary<string, Sprite>, GameObject> make) =>
            production
                .Bundles[bundle]
                .Add(writer =>
                {
                    var known = new Dictionary<object, int>();
                    writer.AddTemplate(name, make(EffectPieces.AddTo(writer, pieces, known)), known);
                });
    }
}
