using static Orvane.PaneConstant;

namespace Orvane;

/// <summary>The header's title for each screen, with the master ids of its notice and its help.</summary>
public static class HeaderConstant
{
    public sealed record HeaderData(int id, string titleName, int marqueeId, int helpId);

    public static readonly HeaderData[] HeaderMaster =
    [
        new((int)PaneType.NONE, "", 0, 0),
        new((int)PaneType.HOME, "ホーム", 0, 0),
        new((int)PaneType.HOME_MENU, "メニュー", 0, 0),
        new((int)PaneType.HOME_PRESENT, "プレゼントボックス", 21, 0),
        new((int)PaneType.HOME_STYLE_EPISODE, "スタイルエピソード", 0, 0),
        new((int)PaneType.HOME_ITEM_LIST, "アイテム一覧", 0, 0),
        new((int)PaneType.HOME_ITEM_BULK_SELL, "一括売却", 27, 0),
        new((int)PaneType.PARTY_TOP, "編成", 0, 0),
        new((int)PaneType.PARTY_ORGANIZATION, "パーティ編成", 1, 24),
        new((int)PaneType.PARTY_FORMATION_CHANGE, "陣形変更", 5, 0),
        new((int)PaneType.PARTY_POSITION_CHANGE, "配置変更", 4, 28),
        new((int)PaneType.PARTY_STYLE_CHANGE, "スタイル変更", 2, 25),
        new((int)PaneType.PARTY_EQUIPMENT_CHANGE, "装備品変更", 3, 26),
        new((int)PaneType.PARTY_SKILL_CHANGE, "継承技・術変更", 6, 27),
        new((int)PaneType.PARTY_CHARACTER_LIST, "キャラ一覧", 0, 0),
        new((int)PaneType.PARTY_STYLE_LIST, "スタイル一覧", 0, 0),
        new((int)PaneType.PARTY_EQUIPMENT_LIST, "装備品一覧", 0, 0),
        new((int)PaneType.PARTY_FORMATION_LIST, "陣形一覧", 0, 0),
        new((int)PaneType.DOJO_TOP, "道場", 0, 0),
        new((int)PaneType.DOJO_STYLE_LIST_ENHANCE, "スタイル選択", 13, 18),
        new((int)PaneType.DOJO_STYLE_ENHANCE, "スタイル強化", 12, 0),
        new((int)PaneType.DOJO_STYLE_LIST_LIMIT, "スタイル選択", 22, 20),
        new((int)PaneType.DOJO_STYLE_LIMIT, "スタイル限界突破", 23, 0),
        new((int)PaneType.DOJO_STYLE_LIST_AWAKENING, "スタイル選択", 7, 19),
        new((int)PaneType.DOJO_SKILL_AWAKENING, "覚醒 技・術選択", 8, 0),
        new((int)PaneType.DOJO_STYLE_LIST_TRAINING, "スタイル選択", 25, 0),
        new((int)PaneType.DOJO_TRAINING, "訓練", 26, 17),
        new((int)PaneType.DOJO_EXPEDITION_TOP, "遠征", 28, 16),
        new((int)PaneType.DOJO_EXPEDITION_STAGE, "遠征", 24, 0),
        new((int)PaneType.DOJO_EXPEDITION_CHARACTER, "キャラクター選択", 24, 0),
        new((int)PaneType.DOJO_SKILL_AWAKENING_RESULT, "技・術覚醒", 0, 0),
        new((int)PaneType.SMITH_TOP, "鍛冶屋", 0, 0),
        new((int)PaneType.SMITH_EQUIPMENT_GROW_CHOICE, "装備品選択", 19, 21),
        new((int)PaneType.SMITH_GROWMATERIAL_CHOICE, "強化素材選択", 15, 0),
        new((int)PaneType.SMITH_EQUIPMENTSELL_CHOICE, "売却装備選択", 20, 0),
        new((int)PaneType.SMITH_EVOLVEMATERIAL_CHOICE, "進化素材選択", 18, 23),
        new((int)PaneType.SMITH_WEAPON_AFTEREVOLVE_CHOICE, "武器進化", 16, 0),
        new((int)PaneType.SMITH_MAIN_ARMOR_AFTEREVOLVE_CHOICE, "主防具進化", 16, 0),
        new((int)PaneType.SMITH_SUB_ARMOR_AFTEREVOLVE_CHOICE, "副防具進化", 16, 0),
        new((int)PaneType.SMITH_EQUIPMENT_EVOLVE_CHOICE, "装備品選択", 19, 22),
        new((int)PaneType.GACHA_TOP, "ガチャ", 0, 0),
        new((int)PaneType.GACHA_DETAIL, "ガチャ詳細", 0, 0),
        new((int)PaneType.SHOP_TOP, "ショップ", 0, 0),
    ];

    public static HeaderData? Get(int id) => Array.Find(HeaderMaster, data => data.id == id);
}
