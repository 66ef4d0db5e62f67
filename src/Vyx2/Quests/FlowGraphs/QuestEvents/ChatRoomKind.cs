namespace Vyx2.Quests;

[Flags]
public enum ChatRoomKind
{
    /// <summary>A place of the town.</summary>
    Asset = 1,

    /// <summary>Made by a player.</summary>
    Ugc = 2,
}
