using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>One of the things that an avatar can do with an object, such as sitting down on a chair.</summary>
[StoredName(RoomAction.StoredNamespace + nameof(InteractionOption))]
public sealed class InteractionOption
{
    public RoomAction[]? Actions;

    /// <summary>Whether the avatar's running actions are cancelled first.</summary>
    public bool InterruptOther = true;

    /// <summary>Whether the avatar frees the object after the last action. If not, it occupies the object until it does something else.</summary>
    public bool FreePropWhenDone;

    /// <summary>
    /// Whether the room ignores the player's clicks while the actions run. Clicks still count while the avatar walks to the object.
    /// </summary>
    public bool BlockInteraction;

    /// <summary>Name of a modifier. Avatars that have it use this option instead of the default one.</summary>
    public string? Modifier;
}
