/*
 * Hands the same two master tables to Pack, which writes them into one resource bundle, and to
 * KeyOf, which hashes their bytes so that changed rows run the stage again.
 */
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Content.Making;

/// <summary>The tables that the application carries: sounds and messages of the title.</summary>
static class BuiltInTables
{
    static ArrayContainer[] Of(Tables tables) => [tables.Of<Sound>(), tables.Of<Dialog>()];

    /// <summary>
    /// Hashes are joined in the order that Of lists.
    /// </summary>
    public static string KeyOf(Tables tables) => string.Concat(Of(tables).Select(table => Hash128.Of(table.ToBytes())));

    public static void Pack(Production production) =>
        production
            .Resources["tables"]
            .Add(writer =>
            {
                foreach (var table in Of(production.Master))
                    MasterTableAsset.Add(writer, table, MasterReferences.PATH);
            });
}
