using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>One of the things that an avatar can do with an object.</summary>
[StoredName(RoomAction.StoredNamespace + nameof(InteractionOption))]
public sealed class InteractionOption
{
    public RoomAction[]? Actions;

    /// <summary>Whether what the avatar is doing is cancelled first.</summary>
    public bool InterruptOther = true;

    /// <summary>Whether the avatar stops being a user after the last action. If not, it is one until it does something else.</summary>
    public bool FreePropWhenDone;

    /// <summary>Whether the player can click nothing in the room while the actions run, walks apart.</summary>
    public bool BlockInteraction;

    /// <summary>An avatar that carries it gets this option in place of the default one.</summary>
    public string? Modifier;
}
