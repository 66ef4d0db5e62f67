namespace Zephra.Core;

/// <summary>Whether the player can invite friends to the place where he is.</summary>
public sealed record FriendInviteEnabledPayload(bool Enabled) : IGameStatePayload;
