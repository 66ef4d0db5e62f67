/*
 * Holds the look of a text and supplies the material it is drawn with. GetMaterial returns the
 * shared material of the style or font, or, if overriding is on, a copy that CreateMaterial
 * adjusts and that is then cached. Later changes to the settings do not reach the cached copy, so
 * call ClearMaterial after them and then notify the texts, as TextStyle does when it is read.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;

namespace Zephra.UI;

public sealed class TextStyleData : StyleData
{
    /// <summary>
    /// Owned by this object and filled only by GetMaterial while overriding is on. It never holds
    /// the font's material, so ClearMaterial can destroy it without harming other styles.
    /// </summary>
    private Material? cachedMaterial;

    public Color Color { get; set; } = Color.Black;

    public Font? Font { get; set; }

    /// <summary>The material of the text; by default the font's own.</summary>
    public Material? FontMaterial { get; set; }

    public FontStyle FontStyle { get; set; }

    public bool RichText { get; set; }

    public float WordSpacing { get; set; }

    public float CharacterSpacing { get; set; }

    public float ParagraphSpacing { get; set; }

    public bool UseColorGradient { get; set; }

    public TextGradient ColorGradient { get; set; } = new(Color.Black, Color.Black, Color.Black, Color.Black);

    /// <summary>Whether the text gets a material of its own, in which the settings below override those of the font.</summary>
    public bool OverrideMaterialSettings { get; set; }

    public bool HasOutline { get; set; }

    public float OutlineWidth { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    public Color FaceColor { get; set; } = Color.White;

    public float FaceSoftness { get; set; }

    public float FaceDilate { get; set; }

    public Color UnderlayColor { get; set; } = Color.Black;

    public Vector2 UnderlayOffset { get; set; }

    public float UnderlayDilate { get; set; }

    public float UnderlaySoftness { get; set; }

    public UnderlayType UnderlayType { get; set; }

    /// <summary>
    /// This flag and the next two count only if OverrideMaterialSettings is on. A group whose flag
    /// is off keeps the values of the copied material.
    /// </summary>
    public bool OverrideOutlineMaterialSettings { get; set; }

    public bool OverrideFaceMaterialSettings { get; set; }

    public bool OverrideUnderlayMaterialSettings { get; set; }

    /// <summary>The look of texts without a style.</summary>
    public static TextStyleData CreateDefault() => new() { Font = StyleFonts.Title };

    /// <summary>Returns the material, which all texts of the style share.</summary>
    public Material? GetMaterial()
    {
        // Null if there is neither a FontMaterial nor a font with a material.
        var shared = FontMaterial.OrNull() ?? Font?.Material.OrNull();
        return OverrideMaterialSettings ? cachedMaterial.OrNull() ?? (cachedMaterial = CreateMaterial(shared)) : shared;
    }

    /// <summary>Destroys the style's own material; the next use creates it again.</summary>
    public void ClearMaterial()
    {
        cachedMaterial?.DestroyNow();
        cachedMaterial = null;
    }

    private Material CreateMaterial(Material? original)
    {
        // Works on a copy, because changing the original would alter other texts that use the same
        // font material.
        var material = original is null ? new Material() : new Material(original);
        // Widths, dilations and offsets are divided by twice the atlas padding, while softness is
        // passed on as it is. With a padding of 5 the divisor is 10, so an OutlineWidth of 2
        // becomes 0.2.
        var padding = 2f * (Font ?? App.Fonts.Default).AtlasPadding;
        if (OverrideOutlineMaterialSettings)
            ApplyOutline(material, padding);
        if (OverrideFaceMaterialSettings)
        {
            material.SetColor("_FaceColor", FaceColor);
            material.SetFloat("_OutlineSoftness", FaceSoftness);
            material.SetFloat("_FaceDilate", FaceDilate / padding);
        }

        if (OverrideUnderlayMaterialSettings)
            ApplyUnderlay(material, padding);
        return material;
    }

    private void ApplyOutline(Material material, float padding)
    {
        // Set even when there is no outline, since the copied material may have the keyword on.
        material.SetKeyword("OUTLINE_ON", HasOutline);
        if (!HasOutline)
            return;

        material.SetFloat("_OutlineWidth", OutlineWidth / padding);
        material.SetColor("_OutlineColor", OutlineColor);
    }

    private void ApplyUnderlay(Material material, float padding)
    {
        // Both keywords are written each time, so at most one is on: Inner turns the first off and
        // the second on, and None clears whatever the copied material had.
        material.SetKeyword("UNDERLAY_ON", UnderlayType == UnderlayType.Normal);
        material.SetKeyword("UNDERLAY_INNER", UnderlayType == UnderlayType.Inner);
        if (UnderlayType == UnderlayType.None)
            return;

        material.SetColor("_UnderlayColor", UnderlayColor);
        material.SetFloat("_UnderlayDilate", UnderlayDilate / padding);
        material.SetFloat("_UnderlayOffsetX", UnderlayOffset.X / padding);
        material.SetFloat("_UnderlayOffsetY", UnderlayOffset.Y / padding);
        material.SetFloat("_UnderlaySoftness", UnderlaySoftness);
    }
}
