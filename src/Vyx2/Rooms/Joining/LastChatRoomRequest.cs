namespace Vyx2.Rooms;

/// <summary>The room that the player has joined or tried to join last.</summary>
public static class LastChatRoomRequest
{
    private static readonly StaticState<JoinChatRoomRequest?> Current = new(() => null);

    public static JoinChatRoomRequest? Value
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
