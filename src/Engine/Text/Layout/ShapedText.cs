using System.Numerics;

namespace Engine.Text;

/// <summary>A piece of text converted to glyphs of one font cut. Measures are in ems, so that it can be shown in any size and colour.</summary>
internal sealed class ShapedText(ushort[] glyphs, Vector2[] places, ShapedCluster[] clusters)
{
    public ReadOnlySpan<ushort> Glyphs => glyphs;

    /// <summary>The position of each glyph relative to the start of its cluster, with y pointing down.</summary>
    public ReadOnlySpan<Vector2> Places => places;

    /// <summary>The clusters in the order of their characters.</summary>
    public ReadOnlySpan<ShapedCluster> Clusters => clusters;
}

/// <summary>Characters that share glyphs, such as a letter with its accent, or a ligature.</summary>
internal readonly record struct ShapedCluster(int Character, int CharacterCount, int Glyph, int GlyphCount, float Advance);
