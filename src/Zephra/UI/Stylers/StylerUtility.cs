/*
 * Copies style data onto text and image graphics. The overloads that take a whole style pass its
 * Data to those that take data, where a graphic that is not alive, or data that is null, ends the
 * call without a change.
 */
using Engine.Text;

namespace Zephra.UI;

/// <summary>Applies text styles and image styles to graphics.</summary>
public static class StylerUtility
{
    public static void ApplyStyleToText(TextGraphic? text, TextStyle style) => ApplyStyleToText(text, style.Data);

    /// <summary>A style without a font is incomplete and changes nothing.</summary>
    public static void ApplyStyleToText(TextGraphic? text, TextStyleData? data)
    {
        if (!text.IsAlive() || data?.Font is not { } font)
            return;

        // The copy keeps format settings that are not listed here. Gradient is set to null when
        // the style uses none, so one from an earlier style does not stay.
        text.Format = text.Format with
        {
            Font = font,
            Style = data.FontStyle,
            WordSpacing = data.WordSpacing,
            CharacterSpacing = data.CharacterSpacing,
            ParagraphSpacing = data.ParagraphSpacing,
            IsRich = data.RichText,
            Gradient = data.UseColorGradient ? data.ColorGradient : null,
        };
        text.Color = data.Color;
        text.Material = data.GetMaterial();
    }

    public static void ApplyStyleToImage(ZephraImage? image, ImageStyle style) => ApplyStyleToImage(image, style.Data);

    public static void ApplyStyleToImage(ZephraImage? image, ImageStyleData? data)
    {
        if (!image.IsAlive() || data is null)
            return;

        image.PixelsPerUnitMultiplier = data.PixelsPerUnitMultiplier;
        image.ShowStyle(data);
    }
}
