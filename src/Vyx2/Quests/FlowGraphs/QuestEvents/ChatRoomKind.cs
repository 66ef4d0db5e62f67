namespace Vyx2.Quests;

[Flags]
public enum ChatRoomKind
{
    /// <summary>A room that is part of the game.</summary>
    Asset = 1,

    /// <summary>A room made by a player.</summary>
    Ugc = 2,
}
