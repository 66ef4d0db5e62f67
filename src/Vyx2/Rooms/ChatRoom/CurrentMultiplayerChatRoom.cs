namespace Vyx2.Rooms;

/// <summary>The room that the player is in.</summary>
public static class CurrentMultiplayerChatRoom
{
    private static readonly StaticState<ChatRoomController?> Current = new(() => null);

    /// <summary>The controller of the current room, or null if the player is in no room.</summary>
    public static ChatRoomController? Value
    {
        get => Current.Value.OrNull();
        set => Current.Value = value;
    }
}
