/*
 * Announces a new pet with its owner, look, position and direction, all fixed at construction.
 */
namespace Vyx2.Rooms;

/// <summary>
/// Colors may be null; the array is shared with the sender, not copied.
/// </summary>
public sealed class PetSpawnedEvent(int sessionId, string? templatePath, string? itemId, int propId, Point3 position, PetDirection direction, string[]? colors)
    : EventBase
{
    /// <summary>Session id of the pet's owner.</summary>
    public int SessionId { get; } = sessionId;

    public string? TemplatePath { get; } = templatePath;

    public string? ItemId { get; } = itemId;

    public int PropId { get; } = propId;

    public Point3 Position { get; } = position;

    public PetDirection Direction { get; } = direction;

    public string[]? Colors { get; } = colors;
}
