/*
 * Defines the item ids that other rows refer to and writes the items themselves into the draft.
 * The public Add goes through them kind by kind, with AddMaterials and AddExpiring for the larger
 * groups, and all of them end in the generic Add, which sets id, icon and name and puts the text
 * together. That text closes with a line from UseOf, which looks at the finished row, its type
 * first and then its id. An id that UseOf doesn't know can stop the whole build with an exception.
 */
using Orvane.Content.Cast;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Content.Rows;

/// <summary>Everything that lies in the bag or is kept as a number.</summary>
static class ItemRows
{
    public const int PaidJewel = RewardConstant.PAID_JEWEL_ID,
        FreeJewel = RewardConstant.FREE_JEWEL_ID,
        Aurum = RewardConstant.AURUM_ID,
        Stamina = RewardConstant.STAMINA_ID,
        GuildPoint = RewardConstant.GUILD_POINT_ID;
    public const int WhiteCrystal = RewardConstant.WHITE_CRYSTAL_ID,
        NightFairPoint = 860002,
        PharmacyPoint = 860003,
        LaundryPoint = 860004;
    /// <summary>
    /// SmallPotion and FirstFood are the first ids of a run: potions take 840001 to 840003 and
    /// foods 850001 to 850005.
    /// </summary>
    public const int ReturnTicket = Model.ExpeditionFormula.RETURN_TICKET_ID,
        SmallPotion = 840001,
        FirstFood = 850001;
    /// <summary>
    /// GachaRows charges these on its buttons, and UseOf tells two of them apart from the rest by
    /// id.
    /// </summary>
    public const int DrawTicket = 820001,
        WeaponTicket = 820002,
        PetalTicket = 820003,
        FarewellTicket = 820004;
    public const int TreasureKey = 870001,
        FairKey = 870002,
        TrapdoorTicket = 880001,
        AtticTicket = 880002;

    /// <summary>
    /// Each family takes four numbers, so grade runs from 0 to 3: family 1, grade 1 is 800006. A
    /// grade of 4 would fall on the next family's first id.
    /// </summary>
    public static int SkillMaterialId(int family, int grade) => 800001 + family * 4 + grade;

    /// <summary>A material of evolution: category from 1 to 6, line from 1 to 3, rarity from B to Ss.</summary>
    public static int MaterialId(int category, int line, Rarity rarity) => 810000 + ((int)rarity - 1) * 1000 + category * 100 + line;

    public static void Add(Draft draft)
    {
        // These have nothing beyond id, icon, name and text, so no row is passed and the generic
        // Add creates one.
        Add<GeneralResource>(draft, PaidJewel, "有償ジュエル", "お金とひきかえに届く宝石。光り方が、少しだけ律儀。");
        Add<GeneralResource>(draft, FreeJewel, "ジュエル", "拍手が固まると、こういう石になる。");
        Add<GeneralResource>(draft, Aurum, "オーラム", "金色の紙でできた小銭。風の強い日は要注意。");
        Add<GeneralResource>(draft, Stamina, "スタミナ", "舞台に立つ元気。寝れば、だいたい戻る。");
        Add<GeneralResource>(draft, GuildPoint, "ギルドポイント", "仲間どうしの貸し借りを数える豆。");

        // Counted up inside each initializer, so the order of the list is the order of sorting,
        // from 1. The foods use it again after a reset.
        int order = 0;
        foreach (
            var (id, name, text, price) in new[]
            {
                (Model.DojoFormula.BRONZE_GENERAL_PIECE_ID, "A汎用ピース", "通行人その一にだって、物語はある。", 100),
                (Model.DojoFormula.SILVER_GENERAL_PIECE_ID, "S汎用ピース", "名わき役の胸もとに、ぴたりとはまる紙片。", 200),
                (Model.DojoFormula.GOLD_GENERAL_PIECE_ID, "SS汎用ピース", "どの主役にもなれる紙片。まだ、どの主役でもない。", 500),
            }
        )
            Add(draft, id, name, text, new GeneralPiece { selling_price = price, sort_order = ++order });

        AddMaterials(draft);

        Add(
            draft,
            ReturnTicket,
            "帰りの切符",
            "遠征先のだれかに届くと、「夕飯だよ」の声に変わる。",
            new ReturnTicket { max_quantity = 999, sort_order = 1 }
        );
        Add(
            draft,
            SmallPotion,
            "麦茶・小",
            "やかんで煮出した、楽屋の味。",
            new StaminaPotion
            {
                max_quantity = 999,
                value = 10,
                sort_order = 1,
            }
        );
        Add(
            draft,
            SmallPotion + 1,
            "麦茶・中",
            "氷がふたつ、からんと鳴る。",
            new StaminaPotion
            {
                max_quantity = 999,
                value = 50,
                sort_order = 2,
            }
        );
        Add(
            draft,
            SmallPotion + 2,
            "麦茶・大",
            "ひと口ごとに、夏が始まる。",
            new StaminaPotion
            {
                max_quantity = 999,
                value = 100,
                sort_order = 3,
            }
        );

        order = 0;
        // The id argument is evaluated before the initializer raises order, so the first food gets
        // id 850001 and sort order 1. Raising order any earlier would move every food id by one.
        foreach (
            var (name, text, value, price) in new[]
            {
                ("塩むすび", "稽古のあいまに、片手で。", 900, 500),
                ("のり弁当", "ふたの裏に、海苔が半分ついてくる。", 2700, 1400),
                ("楽屋うどん", "鼻が赤くなるまで冷めない。", 5400, 2700),
                ("大入りちらし", "満員の日だけ作られるので、めったに食べられない。", 13500, 6500),
                ("千秋楽の重箱", "一段目は昨日、二段目は今日、三段目はまだ開けないで。", 45000, 20000),
            }
        )
            Add(
                draft,
                FirstFood + order,
                name,
                text,
                new Food
                {
                    max_quantity = 999,
                    value = value,
                    required_aurum = price,
                    sort_order = ++order,
                }
            );

        var day = draft.Calendar;
        // The fair and laundry points expire when their exchange closes, taken from the same
        // calendar, so moving the exchange moves them along. The other two carry 0 in place of a
        // date.
        AddExpiring<EventPoint>(
            draft,
            [
                (WhiteCrystal, "白い結晶", "手放したピースが、静かに固まったもの。なかに、せりふがひとつ眠っている。", 0),
                (NightFairPoint, "夜祭りの木札", "からくり横丁で使える札。裏は占い。だいたい「待て」。", day.FairExchange.To),
                (PharmacyPoint, "夢の処方箋", "胡蝶の薬局で引きかえ。字は、だれにも読めない。", 0),
                (LaundryPoint, "竜の石けん", "大洗濯のおすそわけ。使いかけ、歯型つき。", day.LaundryExchange.To),
            ]
        );
        // PetalTicket ends with day.Seats and FarewellTicket with day.Suitor, the very windows of
        // the gacha pages that accept them, so ticket and page close together.
        AddExpiring<GachaTicket>(
            draft,
            [
                (DrawTicket, "招待状", "一枚で一人。だれが来るかは、封を切ってのお楽しみ。", 0),
                (WeaponTicket, "特別招待状", "金の縁どり。S以上のだれかが、照れながら、かならず来る。", 0),
                (PetalTicket, "花の招待状", "花びらが一枚はさんである。散る前に、どうぞ。", day.Seats.To),
                (FarewellTicket, "七夜かぎりの招待状", "日付のところに、小さな字で「急いで」。", day.Suitor.To),
            ]
        );
        AddExpiring<QuestKey>(
            draft,
            [
                (TreasureKey, "裏方の鍵", "劇場の底の宝箱に合う。ほかの穴にも、だいたい合う。", 0),
                (FairKey, "屋台の木戸札", "平日でも屋台通りの灯りがつく、内緒の札。", 0),
            ]
        );
        AddExpiring<QuestTicket>(
            draft,
            [
                (TrapdoorTicket, "奈落の入場券", "半券は、戻ってきた人だけがもらえる。", 0),
                (AtticTicket, "天井の入場券", "高いところがこわくない方、と書いてある。", 0),
            ]
        );
    }

    static void AddMaterials(Draft draft)
    {
        int order = 0;
        // The position in the text decides the id, four lines to a family from the lowest grade
        // up, while the rarity is read from the second column and must match a Rarity name
        // exactly. A line inserted in the middle renumbers all that follow.
        foreach (string[] cells in TextTable.Read(EquipmentTexts.SkillMaterials, 3))
        {
            var rarity = Enum.Parse<Rarity>(cells[1]);
            // Worked out before the initializer raises order. The sixth line has order 5, so it
            // becomes family 1, grade 1, with id 800006, price 50 << 1 = 100 and sort order 6.
            int id = SkillMaterialId(order / 4, order % 4);
            Add(
                draft,
                id,
                cells[0],
                cells[2],
                new SkillMaterial
                {
                    rarity = rarity,
                    selling_price = 50 << order % 4,
                    sort_order = ++order,
                }
            );
        }

        for (int category = 1; category <= 6; category++)
        {
            var (family, lines) = EquipmentTexts.Materials[category - 1];
            draft.Add(
                new EquipmentMaterialCategory
                {
                    id = category,
                    name = family,
                    sort_order = category,
                }
            );
            int place = 0;
            foreach (string[] cells in TextTable.Read(lines, 2))
            {
                var rarity = (Rarity)(place % 4 + 2);
                int line = place / 4 + 1;
                Add(
                    draft,
                    MaterialId(category, line, rarity),
                    cells[0],
                    cells[1],
                    new EquipmentMaterial
                    {
                        equipment_material_category_id = category,
                        rarity = rarity,
                        selling_price = 20 * (int)Math.Pow(3, place % 4),
                        sort_order = category * 100 + place++,
                    }
                );
            }
        }
        // Readers want the lowest rarity of all families first.
        draft.All<EquipmentMaterial>().Sort((a, b) => a.id.CompareTo(b.id));
    }

    /// <summary>
    /// The sort order follows the array and starts at 1 for each call. WhiteCrystal alone may pile
    /// up to MAX_AMOUNT, the rest stop at MAX_STACK.
    /// </summary>
    static void AddExpiring<T>(Draft draft, (int Id, string Name, string Text, int Ends)[] items)
        where T : ExpiringItemModel, new()
    {
        int order = 0;
        foreach (var (id, name, text, ends) in items)
            Add(
                draft,
                id,
                name,
                text,
                new T
                {
                    max_quantity = id == WhiteCrystal ? RewardConstant.MAX_AMOUNT : RewardConstant.MAX_STACK,
                    expired_at = ends,
                    sort_order = ++order,
                }
            );
    }

    static void Add<T>(Draft draft, int id, string name, string text, T? row = null)
        where T : ItemModel, new()
    {
        // Id and name have to be set before UseOf runs, since it chooses by id and cuts the rarity
        // out of a general piece's name. Values such as a potion's must already be in the row that
        // the caller passes.
        row ??= new T();
        (row.id, row.icon, row.name) = (id, id, name);
        row.flavor_text = WithUse(text, UseOf(row));
        draft.Add(row);
    }

    /// <summary>A description, and below it what the thing is for.</summary>
    public static string WithUse(string text, string use) => $"{text}\n〔{use}〕";

    /// <summary>
    /// Types with a use of their own are matched first; resources, event points, keys and quest
    /// tickets fall through to the ids. A new id among those needs a case here, or the build
    /// throws. A new gacha ticket raises no error but gets the login bonus text. For a general
    /// piece the common ending is cut from the name, which leaves A, S or SS, so the name must end
    /// that way.
    /// </summary>
    static string UseOf(ItemModel row) =>
        row switch
        {
            GeneralPiece piece => $"{piece.name[..^"汎用ピース".Length]}スタイルの限界突破で、足りないピースの代わりになる",
            SkillMaterial => "技と術の覚醒に使う",
            EquipmentMaterial => "装備の進化に使う",
            Model.Master.ReturnTicket => "遠征中の仲間を、すぐに呼び戻す",
            StaminaPotion potion => $"スタミナを{potion.value}回復する",
            Food food => $"訓練のエネルギーを{food.value.Grouped()}回復する",
            GachaTicket => "ガチャに使う。"
                + row.id switch
                {
                    PetalTicket => "ショップの「花びら袋」に入っている",
                    FarewellTicket => $"「{Atlas.Of(204).Name}」でもらえる",
                    _ => "ログインボーナスなどでもらえる",
                },
            _ => row.id switch
            {
                PaidJewel or FreeJewel => "ガチャやスタミナの回復に使う",
                Aurum => "強化や買いものに使う",
                Stamina => "バトルに出るときに使う",
                GuildPoint => "いまは、使い道がない",
                WhiteCrystal or PharmacyPoint => ExchangedAt(ShopRows.PharmacyShop),
                NightFairPoint => ExchangedAt(ShopRows.FairShop),
                LaundryPoint => ExchangedAt(ShopRows.LaundryShop),
                TreasureKey => Opens(302),
                FairKey => Opens(303),
                TrapdoorTicket => Enters(601),
                AtticTicket => Enters(602),
                _ => throw new InvalidOperationException($"Say what {row.name} ({row.id}) is for."),
            },
        };

    static string ExchangedAt(int shop) => $"交換所の「{Titles.OfShop(shop)}」で、品と交換する";

    /// <summary>
    /// The area's name is looked up, not written out, so the text follows a renaming in Atlas.
    /// </summary>
    static string Opens(int area) => $"閉まっている日でも「{Atlas.Of(area).Name}」に入れる";

    static string Enters(int area) => $"「{Atlas.Of(area).Name}」への入場に使う";
}
