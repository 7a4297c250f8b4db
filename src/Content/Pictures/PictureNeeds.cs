/*
 * Walks the master tables and turns their rows into needs: a bundle, a file name, a size in pixels
 * and the words for a plain picture. One method per group of tables fills numbers into the name
 * formats, and Of joins the results. PictureStage.Missing compares bundle and name with what the
 * makers offer and has the rest drawn plainly, while PictureStage.KeyOf hashes the whole list as
 * text. A name that no maker offers is therefore no error here; it only leads to a plain picture.
 */
using Orvane.Content.Cast;
using Orvane.Content.Rows;
using Orvane.Model.Master;

namespace Orvane.Content.Pictures;

/// <summary>A picture that some row asks for.</summary>
/// <param name="For">Whom or what it shows, as one would say it; written on the plain one.</param>
public sealed record Need(string Bundle, string Name, int Width, int Height, string For)
{
    /// <summary>Seen through a palette, which stands beside it.</summary>
    public bool IsIndexed { get; init; }
}

/// <summary>All pictures that the rows of the tables name, with the sizes in which screens show them.</summary>
public static class PictureNeeds
{
    /// <summary>
    /// Icons of abilities, skills and states do not use this; Icon asks for 96 x 96.
    /// </summary>
    const int IconSize = 128;

    /// <summary>
    /// The spreads run at once, so each call walks the tables anew and a lookup that fails does so
    /// here, not later in the caller's loop. The order matters to PictureStage.KeyOf: it joins the
    /// needs line by line, so moving a group changes the key even when no need has changed.
    /// </summary>
    public static IEnumerable<Need> Of(Tables tables) =>
        [
            .. Figures(tables),
            .. Styles(tables),
            .. Enemies(tables),
            .. Items(tables),
            .. Places(tables),
            .. Shops(tables),
            .. Helps(tables),
            .. Icons(tables),
            .. Stories(),
        ];

    /// <summary>
    /// Sheets of frames for everybody who appears as a small figure: first the playable ones by
    /// their sprite number, then the NPCs of dramas, whose bundles follow a format of their own.
    /// </summary>
    static IEnumerable<Need> Figures(Tables tables)
    {
        // Three tables can name the same sprite number. DistinctBy keeps the first it meets, so a
        // character's name wins over a style's, and a style's over an enemy's. Repeats have to go,
        // because Missing keeps them and Pack throws when two sheets claim one picture. Styles
        // without a sprite of their own have a dot_id of 0 or less and are skipped; enemies count
        // only with pc_flag, and there illust serves as the sprite number.
        var people = tables
            .Array<Character>()
            .Select(row => (row.dot_id, row.name))
            .Concat(tables.Array<Style>().Where(row => row.dot_id > 0).Select(row => (row.dot_id, row.another_name)))
            .Concat(tables.Array<BaseEnemy>().Where(row => row.pc_flag).Select(row => (dot_id: row.illust, row.name)))
            .DistinctBy(dot => dot.dot_id);
        foreach (var (dot, name) in people)
        foreach (var need in Sheet(Format(AssetConstant.CHARACTER_ASSET_BUNDLE, dot), name))
            yield return need;
        // Rows of other types ask for no sheet here; Styles goes through all rows of this table
        // for their portraits.
        foreach (var row in tables.Array<DramaCharacter>().Where(row => row.drama_character_type == DramaCharacterType.Npc))
        foreach (var need in Sheet(Format(AssetConstant.NPC_ASSET_BUNDLE, row.dot_id), row.name))
            yield return need;

        // One need per frame, named by its bare number from 0 to STORY_SPRITE_LENGTH - 1. Frames
        // before FIRST_MOOD_SPRITE lie in the bundle itself, that one and later ones in a second
        // bundle with the moods suffix. The palette is asked for once, in the first bundle, also
        // for the moods.
        static IEnumerable<Need> Sheet(string bundle, string name) =>
            Enumerable
                .Range(0, ActorConstant.STORY_SPRITE_LENGTH)
                .Select(frame => new Need(
                    frame < ActorConstant.FIRST_MOOD_SPRITE ? bundle : bundle + AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX,
                    frame.ToString(),
                    48,
                    48,
                    name
                )
                {
                    IsIndexed = true,
                })
                .Append(Palette(bundle, name));
    }

    /// <summary>
    /// Portraits come from two sides: what dramas show of a speaker, then the full set of cuts for
    /// each style.
    /// </summary>
    static IEnumerable<Need> Styles(Tables tables)
    {
        // ToDictionary throws when two styles share an id. The lookup serves below to tell which
        // drama characters have no style row.
        var styles = tables.Array<Style>().ToDictionary(row => row.id);
        foreach (var row in tables.Array<DramaCharacter>())
        {
            string bundle = Format(AssetConstant.STYLE_ASSET_BUNDLE, row.thumbnail_id);
            yield return new(bundle, Format(AssetConstant.STYLE_BALLOON_ASSET_FILE, row.thumbnail_id), 200, 200, row.name);
            // The large picture lies in the bundle of the thumbnail, so it is asked for here only
            // when both numbers agree. Rows whose numbers differ get theirs from the portraits
            // below or from the style's own row.
            if (row.style_id == row.thumbnail_id)
                yield return new(bundle, Format(AssetConstant.STYLE_ASSET_FILE, row.style_id), 720, 1280, row.name);
        }
        // Speakers whose style_id has neither a style row nor their own thumbnail number still
        // need the whole set. They are given Rarity.A, which keeps them out of the branches for
        // Ss. Distinct compares number and name together, so many rows of one speaker give one
        // set.
        var portraits = tables
            .Array<DramaCharacter>()
            .Where(row => row.style_id != row.thumbnail_id && !styles.ContainsKey(row.style_id))
            .Select(row => (row.style_id, row.name, Rarity.A))
            .Distinct();
        // Both sources are brought to the same shape first; a style is called by another_name, a
        // speaker without a style by the row's name.
        foreach (var (id, name, rarity) in styles.Values.Select(row => (row.id, row.another_name, row.rarity)).Concat(portraits))
        {
            string bundle = Format(AssetConstant.STYLE_ASSET_BUNDLE, id);
            // Takes bundle, number and name from the current round of the loop, so that each line
            // below differs only in file and size.
            Need Cut(string file, int width, int height) => new(bundle, Format(file, id), width, height, name);
            yield return Cut(AssetConstant.STYLE_ASSET_FILE, 720, 1280);
            if (rarity == Rarity.Ss)
                yield return Cut(AssetConstant.STYLE_BG_ASSET_FILE, 720, 1280);
            // Compares by the order of the enum's values: Ss gets the background above and this
            // front layer, S only the front layer.
            if (rarity >= Rarity.S)
                yield return Cut(AssetConstant.STYLE_FX_FRONT_ASSET_FILE, 720, 1280);
            yield return Cut(AssetConstant.STYLE_ICON_ASSET_FILE, IconSize, IconSize);
            yield return Cut(AssetConstant.STYLE_PIECE_ASSET_FILE, IconSize, IconSize);
            yield return Cut(AssetConstant.STYLE_BUSTUP_ASSET_FILE, 480, 640);
            yield return Cut(AssetConstant.STYLE_CUTIN_ASSET_FILE, 640, 180);
            yield return Cut(AssetConstant.STYLE_VERTICAL_ASSET_FILE, 136, 360);
            yield return Cut(AssetConstant.STYLE_BALLOON_ASSET_FILE, 200, 200);
            // One is left out on purpose: the introduction of a new style then drops its second part.
            if (rarity == Rarity.Ss && id != 710402)
                yield return new(
                    Format(AssetConstant.GACHA_SS_MEMORY_ASSET_BUNDLE, id),
                    Format(AssetConstant.GACHA_SS_MEMORY_IMAGE_FILE, id),
                    720,
                    1280,
                    name
                );
        }
    }

    /// <summary>
    /// Enemies with pc_flag are left out, since Figures already asks for them as sheets of frames.
    /// </summary>
    static IEnumerable<Need> Enemies(Tables tables)
    {
        foreach (var row in tables.Array<BaseEnemy>().Where(row => !row.pc_flag))
        {
            string bundle = Format(AssetConstant.ENEMY_ASSET_BUNDLE, row.illust);
            // Looked up by the row's id, while the file names use illust, so two enemies may share
            // a picture number and still differ in size. There is no fallback: each enemy that
            // gets here needs a beast with its id in the Bestiary. The height serves as width too,
            // so the picture is square.
            int height = Array.Find(Bestiary.Beasts, beast => beast.Id == row.id)!.Height;
            yield return new(bundle, Format(AssetConstant.ENEMY_ASSET_FILE, row.illust), height, height, row.name) { IsIndexed = true };
            yield return Palette(bundle, row.name);
            yield return new(bundle, Format(AssetConstant.BOSS_ICON_ASSET_FILE, row.illust), IconSize, IconSize, row.name);
        }
    }

    static IEnumerable<Need> Items(Tables tables)
    {
        // Weapons with the same illust share one picture. It is asked for once and carries the
        // name of the first such row.
        foreach (var group in tables.Array<Weapon>().GroupBy(row => row.illust))
            yield return new(
                Format(AssetConstant.WEAPON_ASSET_BUNDLE, group.Key),
                Format(AssetConstant.WEAPON_ASSET_FILE, group.Key),
                IconSize,
                IconSize,
                group.First().name
            );
        // Each kind pairs a table with its RewardType and its file format. A new kind of item
        // needs a line here, or its pictures are never asked for.
        foreach (
            var need in Of<GeneralResource>(RewardType.GeneralResource, AssetConstant.ITEM_GENERAL_RESOUCE_FILE)
                .Concat(Of<GeneralPiece>(RewardType.GeneralPiece, AssetConstant.ITEM_GENERAL_PIECE_FILE))
                .Concat(Of<SkillMaterial>(RewardType.SkillMaterial, AssetConstant.ITEM_SKILL_MATERIAL_FILE))
                .Concat(Of<EquipmentMaterial>(RewardType.EquipmentMaterial, AssetConstant.ITEM_EQUIPMENT_MATERIAL_FILE))
                .Concat(Of<EventPoint>(RewardType.EventPoint, AssetConstant.ITEM_EVENT_POINT_FILE))
                .Concat(Of<GachaTicket>(RewardType.GachaTicket, AssetConstant.ITEM_GACHA_TICKET_FILE))
                .Concat(Of<QuestKey>(RewardType.QuestKey, AssetConstant.ITEM_QUEST_KEY_FILE))
                .Concat(Of<QuestTicket>(RewardType.QuestTicket, AssetConstant.ITEM_QUEST_TICKET_FILE))
                .Concat(Of<ReturnTicket>(RewardType.ReturnTicket, AssetConstant.ITEM_RETURN_TICKET_FILE))
                .Concat(Of<StaminaPotion>(RewardType.StaminaPotion, AssetConstant.ITEM_STAMINA_POTION_FILE))
                .Concat(Of<Food>(RewardType.Food, AssetConstant.ITEM_FOOD_FILE))
        )
            yield return need;

        // All items of a kind share one bundle, named after the reward type, and differ by the
        // icon number in the file name. The enum value goes into the format as an object; with a
        // plain {0} its member name becomes part of the bundle's name, so renaming the member
        // would move the pictures.
        IEnumerable<Need> Of<T>(RewardType type, string file)
            where T : ItemModel, new() =>
            tables
                .Array<T>()
                .Select(row => new Need(
                    Format(AssetConstant.ITEM_ASSET_BUNDLE, type),
                    Format(file, row.icon),
                    IconSize,
                    IconSize,
                    row.name
                ));
    }

    static IEnumerable<Need> Places(Tables tables)
    {
        // Each area needs a full background and a strip for the list of quests, the strip in the
        // same 620 x 160 that Banners draws.
        foreach (var area in tables.Array<Area>())
        {
            yield return new(
                Format(AssetConstant.QUEST_BACKGROUND_ASSET_BUNDLE, area.id),
                Format(AssetConstant.QUEST_BACKGROUND_IMGAE_FILE, area.id),
                720,
                1280,
                area.name
            );
            yield return new(
                Format(AssetConstant.QUEST_LIST_BANNER_ASSET_BUNDLE, area.id),
                Format(AssetConstant.QUEST_LIST_BANNER_IMAGE_FILE, area.id),
                620,
                160,
                area.name
            );
        }
        // Symbols of other categories ask for nothing here.
        foreach (var symbol in tables.Array<Symbol>().Where(row => row.illust_category == IllustCategory.Object))
            yield return new(
                Format(AssetConstant.QUEST_SYMBOL_ASSET_BUNDLE, symbol.illust),
                Format(AssetConstant.QUEST_SYMBOL_IMGAE_FILE, symbol.illust),
                200,
                200,
                symbol.name
            );
        foreach (var row in tables.Array<Expedition>())
        {
            string bundle = Format(AssetConstant.EXPEDITION_ASSET_BUNDLE, row.id);
            yield return new(bundle, Format(AssetConstant.EXPEDITION_BANNER_ASSET_FILE, row.id), 620, 160, row.name);
            yield return new(bundle, Format(AssetConstant.EXPEDITION_BG_ASSET_FILE, row.id), 620, 160, row.name);
        }
        // The map is cut into QUEST_MAP_CUT_COUNT squares that share one bundle with a fixed
        // number, taken from no row. File names count from 0 and the words from 1: part 0 is
        // called 地図 1.
        for (int part = 0; part < AssetConstant.QUEST_MAP_CUT_COUNT; part++)
            yield return new(
                Format(AssetConstant.QUEST_MAP_ASSET_BUNDLE, 10000),
                Format(AssetConstant.QUEST_MAP_PARTS_NAME, part),
                1024,
                1024,
                $"地図 {part + 1}"
            );
    }

    static IEnumerable<Need> Shops(Tables tables)
    {
        // Products with an icon of 0 or less have no picture of their own and are skipped.
        foreach (var row in tables.Array<ShopProduct>().Where(row => row.icon > 0))
            yield return new(
                AssetConstant.SHOP_PRODUCT_ASSET_BUNDLE,
                Format(AssetConstant.SHOP_PRODUCT_IMAGE_FILE, row.icon),
                IconSize,
                IconSize,
                row.name
            );
        // Only event shops have a banner. Banners.Sheets filters by the same type, so a change to
        // one belongs in the other. The picture is numbered by banner, its title by the shop's id.
        foreach (var row in tables.Array<Model.Master.Shop>().Where(row => row.shop_type == ShopType.Event))
            yield return new(
                Format(AssetConstant.SHOP_BANNER_ASSET_BUNDLE, row.banner),
                Format(AssetConstant.SHOP_BANNER_IMAGE_FILE, row.banner),
                620,
                160,
                Titles.OfShop(row.id)
            );
        foreach (var row in tables.Array<Model.Master.Gacha>())
            yield return new(
                Format(AssetConstant.GACHA_PAGE_BACKGROUND_ASSET_BUNDLE, row.gacha_banner),
                Format(AssetConstant.GACHA_PAGE_BACKGROUND_IMAGE_FILE, row.gacha_banner),
                720,
                960,
                Titles.OfGacha(row.id)
            );
    }

    /// <summary>
    /// A help row names its pages in banners: the row's id picks the bundle, the page number the
    /// file. A row with an empty list asks for nothing.
    /// </summary>
    static IEnumerable<Need> Helps(Tables tables)
    {
        foreach (var row in tables.Array<ScreenInHelp>())
        foreach (int page in row.banners)
            yield return new(
                Format(AssetConstant.HELP_ASSET_BUNDLE, row.id),
                Format(AssetConstant.HELP_IMG_FILE, page),
                600,
                800,
                row.title
            );
        // The file name stands in the row as it is; only the bundle is built from the id.
        foreach (var row in tables.Array<Transition>())
            yield return new(Format(AssetConstant.TRANSITION_ASSET_BUNDLE, row.id), row.filename, 720, 1280, "紙の大劇場");
    }

    /// <summary>
    /// Many rows share an icon, so each table is thinned out by icon number first, and the picture
    /// carries the name of the first row that uses it. Abilities and event abilities draw from the
    /// same folder.
    /// </summary>
    static IEnumerable<Need> Icons(Tables tables) =>
        [
            .. tables
                .Array<Ability>()
                .DistinctBy(row => row.icon)
                .Select(row => Icon(AbilityIcon.FOLDER, AbilityIcon.FILE, row.icon, row.name)),
            .. tables
                .Array<EventAbility>()
                .DistinctBy(row => row.icon)
                .Select(row => Icon(AbilityIcon.FOLDER, AbilityIcon.FILE, row.icon, row.name)),
            .. tables
                .Array<Skill>()
                .DistinctBy(row => row.skill_icon)
                .Select(row => Icon(SkillIcon.FOLDER, SkillIcon.FILE, row.skill_icon, row.name)),
            .. tables
                .Array<SpecialEffect>()
                .DistinctBy(row => row.state_icon)
                .Select(row => Icon(AbnormalStateSprite.FOLDER, AbnormalStateSprite.FILE, row.state_icon, row.name)),
        ];

    /// <summary>
    /// The prefix has to equal PictureStage.BuiltIn. Lay recognises it, cuts it off and puts the
    /// picture into the resources under folder/name instead of into a bundle.
    /// </summary>
    static Need Icon(string folder, string file, int number, string name) => new("built-in/" + folder, Format(file, number), 96, 96, name);

    /// <summary>Things that stories hold up, and the mask that their samples cut with.</summary>
    static IEnumerable<Need> Stories() =>
        new[]
        {
            ("lastpage", "切りとられた最後の一枚"),
            ("cutbook", "最後の頁が切りとられた本"),
            ("nextpage", "「つづく」とだけ書かれた航海日誌"),
            ("letter", "風の置き手紙"),
            ("blanklantern", "火のない白い提灯"),
            ("icedletter", "氷づけの手紙"),
            ("blankticket", "日付のない切符"),
            ("scissors", "金のはさみ"),
            ("spotlight", "スポットライト"),
        }.Select(thing => new Need("texture/storyloom/" + thing.Item1, thing.Item1, 320, 320, thing.Item2));

    /// <summary>
    /// The colours for the indexed pictures of a bundle. The file name is fixed, so a bundle holds
    /// one palette for all its frames.
    /// </summary>
    static Need Palette(string bundle, string name) => new(bundle, AssetConstant.CLUT_ASSET_FILE, 1, 1, name) { IsIndexed = true };

    /// <summary>
    /// Fills a single value into a name format. A format that asks for {1} as well would throw a
    /// FormatException.
    /// </summary>
    static string Format(string format, object value) => string.Format(format, value);
}
