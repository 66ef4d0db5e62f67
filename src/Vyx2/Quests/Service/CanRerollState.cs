namespace Vyx2.Quests;

/// <summary>Whether a random goal may be swapped, as far as that is known.</summary>
public enum CanRerollState
{
    None = 0,
    True = 1,
    False = 2,
}
