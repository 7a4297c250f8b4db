namespace Orvane.Dojo;

public static class DojoConstant
{
    /// <summary>For what the player picks a style in the dojo.</summary>
    public enum SelectType
    {
        Enhance = 0,
        LimitBreak = 1,
        SkillAwakening = 2,
    }
}
