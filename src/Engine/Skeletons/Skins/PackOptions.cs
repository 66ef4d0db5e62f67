using Engine.Drawing;

namespace Engine.Skeletons;

/// <param name="MaxSize">The most pixels for width and height of the texture; pictures are shrunk until they fit.</param>
/// <param name="Gap">Pixels between two pictures.</param>
/// <param name="Source">The material of which the new skin gets a copy.</param>
public sealed record PackOptions(int MaxSize = PackOptions.LargestTexture, int Gap = 4, Material? Source = null)
{
    /// <summary>A texture size that every graphics card supports.</summary>
    public const int LargestTexture = 4096;

    /// <summary>The most pixels per world unit that <see cref="SkinPacker.BakeAsync"/> keeps.</summary>
    public float MostPixelsPerUnit { get; init; } = float.PositiveInfinity;

    public bool HasFewRows { get; init; }

    /// <summary>Returns options for small figures in a crowd: fewer triangles, and no more pixels than the window can show.</summary>
    public PackOptions ForCrowds() => this with { MostPixelsPerUnit = Math.Max(App.Screen.Height, 720) / 4f, HasFewRows = true };
}
