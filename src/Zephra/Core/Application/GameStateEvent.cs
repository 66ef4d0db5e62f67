namespace Zephra.Core;

public enum GameStateEventType
{
    FRIEND_INVITE_ENABLED = 0,
}

/// <summary>Something is possible from now on, or no longer.</summary>
public sealed class GameStateEvent(GameStateEventType type, IGameStatePayload? payload) : EventBase
{
    public GameStateEventType Type { get; } = type;

    public IGameStatePayload? Payload { get; } = payload;
}

/// <summary>Marks what a <see cref="GameStateEvent"/> can carry.</summary>
public interface IGameStatePayload;

/// <summary>Whether friends can be invited to where the player is.</summary>
public sealed record FriendInviteEnabledPayload(bool Enabled) : IGameStatePayload;
