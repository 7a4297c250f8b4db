using Orvane.Model;
using Orvane.UI;

namespace Orvane;

/// <summary>Who a character is.</summary>
public sealed class BasicInfo : Component
{
    public Text characterName = null!,
        genderText = null!,
        seriesText = null!,
        explanatoryText = null!;

    public static BasicInfo Build(float width)
    {
        var info = Stack.Free(nameof(BasicInfo)).Sized(width, 216).GameObject.Add<BasicInfo>();
        return info.With(
            info.characterName = Label.Name().Sized(width, 54).At(Pin.TopLeft),
            info.genderText = Label.Remark().Sized(60, 30).At(Pin.TopLeft, 0, 56),
            info.seriesText = Label.Remark().Sized(width - 60, 30).At(Pin.TopLeft, 60, 56),
            info.explanatoryText = Label.Body().Aligned(TextAlignment.UpperLeft).Sized(width, 120).At(Pin.TopLeft, 0, 96)
        );
    }

    public void Initialize(Model.Master.Character master)
    {
        characterName.Value = master.name;
        genderText.Value = master.gender.ToDisplayName();
        seriesText.Value = master.series.ToDisplayName();
        explanatoryText.Value = master.flavor_text;
    }
}
