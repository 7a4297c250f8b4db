namespace Orvane.UI;

/// <summary>Lets the labels below it fade with the fade texture of the first image that has one.</summary>
public sealed class RichTextBindAlphaTex : Component
{
    const string FADE_TEXTURE = "_FadeTex";
    const float SOURCE_ALPHA = 5;

    protected override void OnCreated()
    {
        if (AllInChildren<Image>().Find(image => image.Material?.GetTexture(FADE_TEXTURE) != null)?.Material is not { } fading)
            return;
        var forLabels = new Material(fading.Shader);
        forLabels.Set(FADE_TEXTURE, fading.GetTexture(FADE_TEXTURE));
        forLabels.Set("_BlendOpSrc", SOURCE_ALPHA);
        foreach (var label in AllInChildren<Text>())
            label.Material = forLabels;
    }
}
