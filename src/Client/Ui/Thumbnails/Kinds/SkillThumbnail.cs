/*
 * Shows a skill's icon with its school and a row of stars for awakenings, and can shade it while
 * unmastered. Build makes three star slots; Initialize shows as many as the skill allows and
 * lights as many as the player has reached. CreateSmall and CreateLarge share one factory and
 * switch its template, so a later plain Create uses the size that was asked for last.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

/// <summary>A skill's icon with its school and how often it has been awakened.</summary>
public sealed class SkillThumbnail : ThumbnailBase<Skill, SkillStatus>
{
    public Image battleTypeIcon = null!;
    public List<AwakeIcon> awakeIcons = [];

    public override void Initialize(Skill masterData, SkillStatus? playerData)
    {
        base.Initialize(masterData, playerData);
        icon.Sprite = SkillIcon.I.Get(masterData.skill_icon);
        battleTypeIcon.Show(true, BattleTypeIcon.I.Small.Get(masterData.battle_type));
        for (int i = 0; i < awakeIcons.Count; i++)
        {
            // With a maximum of 2 and one awakening reached, slots 0 and 1 are shown, slot 0 is
            // lit and slot 2 is hidden.
            awakeIcons[i].SetActive(i < masterData.max_kakusei_count);
            // Without player data the comparison with null is false, so no star is lit.
            awakeIcons[i].Toggle(i < playerData?.Kakusei);
        }
    }

    /// <summary>The slot of one awakening, and its lit mark.</summary>
    public sealed class AwakeIcon
    {
        public Image offIcon = null!,
            onIcon = null!;

        public void SetActive(bool value) => offIcon.GameObject.SetActive(value);

        public void Toggle(bool value) => onIcon.GameObject.SetActive(value);
    }

    public static SkillThumbnail Build(float size)
    {
        // The upper limit of the row: a skill with a higher max_kakusei_count still shows three
        // slots.
        const int AWAKENINGS = 3;
        List<AwakeIcon> slots = [];
        var row = Stack.Row(-2).Sized(100, 26).At(0.5f, 0, 0, 6);
        for (int i = 0; i < AWAKENINGS; i++)
        {
            var off = ThumbnailLook.Star(28, out var on);
            slots.Add(new AwakeIcon { offIcon = off, onIcon = on });
            row.With(off);
        }
        var type = ThumbnailLook.Mark("School", 42).At(1, 1, 3, 3);
        var thumbnail = ThumbnailLook.Root<SkillThumbnail>(size, size, ThumbnailLook.Plain(size, out var icon, type, row));
        (thumbnail.icon, thumbnail.battleTypeIcon, thumbnail.awakeIcons) = (icon, type, slots);
        return thumbnail;
    }
}

public sealed class SkillThumbnailFactory(Context container) : ThumbnailFactoryBase<SkillThumbnail, Skill, SkillStatus>(container)
{
    protected override Skill? GetMasterData(SkillStatus playerData) => SkillContainer.Get(playerData.SkillId).OrWarn(playerData.SkillId);

    /// <summary>70 pixels wide, shaded while the player has not mastered the skill.</summary>
    public SkillThumbnail? CreateSmall(Skill? master, SkillStatus? status, UiPart parent) =>
        CreateShaded(Thumbnails.I.SkillThumbnail70x70, Helper.AddUnmasteredSkill70, master, status, parent);

    /// <summary>The same at 128 pixels.</summary>
    public SkillThumbnail? CreateLarge(Skill? master, SkillStatus? status, UiPart parent) =>
        CreateShaded(Thumbnails.I.SkillThumbnail128x128, Helper.AddUnmasteredSkill128, master, status, parent);

    /// <summary>
    /// Template and shade must be of the same size, which is why the two callers pass them as a
    /// pair.
    /// </summary>
    SkillThumbnail? CreateShaded(
        SkillThumbnail template,
        Func<SkillThumbnail, UnmasteredSkill> shade,
        Skill? master,
        SkillStatus? status,
        UiPart parent
    )
    {
        // The factory holds one template at a time, and the other size may have been used last, so
        // it is set before each Create.
        Initialize(template);
        var thumbnail = Create(master, status, parent);
        // The pattern needs an existing status, so a skill shown without player data stays
        // unshaded.
        if (thumbnail != null && status is { Mastered: false })
            shade(thumbnail);
        return thumbnail;
    }
}
