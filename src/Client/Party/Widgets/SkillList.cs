using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Party;

/// <summary>Makes the skill rows of the party screens. The information button of each opens the skill's details.</summary>
public sealed class SkillList(SkillThumbnailWithCostFactory rows, SkillThumbnailFactory thumbnails, DialogManager dialogManager)
{
    public const float ROW_HEIGHT = 70;

    /// <summary>Fills a column with the style's own skills.</summary>
    public void ShowOwn(Style style, RectTransform column)
    {
        column.DestroyChildren();
        foreach (var skill in style.SkillList)
            Add(skill.PlayerSkill, column);
    }

    /// <summary>A narrow row that can't be chosen.</summary>
    public SkillThumbnailWithCost? Add(SkillStatus skill, RectTransform column, bool isInherited = false)
    {
        var row = Make(Thumbnails.I.ListItem.SkillThumbnailWithCost408x70, skill, column, isInherited);
        row?.Need<Graphic>().IsTarget = false;
        return row;
    }

    /// <summary>A wide row for a list to choose from.</summary>
    public SkillThumbnailWithCost? MakeChoice(SkillStatus skill) =>
        Make(Thumbnails.I.ListItem.SkillThumbnailWithCost640x70, skill, default, isInherited: false);

    SkillThumbnailWithCost? Make(SkillThumbnailWithCost template, SkillStatus skill, UiPart parent, bool isInherited)
    {
        rows.Initialize(template);
        thumbnails.Initialize(Thumbnails.I.SkillThumbnail70x70);
        var row = rows.Create(place => thumbnails.CreateWithPlayerData(skill, place), skill, parent);
        row?.OnInfoButtonClick(() => dialogManager.OpenDetail(skill, isInherited));
        if (row?.Thumbnail is SkillThumbnail thumbnail && !skill.Mastered)
            Helper.AddUnmasteredSkill70(thumbnail);
        return row;
    }
}
