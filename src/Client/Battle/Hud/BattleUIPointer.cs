using System.Collections;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>The pointer over a target. It tells whether the chosen attack meets a weakness, a resistance or a critical spot.</summary>
public sealed class BattleUIPointer : UIPointer
{
    const string PATH = "Prefab/Battle/BattleUIPointer";
    const float SWITCH_WAIT = 0.5f,
        ABOVE_SIGN = 25;

    /// <summary>How far its middle stays from the top of the screen, where the boss's name and gauge are.</summary>
    public const float TOP = 186;

    public enum DisplayType
    {
        WEAK,
        RESIST,
        CRITICAL,
        DEFAULT,
    }

    static readonly Color[] displayColor = [BattleLook.Weak, BattleLook.Resist, Theme.Gold, Theme.Crimson];

    public Image colorChangeTargetImage = null!;

    /// <summary>The marks, by their display types.</summary>
    public GameObject[] displayList = [];

    BattleActorAbstract? self;
    float raised;

    [Template(PATH)]
    static GameObject BuildTemplate()
    {
        var pointer = Build<BattleUIPointer>();
        pointer.colorChangeTargetImage = pointer.GameObject.Find("Arrow")!.Need<Image>();
        KeptOnScreen.AddTo(pointer.GameObject, sides: 40, TOP);
        pointer.displayList = [Mark("弱点", DisplayType.WEAK), Mark("耐性", DisplayType.RESIST), Mark("特効", DisplayType.CRITICAL)];
        return pointer.With([.. pointer.displayList]).GameObject;

        // Below the arrow it lies on the target itself. At its side it lay on a neighbour. It covers the circle's edge: the higher the
        // arrow, the more of it lies on whoever stands behind.
        static GameObject Mark(string text, DisplayType type) =>
            BattleLook.Tag(text, displayColor[(int)type], Theme.OnPicture).Sized(64, 34).At(Pin.Center, 0, -32).GameObject;
    }

    public void Setup(BattleActorAbstract actor)
    {
        self = actor;
        Setup(actor.Transform);
    }

    public override void On(bool isSubTarget)
    {
        base.On(isSubTarget);
        float above = self!.Attachment.HasSignOverHead ? ABOVE_SIGN : 0;
        Need<KeptOnScreen>().Raise(above - raised);
        raised = above;
        // Over the numbers of whoever stands in front of an enemy. Over an ally it stays below the HP of whoever stands behind: who heals
        // must be able to read that.
        if (self.IsEnemy())
            Transform.Parent!.SetAsLastSibling();
        else
            foreach (var ally in BattleCharaManager.I.Characters.OrderByDescending(ally => ally.Cell.Y))
                ally.actor.UIRoot!.Transform.SetAsFirstSibling();
        StopTasks();
        StartTask(Cycle([.. Marks(self, BattleCommandState.I.Skill).DefaultIfEmpty(DisplayType.DEFAULT)]));
    }

    static IEnumerable<DisplayType> Marks(BattleActorAbstract target, Skill? skill)
    {
        if (skill?.skill_motion != SkillMotion.Attack)
            yield break;
        if (target.IsResist(skill))
            yield return DisplayType.RESIST;
        else if (target.IsWeak(skill))
            yield return DisplayType.WEAK;
        if (target.IsCritical(skill))
            yield return DisplayType.CRITICAL;
    }

    /// <summary>Two marks take turns.</summary>
    IEnumerator Cycle(DisplayType[] marks)
    {
        ShowMark(marks[0]);
        for (float elapsed = 0; marks.Length > 1; elapsed += Time.Delta)
        {
            ShowMark(marks[(int)(elapsed / SWITCH_WAIT) % marks.Length]);
            yield return null;
        }
    }

    void ShowMark(DisplayType type)
    {
        colorChangeTargetImage.Color = displayColor[(int)type];
        for (int i = 0; i < displayList.Length; i++)
            displayList[i].SetActive(i == (int)type);
    }

    public new sealed class Factory(Context container)
    {
        public BattleUIPointer Create() => container.Instantiate(Templates.Get(PATH)!).Need<BattleUIPointer>();
    }
}
