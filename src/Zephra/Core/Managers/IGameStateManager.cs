namespace Zephra.Core;

public interface IGameStateManager
{
    /// <summary>Whether friends can be invited into the room where the player is.</summary>
    bool InviteEnabled { get; set; }

    void Initialize();
}
