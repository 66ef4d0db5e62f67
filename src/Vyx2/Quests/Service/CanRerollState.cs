namespace Vyx2.Quests;

/// <summary>Whether the player may exchange a random daily goal for another. None means that this is not known yet.</summary>
public enum CanRerollState
{
    None = 0,
    True = 1,
    False = 2,
}
