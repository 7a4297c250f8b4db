namespace Orvane;

/// <summary>The name of the screen.</summary>
public sealed class HeaderTitle : Component
{
    public Text text = null!;

    public void SetText(string text) => this.text.Value = text;
}
