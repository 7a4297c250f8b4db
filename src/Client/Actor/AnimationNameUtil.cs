/*
 * Takes the names of skill timelines and their ids apart by plain text rules, with no lookup.
 */
using System.Globalization;
using Orvane.Model.Master;

namespace Orvane;

/// <summary>What the names of skill timelines tell.</summary>
public static class AnimationNameUtil
{
    const string SKILL = "Skill";

    /// <summary>"CloneSkill123_a" is the double called "123".</summary>
    public static string GetSkillCloneName(string skillName)
    {
        // "CloneSkill12Skill3_b" gives "12": the text after the first "Skill" ends at a second one
        // or at "_".
        int start = skillName.IndexOf(SKILL, StringComparison.OrdinalIgnoreCase);
        if (start < 0)
            return "";
        string rest = skillName[(start + SKILL.Length)..];
        int next = rest.IndexOf(SKILL, StringComparison.OrdinalIgnoreCase);
        return (next < 0 ? rest : rest[..next]).Split('_')[0];
    }

    public static string GetSkillID(string name) => string.Concat(name.Where(char.IsAsciiDigit));

    /// <summary>
    /// Reads the third and fourth characters, so "120345" gives 3; a shorter id throws.
    /// </summary>
    public static BattleType GetSkillType(string id) => (BattleType)int.Parse(id.AsSpan(2, 2), CultureInfo.InvariantCulture);
}
