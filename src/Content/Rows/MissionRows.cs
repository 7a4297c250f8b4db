/*
 * Builds the missions from the text tables: a row for the draft and, beside it, a MissionGoal in
 * draft.Server.Missions that says which deed counts and how often. Add reads one table after
 * another, each with its own range of ids, and the generic Add writes both halves and returns the
 * goal so that callers can complete it. A last pass sets the quest that opens each goal. That pass
 * looks up Unlock and Area rows, so these must be in the draft before Add runs. RewardOf turns the
 * short reward words into types and ids, and LoginRows uses it too.
 */
using Orvane.Model.Master;
using Orvane.Model.ServerData;

namespace Orvane.Content.Rows;

/// <summary>What players are asked to do, what counts for it, and what they get.</summary>
sealed class MissionRows(Draft draft)
{
    /// <summary>
    /// The first three also stand as bare digits in the first column of Events, so renumbering a
    /// tab means changing that text as well. The lines of EventDaily name no tab; Add gives them
    /// FairDailyTab.
    /// </summary>
    public const int FairTab = 1,
        PharmacyTab = 2,
        LaundryTab = 3,
        FairDailyTab = 4;

    /// <summary>The number with which a word stands for something good of its kind.</summary>
    const int LongRoad = 5;

    /// <summary>
    /// Read once, when the object is built, and used for the times of the event tabs.
    /// </summary>
    readonly Calendar day = draft.Calendar;

    /// <summary>Title, task, deed, how often, reward.</summary>
    const string Daily = """
        おはようの一礼     | 劇場の木戸をくぐる           | Visit       | 1  | aurum 1000
        今日の初舞台       | クエストを1回クリア          | QuestClear  | 1  | aurum 1500
        拍手が三つ         | クエストを3回クリア          | QuestClear  | 3  | potion 1
        紙くずひろい       | 敵を10体たおす               | EnemyDefeat | 10 | aurum 1500
        大そうじの日       | 敵を30体たおす               | EnemyDefeat | 30 | jewel 10
        かん、かん、かん   | 装備を1回強化                | Enhancement | 1  | stone 1
        道場の雑巾がけ     | 訓練の成果を1回受け取る      | Training    | 1  | food 1
        行ってきます       | 遠征を1回終える              | Expedition  | 1  | ticket 1
        お使いメモ         | ショップで1回買いもの        | Purchase    | 1  | aurum 1000
        本日、大入り       | デイリーミッションを6つ達成  | MissionReceive | 6 | jewel 30
        メニューのエピソード | 未読のお話を1話読む       | Episode | 1 | jewel 10
        道場のスタイル強化 | 仲間のレベルを1上げる       | StyleLevel | 1 | jewel 10
        編成の空いた場所   | 副防具か装飾品を1つ着ける   | PlaceFilled | 1 | jewel 10
        """;

    /// <summary>
    /// Same columns as Daily. The count stands twice, in the task that players read and in the
    /// column that is counted, as in "10回" and 10; nothing compares them, so change both.
    /// </summary>
    const string Weekly = """
        週のはじめのせりふ | 4日、劇場に来る              | Visit       | 4   | jewel 30
        旅まわり十番       | クエストを10回クリア         | QuestClear  | 10  | jewel 20
        旅まわり三十番     | クエストを30回クリア         | QuestClear  | 30  | invite 1
        紙ふぶきの後かたづけ | 敵を100体たおす            | EnemyDefeat | 100 | aurum 20000
        鍛冶屋の常連       | 装備を10回強化               | Enhancement | 10  | stone 3
        一皮むける         | 装備を1回進化                | Evolution   | 1   | aurum 10000
        みやげ話           | 遠征を5回終える              | Expedition  | 5   | ticket 3
        千客万来           | ガチャで仲間を5人招く        | Draw        | 5   | jewel 30
        """;

    /// <summary>Fourteen ways to grow, five steps each; every step shows once the one before is paid. The last may bring something better.</summary>
    const string Total = """
        クエストを{0}回クリア   | QuestClear  | 5,30,100,300,1000     | 見習い、前座、二ツ目、真打ち、名人 | jewel
        敵を{0}体たおす         | EnemyDefeat | 30,200,1000,3000,10000 | 紙やぶり、紙くずし、紙ふぶき、紙なだれ、紙の神さま | aurum
        バトルに{0}回勝つ       | BattleWin   | 3,20,80,250,800       | 初陣の鉢巻、二重の鉢巻、勝ち名乗り、負け知らず、伝説の立ち回り | potion
        劇場に{0}日来る         | Visit       | 3,10,30,100,365       | 顔なじみ、指定席、名札つきの湯のみ、楽屋口の顔パス、劇場の柱 | invite
        仲間を{0}人招く         | Draw        | 5,30,100,300,1000     | 呼びかけ、呼びこみ、呼び太鼓、呼び水、呼ばれた星 | piece
        装備を{0}回強化         | Enhancement | 3,30,100,300,1000     | 槌の一打ち、槌の百打ち、火花の友、鉄の機嫌、金床の主 | stone
        装備を{0}回進化         | Evolution   | 1,5,20,50,100         | 脱皮、衣がえ、早替わり、七変化、百花繚乱 | material
        装備を{0}個売る         | Sale        | 5,30,100,300,1000     | 蔵出し、虫干し、大安売り、店じまい、また開店 | aurum
        訓練を{0}回受け取る     | Training    | 3,20,60,200,500       | 一汗、二汗、滝の汗、汗の虹、汗もかかず | food,feast
        遠征を{0}回終える       | Expedition  | 2,15,50,150,400       | ちょっとそこまで、となり町、山のむこう、地図のはし、地図のそと | ticket
        ショップで{0}回買う     | Purchase    | 2,15,50,150,400       | おつかい、常連、上得意、番頭も正座、店を継がないか | jewel
        ミッションを{0}個達成   | MissionReceive | 10,50,150,500,1500 | はなまる、二重まる、まるだらけ、まるの海、まるい地球 | jewel
        「エピソード」を{0}話読む | Episode | 1,3,6,12,24 | 楽屋の立ち聞き、楽屋の常連、楽屋の相談役、楽屋の生き字引、楽屋のぬし | jewel
        道場でレベルを{0}上げる | StyleLevel | 5,30,100,300,1000 | 入門、黒帯、師範代、師範、道場のぬし | jewel
        """;

    /// <summary>Tab, title, task, deed, how often, reward. Those that count points rise with their goal.</summary>
    const string Events = """
        1 | 木札の音がする     | 木札を100枚集める              | EventPoint  | 100   | potion 2
        1 | ふところが温かい   | 木札を500枚集める              | EventPoint  | 500   | jewel 30
        1 | 両手がふさがる     | 木札を1,500枚集める            | EventPoint  | 1500  | invite 1
        1 | 屋台ごとください   | 木札を4,000枚集める            | EventPoint  | 4000  | jewel 100
        1 | 祭りの顔役         | 木札を10,000枚集める           | EventPoint  | 10000 | best 5
        1 | 夜どおし歩く       | 夜祭りのあいだに20回クリア   | QuestClear  | 20    | accessory 1
        2 | 初診の方へ         | 夢の処方箋を100枚集める      | EventPoint  | 100   | food 3
        2 | 毎食後に           | 夢の処方箋を500枚集める      | EventPoint  | 500   | jewel 30
        2 | 寝る前に           | 夢の処方箋を2,000枚集める    | EventPoint  | 2000  | invite 1
        2 | 薬はいらない       | 夢の処方箋を8,000枚集める    | EventPoint  | 8000  | best 5
        2 | 薬師を呼んで       | ガチャで仲間を10人招く       | Draw        | 10    | healer 1
        2 | 眠れない店主       | バトルに30回勝つ             | BattleWin   | 30    | armor 1
        3 | 手が泡だらけ       | 竜の石けんを100個集める        | EventPoint  | 100   | potion 2
        3 | 腰が痛い           | 竜の石けんを500個集める        | EventPoint  | 500   | jewel 30
        3 | 川がきれいになった | 竜の石けんを2,000個集める      | EventPoint  | 2000  | invite 1
        3 | 竜が歌いだす       | 竜の石けんを8,000個集める      | EventPoint  | 8000  | best 5
        3 | しっぽまで洗う     | クエストを15回クリア         | QuestClear  | 15    | jewel 50
        3 | 干しざお代         | 遠征を3回終える              | Expedition  | 3     | ticket 2
        """;

    /// <summary>
    /// Two deeds appear twice with different counts, such as 2 and 4 cleared quests. These are
    /// separate missions without a PreviousMissionId, unlike the steps of Total, so they do not
    /// wait for one another.
    /// </summary>
    const string EventDaily = """
        のれんをくぐる     | 祭りの日に劇場へ来る         | Visit       | 1  | aurum 2000
        ひと回りの縁日     | 祭りの日に2回クリア          | QuestClear  | 2  | potion 1
        的をはずさない     | 祭りの日に敵を15体たおす     | EnemyDefeat | 15 | stamina 10
        もう一軒だけ       | 祭りの日に4回クリア          | QuestClear  | 4  | food 1
        射的屋、泣く       | 祭りの日に敵を40体たおす     | EnemyDefeat | 40 | jewel 10
        締めのうどん       | 祭りの日に1回買いもの        | Purchase    | 1  | food 2
        """;

    /// <summary>
    /// Writes the missions in the order daily, weekly, total, event and daily event, and only then
    /// works out what opens them. Call it once for a draft, as the ids are fixed.
    /// </summary>
    public void Add()
    {
        // Raised before each use, so the thirteen daily missions get 1001 to 1013. The id also
        // steers the item for words of several kinds: food at 1007 gives FirstFood + 2, since 1007
        // % 3 is 2. Inserting a line therefore changes later ids and perhaps later rewards.
        int id = 1000;
        foreach (string[] c in TextTable.Read(Daily, 5))
        {
            var goal = Add(new DailyMission(), ++id, c[0], c[1], c[2], int.Parse(c[3]), c[4]);
            // A mission about receiving missions counts only daily ones here, which is what DAILY
            // notes. The similar line in Total leaves Subject alone, so OpenerOf treats that one
            // as open from the start.
            goal.Subject = goal.Deed == Deed.MissionReceive ? MissionGoal.DAILY : 0;
        }
        // Each table starts at a new thousand, which keeps the ranges apart as long as none
        // reaches a thousand lines.
        id = 2000;
        foreach (string[] c in TextTable.Read(Weekly, 5))
            Add(new WeeklyMission(), ++id, c[0], c[1], c[2], int.Parse(c[3]), c[4]);
        AddTotal();

        // The tabs take their times from the calendar, except the pharmacy, which runs from
        // AlwaysFrom to AlwaysTo. The names are what players see; the missions refer to the ids.
        Tab(FairTab, "夜祭り", day.Fair, false);
        Tab(PharmacyTab, "胡蝶の処方箋", (Calendar.AlwaysFrom, Calendar.AlwaysTo), false);
        Tab(LaundryTab, "竜の大洗濯", day.Laundry, false);
        // The only tab marked as daily, and it has its own run instead of sharing the fair's,
        // because its missions are EventDailyMission rows.
        Tab(FairDailyTab, "夜祭り・毎日", day.Run(-4, 1), true);
        id = 4000;
        // The whole line is passed on because the tab comes first and moves the other columns by
        // one compared with Daily.
        foreach (string[] c in TextTable.Read(Events, 6))
            AddEvent(++id, int.Parse(c[0]), c);
        id = 5000;
        foreach (string[] c in TextTable.Read(EventDaily, 5))
            Add(new EventDailyMission { event_mission_tab_id = FairDailyTab }, ++id, c[0], c[1], c[2], int.Parse(c[3]), c[4]);
        // This has to come last: OpenerOf reads Subject, which is set only after the generic Add
        // has returned. Run earlier, a point mission would look for an area with the wrong event
        // point.
        foreach (var goal in draft.Server.Missions)
            goal.OpenerQuestId = OpenerOf(goal);
    }

    /// <summary>The quest that opens what a mission asks for; 0 when it can be done from the start.</summary>
    int OpenerOf(MissionGoal goal) =>
        goal.Deed switch
        {
            Deed.Enhancement or Deed.Evolution or Deed.Sale => Unlocking(UnlockHelper.BLACKSMITH_FEATURE_NAME),
            Deed.Training => Unlocking(UnlockHelper.DOJO_LESSON_FEATURE_NAME),
            Deed.Expedition => Unlocking(UnlockHelper.DOJO_EXPEDITION_FEATURE_NAME),
            // Before that, a shop asks for jewels or money.
            Deed.Purchase => Unlocking(UnlockHelper.DAILY_SHOP_FEATURE_NAME),
            // With the shop's, there are enough daily missions.
            Deed.MissionReceive when goal.Subject == MissionGoal.DAILY => Unlocking(UnlockHelper.DAILY_SHOP_FEATURE_NAME),
            Deed.EventPoint => QuestRows.OpenerOf(draft.All<Area>().Find(area => area.event_point_id == goal.Subject)!.id),
            _ => 0,
        };

    /// <summary>
    /// Takes the first Unlock row with this feature name and returns its quest. The row has to
    /// exist: the "!" only quiets the compiler, and a missing row ends in a NullReferenceException.
    /// </summary>
    int Unlocking(string feature) => draft.All<Unlock>().Find(row => row.feature_to_unlock == feature)!.trigger_quest_id;

    /// <summary>
    /// Adds one tab. Priority falls as the id rises, so tab 1 gets 9 and tab 4 gets 6.
    /// </summary>
    void Tab(int id, string name, (int From, int To) run, bool isDaily) =>
        draft.Add(
            new EventMissionTab
            {
                id = id,
                name = name,
                start_at = run.From,
                end_at = run.To,
                is_daily = isDaily,
                priority = 10 - id,
            }
        );

    /// <summary>
    /// Makes a chain of missions from each line of Total, one for each goal. Fourteen lines of five
    /// goals give the ids 3001 to 3070.
    /// </summary>
    void AddTotal()
    {
        int id = 3000,
            way = 0;
        foreach (string[] c in TextTable.Read(Total, 5))
        {
            // The goals set the number of steps. There must be at least as many titles as goals,
            // or titles[step] runs out of range.
            int[] goals = [.. c[2].Split(',').Select(int.Parse)];
            // Titles are parted by the Japanese comma "、", goals and rewards by the plain one. The
            // rewards column holds one word, or two when the last step gives something else.
            string[] titles = c[3].Split('、'),
                rewards = c[4].Split(',');
            for (int step = 0; step < goals.Length; step++)
            {
                // The amount grows with the step: jewel gives 20, 40, 60, 80 and 100. The first
                // word sets the base even where the last step pays the second one, so "food,feast"
                // gives 2, 4, 6 and 8 food and then 10 feast. Words not listed start from 2.
                int quantity =
                    rewards[0] switch
                    {
                        "jewel" => 20,
                        "aurum" => 3000,
                        "potion" => 1,
                        "invite" => 1,
                        "food" => 2,
                        _ => 2,
                    } * (step + 1);
                // The goal is put into the task's {0} with its thousands grouped, so 1000 reads as
                // 1,000, and text and count cannot drift apart. As the task is a format string, a
                // literal brace in it would have to be doubled. The reward is put together again
                // as "word quantity", the form the generic Add splits.
                var goal = Add(
                    new TotalMission(),
                    ++id,
                    titles[step],
                    string.Format(c[0], goals[step].ToString("#,0")),
                    c[1],
                    goals[step],
                    $"{(step == goals.Length - 1 ? rewards[^1] : rewards[0])} {quantity}"
                );
                // Relies on the ids of a chain being consecutive: 3002 waits for 3001, while 3006
                // begins the next line and gets 0, meaning that nothing comes before it.
                goal.PreviousMissionId = step == 0 ? 0 : id - 1;
            }
            way++;
        }
    }

    /// <summary>
    /// Takes a full line of Events: tab, title, task, deed, count and reward in c[0] to c[5].
    /// </summary>
    void AddEvent(int id, int tab, string[] c)
    {
        // The deed is needed before the generic Add parses it again, because it decides the row's
        // condition type. The name must match a member of Deed exactly, case included, or
        // Enum.Parse throws.
        var deed = Enum.Parse<Deed>(c[3]);
        int goal = int.Parse(c[4]);
        // The count goes both into the row as condition_value2 and into the goal as Count. Both
        // come from the same variable, so that what is shown and what is counted agree.
        var numbers = Add(
            new EventMission
            {
                event_mission_tab_id = tab,
                condition_type = deed == Deed.EventPoint ? "event_point" : "count",
                condition_value2 = goal,
            },
            id,
            c[1],
            c[2],
            c[3],
            goal,
            c[5]
        );
        // Point missions must say whose points they count, and OpenerOf later finds the area
        // through the same id. The last arm takes every tab but the first two, so a further tab
        // with points of its own needs an arm here. Other deeds keep Subject as it is.
        if (deed == Deed.EventPoint)
            numbers.Subject = tab switch
            {
                FairTab => ItemRows.NightFairPoint,
                PharmacyTab => ItemRows.PharmacyPoint,
                _ => ItemRows.LaundryPoint,
            };
    }

    /// <summary>
    /// Every mission passes through here, whatever its kind. The caller may have filled in fields
    /// of its own, such as the tab; this adds the common ones, stores the row and creates the
    /// matching goal.
    /// </summary>
    MissionGoal Add<T>(T row, int id, string title, string task, string deed, int count, string reward)
        where T : MissionModel, new()
    {
        // Expects a word, one space and a number. For most missions the id then picks the item,
        // but the steps of Total use LongRoad, 5, so a potion is always SmallPotion + 1. Material
        // is the exception and keeps the id: 3031 gives MaterialId(2, 2, Rarity.A) and 3032 gives
        // MaterialId(3, 3, Rarity.A), so that the steps bring different kinds.
        string[] parts = reward.Split(' ');
        // Little else shows beginners that the first stories wait, that levels are raised by hand, and that everybody can wear more than
        // at the start: these stand at the top.
        bool isLesson = deed is nameof(Deed.Episode) or nameof(Deed.StyleLevel) or nameof(Deed.PlaceFilled);
        (row.id, row.summary, row.description, row.priority) = (id, title, task, isLesson ? 10000 : 10000 - id);
        // The steps of a long road bring more and more of the same grade.
        int kind = row is TotalMission && parts[0] != "material" ? LongRoad : id;
        (row.reward_type, row.reward_id) = RewardOf(parts[0], kind);
        row.reward_quantity = int.Parse(parts[1]);
        draft.Add(row);
        // MissionId ties the goal to its row. Subject, PreviousMissionId and OpenerQuestId are
        // left for the callers and the last pass in Add.
        var goal = new MissionGoal
        {
            MissionId = id,
            Deed = Enum.Parse<Deed>(deed),
            Count = count,
        };
        draft.Server.Missions.Add(goal);
        // This is the same object that was put in the list, so what a caller sets on it afterwards
        // also reaches draft.Server.Missions.
        return goal;
    }

    /// <summary>The thing behind a short word; where there are many of a kind, the number picks one.</summary>
    public static (RewardType, int) RewardOf(string word, int number) =>
        word switch
        {
            "jewel" => (RewardType.GeneralResource, ItemRows.FreeJewel),
            "aurum" => (RewardType.GeneralResource, ItemRows.Aurum),
            "potion" => (RewardType.StaminaPotion, ItemRows.SmallPotion + (number % 5 == 0 ? 1 : 0)),
            "food" => (RewardType.Food, ItemRows.FirstFood + number % 3),
            "feast" => (RewardType.Food, ItemRows.FirstFood + 3),
            "ticket" => (RewardType.ReturnTicket, ItemRows.ReturnTicket),
            "invite" => (RewardType.GachaTicket, ItemRows.DrawTicket),
            "special" => (RewardType.GachaTicket, ItemRows.WeaponTicket),
            "piece" => (RewardType.GeneralPiece, Model.DojoFormula.GeneralPiece(Rarity.A + number % 2)),
            "best" => (RewardType.GeneralPiece, Model.DojoFormula.GeneralPiece(Rarity.Ss)),
            "stone" => (RewardType.Weapon, Model.EquipmentConstant.WEAPON_MATERIAL_A_ID + number % 2 * 100_000),
            "material" => (RewardType.EquipmentMaterial, ItemRows.MaterialId(number % 6 + 1, number % 3 + 1, Rarity.A)),
            "stamina" => (RewardType.GeneralResource, ItemRows.Stamina),
            // An S style that heals the whole party. The later chapters want one, and no luck of the draws may withhold it.
            "healer" => (RewardType.Style, 320402),
            // Everybody begins with another of her styles. The calendar shows her at its end, and only a lucky draw brings her earlier.
            "lead" => (RewardType.Style, 210102),
            "armor" => (RewardType.MainArmor, EquipmentRows.ArmorId(ArmorType.Keiyoroi, Rarity.A, 0)),
            "helmet" => (RewardType.SubArmor, EquipmentRows.ArmorId(ArmorType.Kabuto, Rarity.A, 0)),
            "accessory" => (RewardType.Accessory, EquipmentRows.AccessoryId(Rarity.A, 1)),
            _ when word.StartsWith("formation") => (RewardType.Formation, int.Parse(word["formation".Length..])),
            "key" => (RewardType.QuestKey, ItemRows.TreasureKey),
            "skill" => (RewardType.SkillMaterial, ItemRows.SkillMaterialId(number % 3, 2)),
            _ => throw new ArgumentException($"No reward is called \"{word}\"."),
        };
}
