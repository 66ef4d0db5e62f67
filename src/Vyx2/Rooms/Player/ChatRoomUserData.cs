using Vyx2.Account;

namespace Vyx2.Rooms;

/// <summary>How the player's avatar will appear in the next room.</summary>
public sealed class ChatRoomUserData : DataModelBase
{
    public const string DefaultMood = "default";

    /// <summary>That of the player's attributes, which he may have changed on another machine.</summary>
    public string Mood => MyProfile.Instance is { HasAttributes: true, Attributes: { } own } ? own.Mood : DefaultMood;

    public string? Activity { get; set; }

    public ChatRoomPositionData ChatRoomPositionData { get; set; } = new();

    /// <summary>Names that decide which option of a prop the avatar uses.</summary>
    public List<string> Modifiers { get; set; } = [];

    public void Reset()
    {
        Activity = null;
        ChatRoomPositionData = new ChatRoomPositionData();
        Modifiers = [];
    }
}
