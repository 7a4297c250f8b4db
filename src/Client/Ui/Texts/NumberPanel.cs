/*
 * Shows a whole number with one image for each decimal place, swapping sprites rather than writing
 * text. Build makes the row and fills the arrays of sprites and images. SetNumber then picks
 * sprite, size and visibility place by place, and SetColor tints the images together.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>A number composed of digit sprites.</summary>
public sealed class NumberPanel : Component
{
    /// <summary>Whether leading zeros are shown.</summary>
    public bool isZeroPadding;

    /// <summary>The ones first, then the tens.</summary>
    public Image[] digitImages = [];

    /// <summary>0 to 9.</summary>
    public Sprite?[] numberSprites = [];

    public Vector2 defaultSize,
        exceptionSize;

    /// <summary>Digits of another size, such as a narrow 1.</summary>
    public List<int> exceptionSizeNumbers = [];

    public void SetNumber(int number)
    {
        string text = number.ToString();
        for (int i = 0; i < digitImages.Length; i++)
        {
            bool isAbove = i >= text.Length;
            // Reads from the end of the text: 305 in four images gives 5, 0 and 3, and the fourth
            // lies above the number and counts as 0. Digits beyond the last image are dropped. A
            // minus sign comes out below 0, so its image is hidden.
            int digit = isAbove ? 0 : text[^(i + 1)] - '0';
            bool isFigure = digit is >= 0 and <= 9;
            if (isFigure)
            {
                digitImages[i].Rect.SizeDelta = exceptionSizeNumbers.Contains(digit) ? exceptionSize : defaultSize;
                digitImages[i].Sprite = numberSprites[digit];
            }
            digitImages[i].GameObject.SetActive(isFigure && (!isAbove || isZeroPadding));
        }
    }

    public void SetColor(Color color)
    {
        foreach (var image in digitImages)
            image.Color = color;
    }

    /// <param name="digits">The number of digits.</param>
    public static NumberPanel Build(int digits, float height = 38)
    {
        float scale = height / Skin.Digits[0].Height;
        Image Figure(int digit) => Skin.Digits[digit].Make().Untouchable();
        var row = Stack.Row(-4 * scale);
        row.Need<SizeFitter>().Width = true;
        var panel = row.GameObject.Add<NumberPanel>();
        panel.defaultSize = new Vector2(Skin.Digits[0].Width, Skin.Digits[0].Height) * scale;
        (panel.exceptionSize, panel.exceptionSizeNumbers) = (panel.defaultSize * new Vector2(0.78f, 1), [1]);
        panel.numberSprites = [.. Skin.Digits.Select(digit => digit.Sprite)];
        panel.digitImages = [.. Enumerable.Range(0, digits).Select(_ => Figure(0))];
        // The array starts with the ones, but the row runs from left to right, so the images go in
        // reversed.
        return panel.With([.. panel.digitImages.Reverse().Select(image => (UiPart)image)]);
    }
}
