namespace Engine.UI;

/// <summary>What happens at the ends of a scroll view. Files store these numbers, so they must stay the same.</summary>
public enum ScrollMovement
{
    Unrestricted = 0,
    Elastic = 1,
    Clamped = 2,
}
