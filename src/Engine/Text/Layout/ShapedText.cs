using System.Numerics;

namespace Engine.Text;

/// <summary>The glyphs of a piece of text in one cut of a font, in ems, whatever size and colour it is shown in.</summary>
internal sealed class ShapedText(ushort[] glyphs, Vector2[] places, ShapedCluster[] clusters)
{
    public ReadOnlySpan<ushort> Glyphs => glyphs;

    /// <summary>Where each glyph stands from the start of its cluster; y grows down.</summary>
    public ReadOnlySpan<Vector2> Places => places;

    /// <summary>In the order of the characters.</summary>
    public ReadOnlySpan<ShapedCluster> Clusters => clusters;
}

/// <summary>Characters that share their glyphs, as an accented letter or a ligature does.</summary>
internal readonly record struct ShapedCluster(int Character, int CharacterCount, int Glyph, int GlyphCount, float Advance);
