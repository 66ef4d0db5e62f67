namespace Engine.UI;

/// <summary>Room kept free inside the edges of a group.</summary>
public readonly record struct Padding(int Left, int Right, int Top, int Bottom)
{
    /// <summary>Both sides of an axis together.</summary>
    public int Along(int axis) => axis == 0 ? Left + Right : Top + Bottom;
}
