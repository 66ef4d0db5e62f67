/*
 * Shows the room's name and picture, and turns the two buttons into events: no clears this one
 * activity, yes joins the room with the values of the payload. The payload can change while the
 * card is open, so the card listens to its Moved event until it is disposed.
 */
using Zephra.Rooms;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The card for an invitation to a friend's room.</summary>
public class ActivityCardInvite() : ActivityUIBase("act_bar_invited_by_friend")
{
    private const string Room = "5f577e4a-086c-43d8-b474-8a8a931234c6";
    private const string RoomName = "9eeb2986-0db6-4bf2-915e-2c2a38fe93b2";
    private const string NoButton = "60659766-1677-455f-ae7e-66a6cdcb8919";
    private const string YesButton = "4a857034-1a25-4e11-846c-b2fdbb4d7b75";

    /// <summary>
    /// A direct cast: a missing payload gives null, and the card then stays unwired, but a payload
    /// of another type throws.
    /// </summary>
    protected ActivityBarRoomInviteReceivedPayload? Invitation => (ActivityBarRoomInviteReceivedPayload?)Payload;

    protected DynamicImageUI? ChatroomImage => GetComponentById<DynamicImageUI>(Room);

    protected TextUI? ChatroomLabel => GetComponentById<TextUI>(RoomName);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (Invitation is not { } room)
            return;

        ShowRoom();
        room.Moved += ShowRoom;
        CloseWith(NoButton, () => new ActivityBarEvent(ActivityBarEventType.CLEAR_SPECIFIC_ACTIVITY, room));
        CloseWith(YesButton, () => new RoomEvent(
            RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload(room.RoomId, room.RoomType, room.RoomParameters, room.GetProfileId())));
    }

    protected override void OnDisposed()
    {
        // The payload can outlive the card, and its event would go on calling ShowRoom on a
        // disposed one.
        Invitation?.Moved -= ShowRoom;
        base.OnDisposed();
    }

    /// <summary>Does nothing, because the invitation stays open for ten minutes, or until a no, or until the two have met.</summary>
    protected internal override void StayOnTheBar()
    {
    }

    /// <summary>
    /// Looks the picture up with the room's name as the subtype. Without a match the image stays as
    /// it is.
    /// </summary>
    protected virtual void SetRoomImage()
    {
        if (ChatroomImage is { } image)
            AssetDict?.GetValueOrDefault(Invitation?.RoomParameters.RoomName ?? "")?.SetAssetOnImage(image);
    }

    private void ShowRoom()
    {
        ChatroomLabel?.SetText(Invitation!.ChatroomLabel);
        SetRoomImage();
    }
}
