/*
 * Builds a minimal set of game data in memory and publishes it to a folder for a test server to
 * start from. Publish saves two halves under one version: Tables, the master rows, and Server, the
 * mission goals, visitors and starting stock. The halves refer to each other by id, as do many
 * rows among themselves, so an id has to be changed in both. Many quantities sit right at a limit
 * that a test crosses, so check the tests before changing a number.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using ShopReward = Orvane.Model.Master.ShopProductBase.Reward;

namespace Orvane.Server.Tests;

/// <summary>The least data that a server can run with: six characters, a second style of the first, and what they wear.</summary>
static class SmallWorld
{
    /// <summary>
    /// A style's id carries its character: id / 100 * 100 turns 110101 into 110100. These five are
    /// also the starting members and the visitors' styles.
    /// </summary>
    public static readonly int[] Starters = [110101, 120101, 130101, 140101, 150101];
    /// <summary>
    /// SecondStyle maps to 110100 like the first starter, so seven styles share six characters.
    /// Drawn is the only style of rarity Ss.
    /// </summary>
    public const int Drawn = 221711,
        SecondStyle = 110102,
        Formation = 1001;
    /// <summary>
    /// Starters wear Sword and Mail; the other three exist as rows but belong to nobody at the
    /// start.
    /// </summary>
    public const int Sword = 501200001,
        Axe = 501200002,
        Mail = 502200001,
        Helmet = 503200001,
        Ring = 504200001;

    /// <summary>
    /// The tables are saved before the status that names their version, so the status has something
    /// to point to. Another version can be published into the same folder; the assets version stays
    /// "a1".
    /// </summary>
    public static Publication Publish(string folder, string version = "m1")
    {
        var publication = new Publication(folder);
        publication.SaveTables(version, Tables(), Server());
        publication.Publish(new StatusResult { MasterVersion = version, AssetsVersion = "a1" });
        return publication;
    }

    /// <summary>
    /// Builds new rows at each call, so a caller may change the result without touching another's.
    /// </summary>
    public static Tables Tables()
    {
        var tables = new Tables();
        // The row type picks the table, and params takes single rows as well as a query. Each type
        // is set in one call with all its rows, so a new row belongs in the existing call for its
        // type.
        void Set<T>(params IEnumerable<T> rows)
            where T : MasterModel, new() => tables.Of<T>().SetObjectArray([.. rows]);

        int[] styles = [.. Starters, SecondStyle, Drawn];
        // Distinct matters here: 110101 and 110102 both give 110100, which would otherwise be
        // entered twice.
        Set(
            styles
                .Select(id => id / 100 * 100)
                .Distinct()
                .Select(id => new Character
                {
                    id = id,
                    hp = 200,
                    wanryoku = 100,
                    ai = 50,
                })
        );
        // Skill ids are the style's id with a digit added, such as 1101011 to 1101013 for 110101.
        // The skill rows below repeat this formula and have to change with it.
        Set(
            styles.Select(id => new Style
            {
                id = id,
                character_id = id / 100 * 100,
                rarity = id == Drawn ? Rarity.Ss : Rarity.A,
                weapon_type = 1,
                lp = 6,
                normal_skill_id = 1,
                skill_ids = [id * 10 + 1, id * 10 + 2, id * 10 + 3],
                bonus_rate_min_wanryoku = 100,
                bonus_rate_max_wanryoku = 149,
                resist_zan = 4,
            })
        );
        // Seven styles with three skills each and one extra id make 22 rows.
        Set(
            styles
                .SelectMany(id => new[] { id * 10 + 1, id * 10 + 2, id * 10 + 3 })
                .Append(11080008)
                .Select(id => new Skill
                {
                    id = id,
                    name = "技",
                    consume_bp = 5,
                    consume_lp = 1,
                    max_kakusei_count = 2,
                })
        );
        // All styles here have weapon type 1, so the sword matches them and the axe, of type 3,
        // matches none.
        Set(
            new Weapon
            {
                id = Sword,
                weapon_type = 1,
                weapon_power = 10,
            },
            new Weapon
            {
                id = Axe,
                weapon_type = 3,
                weapon_power = 12,
            }
        );
        Set(
            new Armor
            {
                id = Mail,
                armor_type = ArmorType.Keiyoroi,
                add_resist_zan = 3,
            },
            new Armor { id = Helmet, armor_type = ArmorType.Kabuto }
        );
        Set(
            new Accessory
            {
                id = Ring,
                armor_type = ArmorType.Soushokuhin,
                add_ai = 2,
            }
        );
        Set(new Formation { id = Formation, name = "横一列" });
        // Rank 1 stands at 0, rank 2 at 100 and rank 20, the last, at 1900.
        Set(Enumerable.Range(1, 20).Select(rank => new PlayerExpTable { id = rank, exp = (rank - 1) * 100 }));
        // The same pattern in steps of 50: level 1 stands at 0 and level 50 at 2450.
        Set(Enumerable.Range(1, 50).Select(level => new MasterLevelExpTable { id = level, exp = (level - 1) * 50 }));
        // At most 99 can be held, and a player starts with 3. That leaves room for 96, fewer than
        // the 98 that mission 11 pays.
        Set(
            new StaminaPotion
            {
                id = 840001,
                max_quantity = 99,
                value = 10,
            }
        );
        // Area 201 ended at 2, far behind any clock that counts Unix time, so it serves as an
        // event that is over.
        Set(
            new Area { id = 101, quest_category = QuestCategory.Main },
            new Area { id = 301, quest_category = QuestCategory.Daily },
            new Area
            {
                id = 201,
                quest_category = QuestCategory.Event,
                start_at = 1,
                end_at = 2,
            }
        );
        // A chain: each quest names the one before it, so they open in the order 011, 021, 031.
        // The first sets no stamina cost, the others take 5. Mission 11 asks for the first by its
        // id.
        Set(
            new MainQuest
            {
                id = 100101011,
                area_id = 101,
                quest_type = QuestType.Story,
            },
            new MainQuest
            {
                id = 100101021,
                area_id = 101,
                quest_type = QuestType.Story,
                prev_quest_ids = [100101011],
                stamina = 5,
            },
            new MainQuest
            {
                id = 100101031,
                area_id = 101,
                prev_quest_ids = [100101021],
                stamina = 5,
            }
        );
        // Lies in area 201, whose time has passed.
        Set(new EventQuest { id = 220101001, area_id = 201 });
        Set(new SkillMaterial { id = 800001, selling_price = 50 });
        // A piece has the same id as its style, so the two lists have to come from the same array.
        Set(styles.Select(id => new Model.Master.StylePiece { id = id, selling_price = 20 }));
        Set(new EventPoint { id = 860001, name = "白い結晶" });
        // Level 2 takes 10 at each of the three rarities, and there is no row beyond it.
        Set(
            new StyleExpTable { id = 1 },
            new StyleExpTable
            {
                id = 2,
                A = 10,
                S = 10,
                SS = 10,
            }
        );
        // Only the rewards stand here. What has to be done for them is in Server, joined by
        // MissionId.
        Set(
            new DailyMission
            {
                id = 1,
                reward_type = RewardType.GeneralResource,
                reward_id = 100002,
                reward_quantity = 10,
            },
            new DailyMission
            {
                id = 2,
                reward_type = RewardType.GeneralResource,
                reward_id = 100002,
                reward_quantity = 20,
            }
        );
        // 98 potions on top of the starting 3 would make 101, past the maximum of 99, so this
        // reward doesn't fit until some are used.
        Set(
            new TotalMission
            {
                id = 11,
                reward_type = RewardType.StaminaPotion,
                reward_id = 840001,
                reward_quantity = 98,
            },
            new TotalMission
            {
                id = 12,
                reward_type = RewardType.GeneralResource,
                reward_id = 100003,
                reward_quantity = 5,
            }
        );
        // The event shop names 860002 before 860001 on purpose of order: the exchange lists its
        // currencies as they stand here, which sorting by id would not give.
        Set(
            new Model.Master.Shop { id = 1, shop_type = ShopType.Jewel },
            new Model.Master.Shop { id = 2, shop_type = ShopType.Daily },
            new Model.Master.Shop { id = 6, shop_type = ShopType.Weekly },
            new Model.Master.Shop
            {
                id = 4,
                shop_type = ShopType.Event,
                currency_item_ids = [860002, 860001],
            }
        );
        // Ids 20 to 35 are the daily shop's stock. Sixteen is twice the eight on show, the least
        // that lets a refresh bring eight products that were not just there.
        Set(
            Enumerable
                .Range(0, 16)
                .Select(i => new Model.Master.ShopProduct
                {
                    id = 20 + i,
                    shop_id = 2,
                    currency = Currency.Aurum,
                    price = 100,
                    rewards =
                    [
                        new ShopReward
                        {
                            type = 12,
                            id = 840001,
                            quantity = 1,
                        },
                    ],
                })
                .Append(
                    new Model.Master.ShopProduct
                    {
                        id = 10,
                        shop_id = 1,
                        price = 480,
                        googleplay_product_id = "jewel.small",
                        purchase_limit_type = PurchaseLimitType.Daily,
                        purchase_limit_count = 1,
                        rewards =
                        [
                            new ShopReward
                            {
                                // Product 10 is bought with a store receipt: its
                                // googleplay_product_id has to equal the productId in the receipt.
                                // It pays 60 paid jewels and can be bought once a day.
                                type = 1,
                                id = 100001,
                                quantity = 60,
                            },
                        ],
                    }
                )
                .Append(
                    new Model.Master.ShopProduct
                    {
                        id = 60,
                        shop_id = 6,
                        currency = Currency.Jewel,
                        price = 30,
                        purchase_limit_type = PurchaseLimitType.Weekly,
                        purchase_limit_reset_day = 1,
                        purchase_limit_count = 2,
                        rewards =
                        [
                            new ShopReward
                            {
                                // A hundred swords at a time fill the weapon bag quickly: 5 worn
                                // at the start and 100 make 105, and the second purchase would
                                // make 205. The limit of two a week starts afresh on Monday.
                                type = 15,
                                id = Sword,
                                quantity = 100,
                            },
                        ],
                    }
                )
                .Append(
                    new Model.Master.ShopProduct
                    {
                        id = 40,
                        shop_id = 4,
                        currency = Currency.EventPoint,
                        currency_item_id = 860001,
                        price = 10,
                        purchase_limit_type = PurchaseLimitType.NoReset,
                        purchase_limit_count = 5,
                        rewards =
                        [
                            new ShopReward
                            {
                                // Pays 7 Aurum for 10 event points. Its limit of five has no
                                // reset, so a player's purchases add up for good.
                                type = 1,
                                id = 100003,
                                quantity = 7,
                            },
                        ],
                    }
                )
        );
        return tables;
    }

    /// <summary>
    /// Goals are matched to the mission rows by id. Mission 11 counts only clears of its Subject
    /// quest, and mission 12 follows on 11. New players hold 10,000 Aurum and three potions at
    /// once, while the 3000 free jewels wait as a present and are not in the balance that the shop
    /// tests read.
    /// </summary>
    static ServerTables Server() =>
        new()
        {
            Missions =
            [
                new MissionGoal { MissionId = 1, Deed = Deed.Visit },
                new MissionGoal
                {
                    MissionId = 2,
                    Deed = Deed.QuestClear,
                    Count = 2,
                },
                new MissionGoal
                {
                    MissionId = 11,
                    Deed = Deed.QuestClear,
                    Subject = 100101011,
                },
                new MissionGoal
                {
                    MissionId = 12,
                    Deed = Deed.QuestClear,
                    Count = 3,
                    PreviousMissionId = 11,
                },
            ],
            Visitors = [.. Starters.Select(id => new OtherPlayer { NickName = "客" + id, StyleId = id })],
            Starter = new StarterPlayer
            {
                Members =
                [
                    .. Starters.Select(id => new StarterStyle
                    {
                        StyleId = id,
                        WeaponId = Sword,
                        ArmorId = Mail,
                    }),
                ],
                DrawnStyleId = Drawn,
                FormationId = Formation,
                Aurum = 10_000,
                Items = [new Reward(RewardType.StaminaPotion, 840001, 3)],
                Presents = [new StarterPresent { Reward = new Reward(RewardType.GeneralResource, 100002, 3000), Message = "旅支度" }],
            },
        };
}
