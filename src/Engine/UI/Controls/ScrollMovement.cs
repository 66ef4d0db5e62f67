namespace Engine.UI;

/// <summary>What happens at the ends of a scroll view. The numbers stand in files.</summary>
public enum ScrollMovement
{
    Unrestricted = 0,
    Elastic = 1,
    Clamped = 2,
}
