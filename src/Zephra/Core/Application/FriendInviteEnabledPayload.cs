namespace Zephra.Core;

/// <summary>Whether friends can be invited to where the player is.</summary>
public sealed record FriendInviteEnabledPayload(bool Enabled) : IGameStatePayload;
