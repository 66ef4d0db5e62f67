namespace Vyx2.Rooms;

/// <summary>How the player's avatar appears in the next room.</summary>
public sealed class ChatRoomUserData : DataModelBase
{
    private const string DefaultMood = "default";

    public string Mood { get; set; } = DefaultMood;

    public ChatRoomPositionData ChatRoomPositionData { get; set; } = new();

    public void Reset() => (Mood, ChatRoomPositionData) = (DefaultMood, new ChatRoomPositionData());
}
