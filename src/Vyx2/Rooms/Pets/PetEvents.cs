/*
 * Carries news about the pets in a room as events whose properties are set once, by the
 * constructor. A new pet is identified by its owner's session id, the later changes by an avatar
 * id.
 */
namespace Vyx2.Rooms;

/// <summary>The pets that were in the room before the player.</summary>
public sealed class PetsInChatroomRecievedEvent(ChatroomPet[] pets) : EventBase
{
    public ChatroomPet[] Pets { get; } = pets;
}

/// <summary>
/// Colors may be null, and the array is kept as passed, without a copy.
/// </summary>
public sealed class PetSpawnedEvent(int sessionId, string? templatePath, string? itemId, int propId, Point3 position, PetDirection direction, string[]? colors)
    : EventBase
{
    /// <summary>The owner's.</summary>
    public int SessionId { get; } = sessionId;

    public string? TemplatePath { get; } = templatePath;

    public string? ItemId { get; } = itemId;

    public int PropId { get; } = propId;

    public Point3 Position { get; } = position;

    public PetDirection Direction { get; } = direction;

    public string[]? Colors { get; } = colors;
}

public sealed class UpdatePetDestinationEvent(int avatarId, Point3 position) : EventBase
{
    public int AvatarId { get; } = avatarId;

    public Point3 Position { get; } = position;
}

/// <summary>
/// PetAI turns the pet only for LEFT and RIGHT.
/// </summary>
public sealed class UpdatePetDirectionEvent(int avatarId, PetDirection direction) : EventBase
{
    public int AvatarId { get; } = avatarId;

    public PetDirection Direction { get; } = direction;
}

/// <summary>
/// PetAI stores a null animation but keeps playing the present one.
/// </summary>
public sealed class PlayPetAnimationEvent(int avatarId, string? animation) : EventBase
{
    public int AvatarId { get; } = avatarId;

    public string? Animation { get; } = animation;
}

/// <summary>
/// The avatar id is the only key by which a receiver can find the pet.
/// </summary>
public sealed class RemovePetEvent(int avatarId) : EventBase
{
    public int AvatarId { get; } = avatarId;
}
