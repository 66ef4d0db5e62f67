using Zephra.Rooms;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>A friend asks the player to come to his room.</summary>
public class ActivityCardInvite() : ActivityUIBase("act_bar_invited_by_friend")
{
    protected ActivityBarRoomInviteReceivedPayload? Invitation => (ActivityBarRoomInviteReceivedPayload?)Payload;

    protected DynamicImageUI? ChatroomImage => GetComponentById<DynamicImageUI>("5f577e4a-086c-43d8-b474-8a8a931234c6");

    protected TextUI? ChatroomLabel => GetComponentById<TextUI>("9eeb2986-0db6-4bf2-915e-2c2a38fe93b2");

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (Invitation is not { } room)
            return;

        ChatroomLabel?.SetText(room.ChatroomLabel);
        SetRoomImage();
        CloseWith("60659766-1677-455f-ae7e-66a6cdcb8919");
        CloseWith("4a857034-1a25-4e11-846c-b2fdbb4d7b75", () => new RoomEvent(
            RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload(room.RoomId, room.RoomType, room.RoomParameters, room.GetProfileId())));
    }

    protected virtual void SetRoomImage()
    {
        if (ChatroomImage is { } image)
            AssetDict?.GetValueOrDefault(Invitation?.RoomParameters.RoomName ?? "")?.SetAssetOnImage(image);
    }
}
