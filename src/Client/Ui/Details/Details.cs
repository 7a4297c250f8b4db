/*
 * Turns a record, a master row or a thumbnail into the matching detail dialog. The overloads of
 * OpenDetail lead down to OpenDialog: a master row is first made into a record where the dialog
 * pages through records, and a single record becomes a list of one. Thumbnails take another way
 * in: a press or tap runs Open, which looks at the kind of thumbnail and its present data, and
 * Page then decides whether the caller's list can be paged through. Nothing is resolved or read
 * until the press, so a thumbnail may change what it shows after it has been wired up.
 */
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>
/// The way to the detail dialog of anything.
/// <code>
/// dialogManager.OpenDetail(weapon);             // a record, or a master row of what the player does not own
/// dialogManager.OpenDetail(weapons, index);     // with pages for the rest of the list
/// thumbnail.DetailOnLongPress(weapons);         // the thumbnail knows what it shows
/// </code>
/// </summary>
public static class Details
{
    extension(DialogManager dialogs)
    {
        // Wraps the record in a list of one, so the dialog has a single page, at index 0.
        public void OpenDetail(StyleDetail style) => dialogs.OpenDetail([style], 0);

        // The spread makes a new list, so the pages stay the same if the caller later adds to or
        // removes from its own. The index counts from 0 in the order of the sequence.
        public void OpenDetail(IEnumerable<StyleDetail> styles, int index) =>
            dialogs.OpenDialog<StyleDetailDialog, StyleDetailDialog.Argument>(new() { List = [.. styles], Index = index });

        public void OpenDetail(WeaponDetail weapon) => dialogs.OpenDetail([weapon], 0);

        public void OpenDetail(IEnumerable<WeaponDetail> weapons, int index) =>
            dialogs.OpenDialog<WeaponDetailDialog, WeaponDetailDialog.Argument>(new() { List = [.. weapons], Index = index });

        public void OpenDetail(ArmorDetail armor) => dialogs.OpenDetail([armor], 0);

        public void OpenDetail(IEnumerable<ArmorDetail> armors, int index) =>
            dialogs.OpenDialog<ArmorDetailDialog, ArmorDetailDialog.Argument>(new() { List = [.. armors], Index = index });

        public void OpenDetail(AccessoryRef accessory) => dialogs.OpenDetail([accessory], 0);

        public void OpenDetail(IEnumerable<AccessoryRef> accessories, int index) =>
            dialogs.OpenDialog<AccessoryDetailDialog, AccessoryDetailDialog.Argument>(new() { List = [.. accessories], Index = index });

        // Passes the status alone; the dialog finds the master row by the status's skill id.
        public void OpenDetail(SkillStatus skill, bool isInherited = false) =>
            dialogs.OpenDialog<BattleSkillInfoDialog, BattleSkillInfoDialog.Argument>(
                new() { PlayerSkill = skill, IsInherited = isInherited }
            );

        // The style dialog works on player records, so a master row is shown through a record made
        // for it at the lowest level.
        public void OpenDetail(Style style) => dialogs.OpenDetail(StyleDetail.NewMinLevelStyle(style.id));

        public void OpenDetail(Weapon weapon) => dialogs.OpenDetail(new WeaponDetail(weapon));

        public void OpenDetail(Armor armor) => dialogs.OpenDetail(ArmorDetail.DefaultLevelArmor(armor));

        public void OpenDetail(Accessory accessory) => dialogs.OpenDetail(new AccessoryRef(accessory));

        public void OpenDetail(Skill skill) =>
            dialogs.OpenDialog<BattleSkillInfoDialog, BattleSkillInfoDialog.Argument>(new() { MasterSkill = skill });

        public void OpenDetail(Model.Master.Formation formation) =>
            dialogs.OpenDialog<FormationDetailDialog, FormationDetailDialog.Argument>(new() { Formation = formation });

        public void OpenDetail(Model.CommonItemDetail item) => dialogs.OpenDialog<ItemDetailDialog, Model.CommonItemDetail>(item);
    }

    /// <summary>A long press opens the detail of what the thumbnail shows; an empty slot opens nothing.</summary>
    /// <param name="list">The player's records to page through, read at the press. It holds the thumbnail's own.</param>
    public static T DetailOnLongPress<T>(this T thumbnail, IEnumerable<object>? list = null)
        where T : ThumbnailBase
    {
        // The closure keeps the thumbnail and the list, not their contents, so both are read as
        // they are at the press.
        thumbnail.OnLongPress(() => Open(thumbnail, list));
        return thumbnail;
    }

    /// <summary>A tap does the same as the long press: for thumbnails that have no other job.</summary>
    public static T DetailOnTap<T>(this T thumbnail, IEnumerable<object>? list = null)
        where T : ThumbnailBase
    {
        // Both gestures get the same list and end in Open, so they show the same pages.
        thumbnail.OnClick(() => Open(thumbnail, list));
        return thumbnail.DetailOnLongPress(list);
    }

    static void Open(ThumbnailBase thumbnail, IEnumerable<object>? list)
    {
        // Resolved from the thumbnail's own place in the scene, so callers need not hand over a
        // dialog manager.
        var dialogs = Context.For(thumbnail.GameObject).Resolve<DialogManager>();
        // A thumbnail that fits no case, such as one without a master row, falls through and opens
        // nothing.
        switch (thumbnail)
        {
            case StyleThumbnail { MasterData: { } row } shown:
                Page(shown.PlayerData ?? StyleDetail.NewMinLevelStyle(row.id), dialogs.OpenDetail);
                break;
            // A row whose id is 0 or less counts as an empty slot here, as it does for armour,
            // accessories and skills.
            case WeaponThumbnail { MasterData: { id: > 0 } row } shown:
                // The player's record wins; without one, a record made from the master row stands
                // in. The delegate type of Page picks the OpenDetail overload that takes a list
                // and an index.
                Page(shown.PlayerData ?? new WeaponDetail(row), dialogs.OpenDetail);
                break;
            case ArmorThumbnail { MasterData: { id: > 0 } row } shown:
                Page(shown.PlayerData ?? ArmorDetail.DefaultLevelArmor(row), dialogs.OpenDetail);
                break;
            case AccessoryThumbnail { MasterData: { id: > 0 } row } shown:
                Page(shown.PlayerData ?? new AccessoryRef(row), dialogs.OpenDetail);
                break;
            case SkillThumbnail { MasterData: { id: > 0 } row } shown:
                // Skills have no pages, so the list is not used. The status may be null, which the
                // dialog allows since the master row is given.
                dialogs.OpenDialog<BattleSkillInfoDialog, BattleSkillInfoDialog.Argument>(
                    new() { MasterSkill = row, PlayerSkill = shown.PlayerData }
                );
                break;
            case FormationThumbnail { MasterData: { } row }:
                dialogs.OpenDetail(row);
                break;
            case ItemThumbnail { Detail: { } item }:
                dialogs.OpenDetail(item);
                break;
        }

        // Opens the list at the record if the list holds it, or else the record by itself. With
        // the record third in a list of five, index is 2 and all five are pages; with a record
        // that was just made from a master row and is not in the list, index is -1 and the dialog
        // gets that one record at page 0.
        void Page<TRecord>(TRecord record, Action<IEnumerable<TRecord>, int> open)
        {
            // Entries of other types are dropped before the index is taken, so a mixed list works
            // and the index fits the filtered pages. No list gives no pages, which leads to the
            // single record.
            var pages = list?.OfType<TRecord>().ToList() ?? [];
            int index = pages.IndexOf(record);
            open(index < 0 ? [record] : pages, Math.Max(index, 0));
        }
    }
}
