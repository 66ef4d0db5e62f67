using Engine.Drawing;

namespace Engine.Skeletons;

/// <param name="MaxSize">The longest side of the texture; pictures shrink until they fit.</param>
/// <param name="Gap">Pixels between two pictures.</param>
/// <param name="Source">What the new material is a copy of.</param>
public sealed record PackOptions(int MaxSize = PackOptions.LargestTexture, int Gap = 4, Material? Source = null)
{
    /// <summary>What every graphics card takes.</summary>
    public const int LargestTexture = 4096;

    /// <summary>A bake keeps no more pixels than these for a unit of the world.</summary>
    public float MostPixelsPerUnit { get; init; } = float.PositiveInfinity;

    public bool HasFewRows { get; init; }

    /// <summary>For one small figure among many: fewer triangles, and as many pixels as the window can show of it.</summary>
    public PackOptions ForCrowds() => this with { MostPixelsPerUnit = Math.Max(App.Screen.Height, 720) / 4f, HasFewRows = true };
}
