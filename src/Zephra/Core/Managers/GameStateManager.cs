/*
 * Combines a stored switch with the connection state, so InviteEnabled can read false right after
 * being set to true.
 */
using Zephra.Net;

namespace Zephra.Core;

public sealed class GameStateManager : IGameStateManager
{
    private bool inviteEnabled;

    public bool InviteEnabled
    {
        get => inviteEnabled && MultiplayerConnections.Instance.GetFirstActive() is not null;
        set => inviteEnabled = value;
    }

    public void Initialize() => inviteEnabled = true;
}
