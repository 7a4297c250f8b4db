/*
 * Builds the master tables and the server tables for one calendar by sending a single draft
 * through all the row classes. Each step gets nothing but the draft, so whatever it needs from
 * another step must already have been added there. Moving a line in Make can therefore leave a
 * later step without its rows.
 */
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>All tables of one day, in the order in which they build on each other.</summary>
public static class WorldRows
{
    /// <summary>
    /// Each call starts a new draft, so rows of one calendar do not mix with those of another.
    /// </summary>
    public static (Tables Master, ServerTables Server) Make(Calendar calendar)
    {
        var draft = new Draft(calendar);
        GrowthRows.Add(draft);
        ItemRows.Add(draft);
        EffectRows.Add(draft);
        SkillRows.Add(draft);
        EquipmentRows.Add(draft);
        CharacterRows.Add(draft);
        EnemyRows.Add(draft);
        AreaRows.Add(draft);
        new QuestRows(draft).Add();
        ExpeditionRows.Add(draft);
        CampaignRows.Add(draft);
        new EpisodeRows(draft).Add();
        new ShopRows(draft).Add();
        new GachaRows(draft).Add();
        new MissionRows(draft).Add();
        new LoginRows(draft).Add();
        NewsRows.Add(draft);
        // Has to come after AreaRows: AddHelp looks through the areas in the draft and makes help
        // pages for those that ask for one. Run earlier, it would find none and leave these pages
        // out without an error.
        new TextRows(draft).Add();
        StarterRows.Add(draft);
        // The tuple is evaluated from left to right, so Finish has run by the time Server is read.
        // Both come last, when all steps have added their rows.
        return (draft.Finish(), draft.Server);
    }
}
