using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Party;

using Formation = Model.Master.Formation;

/// <summary>What the party screens do again and again.</summary>
static class Helpers
{
    /// <summary>A dot figure at this place.</summary>
    public static UICharacter Show(this UICharacter.Factory factory, int dotId, UICharacter.Size size, ActorAction action, UiPart place)
    {
        var character = factory.Create(size);
        character.GameObject.SetParent(place.Object!, false);
        character.Setup(dotId, action);
        return character;
    }

    /// <summary>Takes away everything that stands there.</summary>
    public static void Clear(this RectTransform place)
    {
        for (int i = place.ChildCount; i-- > 0; )
            place.Child(i).Destroy();
    }

    /// <summary>A row that tells without leading anywhere.</summary>
    public static void ShowOnly(this SkillThumbnailWithDescription row)
    {
        row.infoButton.GameObject.SetActive(false);
        row.Get<Graphic>()?.IsTarget = false;
    }

    public static void ShowFormation(this DialogManager dialogManager, Formation formation) =>
        dialogManager.OpenDialog<FormationDetailDialog, FormationDetailDialog.Argument>(new() { Formation = formation });
}
