namespace Engine.UI;

/// <summary>The free space inside the edges of a layout group.</summary>
public readonly record struct Padding(int Left, int Right, int Top, int Bottom)
{
    /// <summary>The sum of both sides along an axis.</summary>
    public int Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}
