/*
 * Spawns the player's avatar and reports the avatars of the room. AvatarSpawnedHandler receives
 * single avatars as they appear, while GetAllAvatarsMessage asks for those already there, whose
 * payload also holds what they are doing. Vector3 positions are wrapped in PositionWrapper for the
 * network.
 */
using System.Numerics;
using Newtonsoft.Json;
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class SpawnAvatarMessage(string? templatePath, Vector3 spawnPoint, string? mood, AvatarDirection direction, string[]? modifiers)
    : MultiplayerSocketMessageTyped<SpawnAvatarMessagePayload>(C2S_SPAWN_AVATAR, new(templatePath, new(spawnPoint), mood, direction, modifiers));

public sealed record SpawnAvatarMessagePayload(string? PrefabPath, PositionWrapper Position, string? Mood, AvatarDirection Direction, string[]? Modifiers) : SocketPayload;

/// <summary>
/// The direction is kept as a plain number here, and ReportSpawn casts it to AvatarDirection.
/// </summary>
public sealed record AvatarSpawnedPayload(
    int SessionId,
    [property: JsonProperty("prefabPath")] string? TemplatePath,
    PositionWrapper Position,
    string? Mood,
    [property: JsonProperty("direction")] int DirectionAsInt,
    string? OwnerVipTier,
    string[]? Modifiers) : SocketPayload;

public sealed class AvatarSpawnedHandler(Action<AvatarSpawnedPayload> callback)
    : SocketMessageHandlerFromJsonString<AvatarSpawnedPayload>(S2C_AVATAR_SPAWNED, callback);

public sealed class GetAllAvatarsMessage() : MultiplayerSocketMessage(GET_ALL_AVATARS);

public sealed record AllAvatarsPayload(AvatarPayload[] Avatars) : SocketPayload
{
    /// <summary>
    /// Passes the received array through Entries before ReportAvatars filters it.
    /// </summary>
    public AvatarPayload[] Avatars { get; } = Entries(Avatars);
}

public sealed class AllAvatarsHandler(Action<AllAvatarsPayload> callback)
    : SocketMessageHandlerFromJsonString<AllAvatarsPayload>(GET_ALL_AVATARS, callback);

/// <summary>An avatar that was in the room before the player, and its present state.</summary>
public sealed record AvatarPayload(
    int OwnerSessionId,
    [property: JsonProperty("prefabPath")] string? TemplatePath,
    PositionWrapper Position,
    AvatarState State,
    AvatarDirectionPayload Direction,
    string? Emote,
    string? Mood,
    string[]? Modifiers,
    PositionWrapper? Destination,
    string? OwnerVipTier) : SocketPayload;

/// <summary>
/// ReportAvatars casts this to AvatarDirection by number, not by name, so the values of both enums
/// have to agree.
/// </summary>
public enum AvatarDirectionPayload
{
    Left = 1,
    Right = 2,
}
