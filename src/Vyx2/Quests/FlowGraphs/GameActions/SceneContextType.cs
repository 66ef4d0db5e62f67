namespace Vyx2.Quests;

/// <summary>What the player does where he is.</summary>
public enum SceneContextType
{
    Unknown = 0,
    ChatRoom = 1,

    /// <summary>Somebody else's.</summary>
    Home = 2,
    MiniGame = 3,
    Editor = 4,
    DressingRoom = 5,
    MyHome = 6,
}
