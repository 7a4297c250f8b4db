using Orvane.Content.Cast;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

using Shop = Orvane.Model.Master.Shop;

/// <summary>The shops and what they sell.</summary>
sealed class ShopRows(Draft draft)
{
    public const int JewelShop = 1,
        DailyShop = 2,
        WeeklyShop = 3,
        SpecialShop = 4,
        FairShop = 11,
        PharmacyShop = 12,
        LaundryShop = 13;

    const int YenCurrency = 0;

    readonly Calendar day = draft.Calendar;
    int priority;

    public void Add()
    {
        Sale(Shop(JewelShop, ShopType.Jewel, Currency.PaidJewel), from: 0, to: 6);
        Shop(DailyShop, ShopType.Daily, Currency.Aurum);
        Sale(Shop(WeeklyShop, ShopType.Weekly, Currency.Aurum), from: 12, to: 19);
        // The special shop is closed in the last week of each season.
        var special = Shop(SpecialShop, ShopType.Special, Currency.Jewel);
        (special.start_at, special.end_at) = day.Run(-3, 21);
        Event(FairShop, day.FairExchange, ItemRows.NightFairPoint);
        Event(
            PharmacyShop,
            (Calendar.AlwaysFrom, Calendar.AlwaysTo),
            ItemRows.WhiteCrystal,
            ItemRows.PharmacyPoint,
            ItemRows.NightFairPoint
        );
        Event(LaundryShop, day.LaundryExchange, ItemRows.LaundryPoint);

        AddJewels();
        AddDaily();
        AddWeekly();
        AddSpecial();
        AddExchange(FairShop, 520103);
        AddExchange(PharmacyShop, 320403);
        AddExchange(LaundryShop, 610103);
    }

    Shop Shop(int id, ShopType type, Currency currency) =>
        draft.Add(
            new Shop
            {
                id = id,
                shop_type = type,
                banner = id,
                currency = currency,
                priority = 100 - id,
                ribbon_type = (int)ShopRibbon.Sale,
                start_at = Calendar.AlwaysFrom,
                end_at = Calendar.AlwaysTo,
            }
        );

    /// <summary>The mornings of the season between which a shop's ribbon shows. The last second counts, so it is the one before.</summary>
    void Sale(Shop shop, int from, int to) => (shop.ribbon_start_at, shop.ribbon_end_at) = (day.Morning(from), day.Morning(to) - 1);

    void Event(int id, (int From, int To) run, params List<int> points) =>
        draft.Add(
            new Shop
            {
                id = id,
                shop_type = ShopType.Event,
                banner = id,
                currency = Currency.EventPoint,
                currency_item_ids = points,
                priority = 100 - id,
                ribbon_type = (int)ShopRibbon.Sale2,
                start_at = run.From,
                end_at = run.To,
            }
        );

    ShopProduct Sell(
        int id,
        int shop,
        string name,
        string text,
        Currency currency,
        int price,
        params (RewardType Type, int Id, int Quantity)[] rewards
    ) =>
        draft.Add(
            new ShopProduct
            {
                id = id,
                shop_id = shop,
                name = name,
                description = text,
                currency = currency,
                price = price,
                purchase_limit_type = PurchaseLimitType.NoReset,
                start_at = Calendar.AlwaysFrom,
                end_at = Calendar.AlwaysTo,
                priority = 10000 - ++priority,
                rewards =
                [
                    .. rewards.Select(r => new ShopProductBase.Reward
                    {
                        type = (int)r.Type,
                        id = r.Id,
                        quantity = r.Quantity,
                    }),
                ],
            }
        );

    /// <summary>On the days of its shop's ribbon, a product makes room for the same one at a lower price.</summary>
    ShopProduct Reduce(ShopProduct product, int price, ShopRibbon ribbon)
    {
        var shop = draft.Get<Shop>(product.shop_id);
        var reduced = draft.Add(product.Clone());
        (reduced.id, reduced.price) = (product.id + ShopConstant.REDUCED, price);
        (reduced.original_price, reduced.ribbon_type) = (product.price, (int)ribbon);
        (reduced.start_at, reduced.end_at) = (shop.ribbon_start_at, shop.ribbon_end_at);
        (product.start_at, product.end_at) = day.IsBehind(shop.ribbon_start_at)
            ? (shop.ribbon_end_at + 1, Calendar.AlwaysTo)
            : (Calendar.AlwaysFrom, shop.ribbon_start_at - 1);
        return reduced;
    }

    void AddJewels()
    {
        int number = 0;
        foreach (
            var (name, text, yen, paid, free, limit) in new[]
            {
                ("ジュエル・ひとつまみ", "ためしに、てのひらへ。", 120, 60, 0, 0),
                ("ジュエル・小びん", "ふると、いい音がする。", 490, 240, 20, 0),
                ("ジュエル・巾着", "口ひもは、かた結びにしてあります。", 980, 480, 60, 0),
                ("ジュエル・手さげ", "指に食いこむ、うれしい重さ。", 1960, 980, 170, 0),
                ("ジュエル・風呂敷", "背おって帰る人が、毎日いる。", 4900, 2450, 650, 0),
                ("ジュエル・千両箱", "ふたを開けるとき、全員が「おお」と言う。", 9800, 4900, 1900, 0),
                ("月に一度の座布団", "毎月一枚まで。すわり心地と、おまけが自慢。", 980, 480, 520, 1),
                ("十四日間の前売り券", "買った次の日から十四日間、毎朝ジュエルが届く。", 1480, 740, 0, 1),
            }
        )
        {
            number++;
            List<(RewardType, int, int)> rewards = [(RewardType.GeneralResource, ItemRows.PaidJewel, paid)];
            if (free > 0)
                rewards.Add((RewardType.GeneralResource, ItemRows.FreeJewel, free));
            string contents = free > 0 ? $"有償 {paid:#,0}個 ＋ おまけ {free:#,0}個" : $"有償 {paid:#,0}個";
            var product = Sell(1000 + number, JewelShop, name, $"{contents}\n{text}", YenCurrency, yen, [.. rewards]);
            product.icon = product.id;
            SetStoreId(product, number);
            if (limit > 0)
                (product.purchase_limit_type, product.purchase_limit_count, product.purchase_limit_reset_day) = (
                    PurchaseLimitType.Monthly,
                    limit,
                    1
                );
            if (number == 3)
                SetStoreId(Reduce(product, 800, ShopRibbon.Sale), 9);
            if (number == 8)
                product.premium_login_bonus_id = LoginRows.Premium;
        }

        // The store knows one price for each.
        static void SetStoreId(ShopProduct product, int number) =>
            product.googleplay_product_id = product.itunes_product_id = $"orvane.jewel.{number:00}";
    }

    /// <summary>What the merchant says of his daily goods, in their order.</summary>
    const string DailyRemarks = """
        束ねたひもは、おまけじゃ。
        まとめて持つと、指が甘くなるぞ。
        きのうの天気なら、当たっとる。
        ほどけても、文句は言いっこなし。
        凧は別売り。風は、時価。
        蜘蛛とは、ちゃんと話がついとる。
        踏むなよ。わしは今朝、踏んだ。
        余りもんじゃが、ねじに罪はない。
        振っても鳴らん。それが値段の理由じゃ。
        夜ふかし一晩分、ってとこかのう。
        傘なら隣。骨なら、うち。
        逃がすなら、外で頼む。
        りすには、もう払った。
        降りはじめに使うと、よくのびる。
        手紙百通分。出す相手は、自分で探せ。
        朝いちばんに拾ったやつじゃ。
        けんかせんように、別々に包んだ。
        売りながら、三回くしゃみした。
        一頁めだけは、わしも読んだぞ。
        ここから先は、汗の値段じゃ。
        あおぐ練習に、ちょうどええ。
        貼りかえは、腕しだい。
        一つなめたら、口がすべってな。
        ひとりごとを、ためておける。
        やかんは返しとくれよ。
        腹がへっては、値切りもできん。
        海苔の量に、わしの人柄が出とる。
        刃物も客も、みがけば光る。
        破れる前に、裏から一枚。
        帰りたくないやつには、売らん。
        """;

    /// <summary>The pool of which each player is offered eight a time.</summary>
    void AddDaily()
    {
        int id = 2000;
        string[] remarks = [.. TextTable.Read(DailyRemarks, 1).Select(cells => cells[0])];
        for (int category = 1; category <= 6; category++)
        for (int line = 1; line <= 3; line++)
            Daily(
                RewardType.EquipmentMaterial,
                ItemRows.MaterialId(category, line, line == 3 ? Rarity.A : Rarity.B),
                5,
                line == 3 ? 2400 : 900
            );
        for (int family = 0; family < 3; family++)
        for (int grade = 0; grade < 2; grade++)
            Daily(RewardType.SkillMaterial, ItemRows.SkillMaterialId(family, grade), 3, 1200 << grade);
        Daily(RewardType.StaminaPotion, ItemRows.SmallPotion, 2, 1500);
        Daily(RewardType.Food, ItemRows.FirstFood, 5, 2000);
        Daily(RewardType.Food, ItemRows.FirstFood + 1, 3, 20, Currency.Jewel);
        Daily(RewardType.Weapon, Model.EquipmentConstant.WEAPON_MATERIAL_A_ID, 2, 2500);
        Daily(RewardType.MainArmor, Model.EquipmentConstant.MAIN_ARMOR_MATERIAL_A_ID, 2, 2500);
        Daily(RewardType.ReturnTicket, ItemRows.ReturnTicket, 1, 15, Currency.Jewel);

        void Daily(RewardType type, int item, int quantity, int price, Currency currency = Currency.Aurum)
        {
            var product = Sell(
                ++id,
                DailyShop,
                $"{NameOf(draft, type, item)} ×{quantity}",
                ItemRows.WithUse(remarks[id - 2001], UseOf(type)),
                currency,
                price,
                (type, item, quantity)
            );
            (product.purchase_limit_type, product.purchase_limit_count) = (PurchaseLimitType.Daily, 1);
        }
    }

    void AddWeekly()
    {
        int id = 3000;
        foreach (
            var (name, text, currency, price, type, item, quantity) in new[]
            {
                (
                    "今週の招待状",
                    "月曜の朝、だれかの名前を書いて待っている。",
                    Currency.Jewel,
                    250,
                    RewardType.GachaTicket,
                    ItemRows.DrawTicket,
                    1
                ),
                ("麦茶のまとめ買い", "やかんごと、はい。", Currency.Aurum, 6000, RewardType.StaminaPotion, ItemRows.SmallPotion + 1, 3),
                (
                    "奈落の入場券 ×3",
                    "帰りの分は、ついておりません。",
                    Currency.Aurum,
                    8000,
                    RewardType.QuestTicket,
                    ItemRows.TrapdoorTicket,
                    3
                ),
                ("天井の入場券 ×3", "はしごは、各自でのぼること。", Currency.Aurum, 8000, RewardType.QuestTicket, ItemRows.AtticTicket, 3),
                ("裏方の鍵", "だれにも言わない約束で。", Currency.Aurum, 12000, RewardType.QuestKey, ItemRows.TreasureKey, 1),
                ("屋台の木戸札", "水曜でも、土曜の顔で入れる。", Currency.Aurum, 12000, RewardType.QuestKey, ItemRows.FairKey, 1),
                (
                    "稽古帳の写し",
                    "字はきたないが、まちがいはない。",
                    Currency.Aurum,
                    15000,
                    RewardType.SkillMaterial,
                    ItemRows.SkillMaterialId(0, 2),
                    2
                ),
                (
                    "舞扇の直し賃",
                    "直したほうが、よくあおげる。",
                    Currency.Aurum,
                    15000,
                    RewardType.SkillMaterial,
                    ItemRows.SkillMaterialId(1, 2),
                    2
                ),
                (
                    "口伝のおすそわけ",
                    "耳をかして。そう、そっちの耳。",
                    Currency.Aurum,
                    15000,
                    RewardType.SkillMaterial,
                    ItemRows.SkillMaterialId(2, 2),
                    2
                ),
                (
                    "A汎用ピース袋",
                    "通行人が十人、たたんで入っている。",
                    Currency.Jewel,
                    100,
                    RewardType.GeneralPiece,
                    Model.DojoFormula.BRONZE_GENERAL_PIECE_ID,
                    10
                ),
                (
                    "S汎用ピース袋",
                    "名わき役が五人、出番を待っている。",
                    Currency.Jewel,
                    200,
                    RewardType.GeneralPiece,
                    Model.DojoFormula.SILVER_GENERAL_PIECE_ID,
                    5
                ),
                (
                    "SS汎用ピース袋",
                    "主役は一人でも、場所をとる。",
                    Currency.PaidJewel,
                    300,
                    RewardType.GeneralPiece,
                    Model.DojoFormula.GOLD_GENERAL_PIECE_ID,
                    2
                ),
            }
        )
        {
            var product = Sell(++id, WeeklyShop, name, ItemRows.WithUse(text, UseOf(type)), currency, price, (type, item, quantity));
            (product.purchase_limit_type, product.purchase_limit_count, product.purchase_limit_reset_day) = (
                PurchaseLimitType.Weekly,
                id % 3 + 1,
                1
            );
            if (id % 4 == 0)
                Reduce(product, price * 7 / 10, ShopRibbon.PercentOff30);
        }
    }

    void AddSpecial()
    {
        int id = 4000;
        foreach (
            var (name, text, currency, price, limit, rewards) in new (
                string,
                string,
                Currency,
                int,
                PurchaseLimitType,
                (RewardType, int, int)[]
            )[]
            {
                (
                    "旅立ちの弁当",
                    "",
                    Currency.Jewel,
                    300,
                    PurchaseLimitType.NoReset,
                    [
                        (RewardType.GachaTicket, ItemRows.DrawTicket, 3),
                        (RewardType.StaminaPotion, ItemRows.SmallPotion + 2, 3),
                        (RewardType.Food, ItemRows.FirstFood + 2, 5),
                    ]
                ),
                (
                    "鍛冶屋の置きみやげ",
                    "",
                    Currency.Jewel,
                    200,
                    PurchaseLimitType.Monthly,
                    [
                        (RewardType.Weapon, Model.EquipmentConstant.WEAPON_MATERIAL_SS_ID, 3),
                        (RewardType.MainArmor, Model.EquipmentConstant.MAIN_ARMOR_MATERIAL_SS_ID, 2),
                        (RewardType.SubArmor, Model.EquipmentConstant.SUB_ARMOR_MATERIAL_SS_ID, 2),
                    ]
                ),
                (
                    "特別招待状・三枚",
                    "金の縁に、指紋をつけないように。",
                    Currency.PaidJewel,
                    500,
                    PurchaseLimitType.Monthly,
                    [(RewardType.GachaTicket, ItemRows.WeaponTicket, 3)]
                ),
                (
                    "陣形帖「折り鶴」",
                    "立ち位置は、心の持ちよう。まずは、足の置きよう。",
                    Currency.Jewel,
                    400,
                    PurchaseLimitType.NoReset,
                    [(RewardType.Formation, 1004, 1)]
                ),
                (
                    "陣形帖「大団円」",
                    "輪になるには、五人と、少しの照れかくしがいる。",
                    Currency.Jewel,
                    600,
                    PurchaseLimitType.NoReset,
                    [(RewardType.Formation, 1007, 1)]
                ),
                (
                    "花びら袋",
                    "",
                    Currency.Jewel,
                    150,
                    PurchaseLimitType.Weekly,
                    [
                        (RewardType.GachaTicket, ItemRows.PetalTicket, 1),
                        (RewardType.GeneralPiece, Model.DojoFormula.SILVER_GENERAL_PIECE_ID, 3),
                    ]
                ),
            }
        )
        {
            // A set has an icon of its own, so in place of a text it lists what is in it.
            string contents = string.Join('\n', rewards.Select(reward => $"{NameOf(draft, reward.Item1, reward.Item2)}×{reward.Item3}"));
            var product = Sell(++id, SpecialShop, name, text == "" ? contents : text, currency, price, rewards);
            (product.icon, product.purchase_limit_type, product.purchase_limit_count, product.purchase_limit_reset_day) = (id, limit, 1, 1);
            if (id == 4006)
                (product.start_at, product.end_at) = (day.Seats.From, day.Seats.To - 24 * 3600);
        }
    }

    /// <summary>What each of the three exchange shops sells: name and text, in the order of the goods below.</summary>
    static readonly string[] exchangeTexts =
    [
        """
            | 横丁の看板娘……看板人形。お一人さま、一体かぎり。
            歯車つき切りぬき箱 | 十枚そろえても、まだ腕が足りない。
            からくり招待状 | 開けると、ばねで飛びだす。名前も、飛びだす。
            屋台の冷やし麦茶 | 氷が歯車の形。回しながら、どうぞ。
            祭りの折詰 | たこ焼きに、たこが二つ。一つは見張り。
            横丁の上質素材 | 人形が、目ききした。まばたきせずに。
            横丁の極上素材 | 箱のほうにも、鍵がついている。
            射的の景品・秘伝 | 落とした人が、自分で驚いていた。
            射的の景品・奥伝 | 店主が、棚に釘で打ちつけていたのに。
            ぜんまいお守り | ときどき、勝手にうなずく。
            横丁の汎用ピース | 歯が合えば、だれとでも仲よし。
            賽銭がわりの小銭 | 穴があいているので、ひもに通せる。
            """,
        """
            | 灯りのそばが定位置の方です。お一人さま、一度かぎり。
            鱗粉つき切りぬき箱 | くしゃみの前に、ふたを。
            処方された招待状 | 「一日一人、夕食後」。
            夢うつつの麦茶 | 飲むと、起きていたことを思い出す。
            寝酒ならぬ寝弁当 | 目をとじて食べると、だし巻きが歌う。
            薬局の上質素材 | 用量を守って、正しく鍛えてください。
            薬局の極上素材 | 劇薬の棚の、となりの棚から。
            眠りながら覚える帳面 | 朝、枕に写っている。
            夢から持ちかえった帳面 | 表紙が、まだ少しやわらかい。
            悪夢よけの守り | 悪夢のほうも、よけてくれる。
            薬局の汎用ピース | だれにでも効く。だれにでも、少しだけ。
            おつりの包み | 白い紙に、一服ずつ。
            """,
        """
            | 洗いあがり、ぴかぴか。お一人さま、一枚かぎり。
            洗濯ばさみ箱 | 十枚とも、しわなし。
            泡文字の招待状 | 消える前に、読んでください。
            湯あがり麦茶 | 腰に手をあてるのが、作法。
            竜のおべんとう | 底が深い。腕まで入る。
            川底の上質素材 | 竜が、しっぽで見つけた。
            川底の極上素材 | 竜が、かくしておいた。
            しみ抜きの書 | 「あせらず、こすらず、あきらめず」。
            しみ残しの書 | 落とさないほうがいいしみについて。
            うろこのお守り | 生えかわりの時期にだけ、手に入る。
            物干し台の汎用ピース | ひもが一本あれば、だれでも並べる。
            ポケットの小銭 | 洗う前に、出しておきました。
            """,
    ];

    void AddExchange(int shop, int style)
    {
        var points = draft.Get<Shop>(shop).currency_item_ids;
        int id = shop * 1000;
        var hero = Array.Find(Troupe.Guises, guise => guise.Id == style)!;
        // The play's own hero, once; then what one always needs.
        (int Price, int Limit, RewardType Type, int Item, int Quantity)[] goods =
        [
            (3000, 1, RewardType.Style, style, 1),
            (400, 10, RewardType.StylePiece, style, 10),
            (500, 3, RewardType.GachaTicket, ItemRows.DrawTicket, 1),
            (200, 5, RewardType.StaminaPotion, ItemRows.SmallPotion + 2, 1),
            (150, 10, RewardType.Food, ItemRows.FirstFood + 3, 1),
            (250, 10, RewardType.EquipmentMaterial, ItemRows.MaterialId(shop % 6 + 1, 1, Rarity.S), 2),
            // Another category: the S materials above can be composed to their own finest.
            (800, 3, RewardType.EquipmentMaterial, ItemRows.MaterialId((shop + 3) % 6 + 1, 1, Rarity.Ss), 2),
            (300, 5, RewardType.SkillMaterial, ItemRows.SkillMaterialId(shop % 3, 2), 2),
            (900, 2, RewardType.SkillMaterial, ItemRows.SkillMaterialId(shop % 3, 3), 1),
            (1200, 1, RewardType.Accessory, EquipmentRows.AccessoryId(Rarity.S, shop % 8 + 1), 1),
            (200, 20, RewardType.GeneralPiece, Model.DojoFormula.SILVER_GENERAL_PIECE_ID, 1),
            (50, 0, RewardType.GeneralResource, ItemRows.Aurum, 1000),
        ];
        var texts = TextTable.Read(exchangeTexts[shop - FairShop], 2).ToArray();
        // A draw may have brought him, and with the next season he is on sale again: his pieces alone cost half as much.
        string ifOwned = $"持っていればピース{Model.StyleConstant.ConvertedPieces(hero.Rarity)}個に";
        for (int i = 0; i < goods.Length; i++)
        {
            var (price, limit, type, item, quantity) = goods[i];
            var product = Sell(
                ++id,
                shop,
                i == 0 ? hero.Title : texts[i][0],
                i == 0 ? ItemRows.WithUse(texts[i][1], ifOwned) : texts[i][1],
                Currency.EventPoint,
                price,
                (type, item, quantity)
            );
            // The shop's first currency buys most things; its others, where it has them, the supplies with the coins, and the general pieces.
            int currency = i switch
            {
                >= 3 and <= 5 or 11 => 1,
                10 => 2,
                _ => 0,
            };
            (product.currency_item_id, product.purchase_limit_count) = (points[Math.Min(currency, points.Count - 1)], limit);
            // Nobody has the fair's points when its own exchange is closed.
            if (product.currency_item_id == ItemRows.NightFairPoint)
                (product.start_at, product.end_at) = day.FairExchange;
            // An event's exchange returns with it and has everything again. The one that never closes would soon have nothing left for
            // points that are earned all year, so its supplies come back each month. The hero and his pieces are had once.
            else if (i > 1 && limit > 0 && draft.Get<Shop>(shop).end_at == Calendar.AlwaysTo)
                (product.purchase_limit_type, product.purchase_limit_reset_day) = (PurchaseLimitType.Monthly, 1);
        }
    }

    /// <summary>Fits one line of a card.</summary>
    static string UseOf(RewardType type) =>
        type switch
        {
            RewardType.EquipmentMaterial => "装備の進化に",
            RewardType.SkillMaterial => "技と術の覚醒に",
            RewardType.GeneralPiece => "限界突破に",
            RewardType.GachaTicket => "ガチャに",
            RewardType.QuestKey or RewardType.QuestTicket => "クエストの入場に",
            RewardType.ReturnTicket => "遠征からの呼び戻しに",
            RewardType.StaminaPotion => "スタミナの回復に",
            RewardType.Food => "訓練のエネルギーに",
            RewardType.Weapon => "武器の強化に",
            RewardType.MainArmor => "主防具の強化に",
            _ => throw new ArgumentException($"{type} is not sold to everybody."),
        };

    /// <summary>What a thing is called, whatever its kind.</summary>
    public static string NameOf(Draft draft, RewardType type, int id) =>
        type switch
        {
            RewardType.GeneralResource => draft.Get<GeneralResource>(id).name,
            RewardType.GeneralPiece => draft.Get<GeneralPiece>(id).name,
            RewardType.StylePiece => draft.Get<StylePiece>(id).name,
            RewardType.SkillMaterial => draft.Get<SkillMaterial>(id).name,
            RewardType.EquipmentMaterial => draft.Get<EquipmentMaterial>(id).name,
            RewardType.EventPoint => draft.Get<EventPoint>(id).name,
            RewardType.GachaTicket => draft.Get<GachaTicket>(id).name,
            RewardType.QuestKey => draft.Get<QuestKey>(id).name,
            RewardType.QuestTicket => draft.Get<QuestTicket>(id).name,
            RewardType.ReturnTicket => draft.Get<ReturnTicket>(id).name,
            RewardType.StaminaPotion => draft.Get<StaminaPotion>(id).name,
            RewardType.Food => draft.Get<Food>(id).name,
            RewardType.Style => draft.Get<Style>(id).another_name,
            RewardType.Weapon => draft.Get<Weapon>(id).name,
            RewardType.MainArmor or RewardType.SubArmor => draft.Get<Armor>(id).name,
            RewardType.Accessory => draft.Get<Accessory>(id).name,
            RewardType.Formation => draft.Get<Formation>(id).name,
            _ => throw new ArgumentException($"{type} is never given."),
        };
}
