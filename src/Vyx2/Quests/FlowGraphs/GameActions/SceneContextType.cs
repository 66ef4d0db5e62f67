namespace Vyx2.Quests;

/// <summary>The kind of scene that the player is in.</summary>
public enum SceneContextType
{
    Unknown = 0,
    ChatRoom = 1,

    /// <summary>The home of another player.</summary>
    Home = 2,
    MiniGame = 3,
    Editor = 4,
    DressingRoom = 5,
    MyHome = 6,
}
