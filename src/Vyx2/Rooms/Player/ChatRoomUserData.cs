namespace Vyx2.Rooms;

/// <summary>How the player's avatar will appear in the next room.</summary>
public sealed class ChatRoomUserData : DataModelBase
{
    public const string DefaultMood = "default";

    public string Mood { get; set; } = DefaultMood;

    public string? Activity { get; set; }

    public ChatRoomPositionData ChatRoomPositionData { get; set; } = new();

    /// <summary>Names that decide which option of a prop the avatar uses.</summary>
    public List<string> Modifiers { get; set; } = [];

    public void Reset()
    {
        Mood = DefaultMood;
        Activity = null;
        ChatRoomPositionData = new ChatRoomPositionData();
        Modifiers = [];
    }
}
