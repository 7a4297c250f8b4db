using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>The chapters, and the areas with their symbols on the map and their opening times. An area that never closes has none.</summary>
static class AreaRows
{
    const int FirstAreaHelp = 40;

    public static void Add(Draft draft)
    {
        var day = draft.Calendar;
        for (int i = 0; i < QuestTexts.Chapters.Length; i++)
            draft.Add(
                new Chapter
                {
                    id = i + 1,
                    title = QuestTexts.Chapters[i],
                    sort_order = i + 1,
                }
            );
        int order = 0,
            help = FirstAreaHelp;
        foreach (var place in Atlas.Places)
        {
            int boss = place.Area switch
            {
                112 => 110004,
                204 => 110001,
                _ => 0,
            };
            draft.Add(
                new Symbol
                {
                    id = place.Area,
                    name = place.Name,
                    flavor_text = place.Text,
                    map_id = 10000,
                    x = place.X - Atlas.Middle.X,
                    y = place.Y - Atlas.Middle.Y,
                    illust_category = boss > 0 ? IllustCategory.Enemy : IllustCategory.Object,
                    illust = boss > 0 ? boss : place.Area,
                }
            );
            var area = draft.Add(
                new Area
                {
                    id = place.Area,
                    name = place.Name,
                    sort_order = ++order,
                    quest_category = place.Category,
                    list_banner = place.Area,
                    symbol_id = place.Area,
                }
            );
            if (place.Category == QuestCategory.Main)
                area.chapter_id = (place.Area - 101) / 4 + 1;
            else
                // The attic has the help of the trapdoor: both ask for a ticket.
                area.screen_in_help_id = place.Area == 602 ? help - 1 : help++;
        }

        var fair = draft.Get<Area>(201);
        (fair.start_at, fair.end_at) = day.Fair;
        (fair.event_point_id, fair.shop_id, fair.event_mission_tab_id) = (ItemRows.NightFairPoint, ShopRows.FairShop, MissionRows.FairTab);
        var pharmacy = draft.Get<Area>(202);
        (pharmacy.event_point_id, pharmacy.shop_id, pharmacy.event_mission_tab_id) = (
            ItemRows.PharmacyPoint,
            ShopRows.PharmacyShop,
            MissionRows.PharmacyTab
        );
        var laundry = draft.Get<Area>(203);
        (laundry.start_at, laundry.end_at) = day.Laundry;
        (laundry.event_point_id, laundry.shop_id, laundry.event_mission_tab_id) = (
            ItemRows.LaundryPoint,
            ShopRows.LaundryShop,
            MissionRows.LaundryTab
        );
        var suitor = draft.Get<Area>(204);
        (suitor.start_at, suitor.end_at) = day.Suitor;
        var stop = draft.Get<Area>(205);
        (stop.start_at, stop.end_at) = day.Stop;

        Limit(301, 5);
        Limit(302, 3);
        Limit(303, 3);
        draft.Get<Area>(302).open_days_of_week =
        [
            (int)Model.Master.DayOfWeek.Mon,
            (int)Model.Master.DayOfWeek.Wed,
            (int)Model.Master.DayOfWeek.Fri,
        ];
        (draft.Get<Area>(302).quest_key_id, draft.Get<Area>(302).quest_key_quantity) = (ItemRows.TreasureKey, 1);
        draft.Get<Area>(303).open_days_of_week = [(int)Model.Master.DayOfWeek.Sat, (int)Model.Master.DayOfWeek.Sun];
        (draft.Get<Area>(303).quest_key_id, draft.Get<Area>(303).quest_key_quantity) = (ItemRows.FairKey, 1);

        void Limit(int id, int clears)
        {
            var area = draft.Get<Area>(id);
            (area.daily_clear_limit, area.overflow_limit, area.overflow_jewel) = (clears, 3, 50);
        }
    }
}
