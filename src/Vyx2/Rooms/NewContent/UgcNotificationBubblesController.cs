/*
 * Moves the open bubbles along with their makers' heads in each late update. Initialize has to
 * supply the parent and the camera before a bubble is shown. ShowBubble adds a bubble to the list
 * and ties the end of its animation to its closing, while OnAvatarRendererReady releases bubbles
 * that wait for their avatar to be drawn. A bubble leaves the list when it is closed, or when its
 * maker is no longer found in the room or has been blocked.
 */
using System.Numerics;
using Engine.Drawing;
using Vyx2.Avatars;
using Zephra.Social;

namespace Vyx2.Rooms;

/// <summary>Keeps the bubbles of new creations above the avatars of the players who made them.</summary>
public sealed class UgcNotificationBubblesController : ZephraBehaviour
{
    private static readonly StaticState<UgcNotificationBubblesController?> Current = new(() => null);

    private readonly List<UgcNotificationBubble> bubbles = [];
    private RectTransform bubbleParent = null!;
    private Camera mainCamera = null!;

    /// <summary>The controller of the current room, or null if the player is in no room.</summary>
    public static UgcNotificationBubblesController? Instance => Current.Value.OrNull();

    /// <summary>
    /// Needs a ChatRoomController on the same object.
    /// </summary>
    private ChatRoomController Room => this.Get<ChatRoomController>()!;

    public void Initialize(RectTransform bubbleParent, Camera mainCamera) => (this.bubbleParent, this.mainCamera) = (bubbleParent, mainCamera);

    public void ShowBubble(RoomAvatar avatar, UgcNotificationBubble bubble)
    {
        bubbles.Add(bubble);
        bubble.OnComplete += done => done.Close();
        // Also covers a bubble that is closed before its animation has ended.
        bubble.Closed += _ => bubbles.Remove(bubble);
        bubble.Transform.SetParent(bubbleParent, keepWorldPlacement: false);
        // The avatar may have been drawn before the bubble came, so its state is read here and not
        // only awaited as an event.
        bubble.SetAvatarRendererReady(avatar.GetInChildren<SkeletalAvatarRenderer>(includeInactive: true)?.AvatarHasUpdatedSkinOnce == true);
    }

    protected override void OnAwake()
    {
        Current.Value = this;
        this.Listen<ChatroomAvatarEvent>(OnAvatarRendererReady);
    }

    protected override void OnLateUpdate()
    {
        if (bubbles.Count == 0 || UgcNotificationSnapshotsConfig.Instance is not { } config)
            return;

        // Goes backwards because bubbles are removed on the way. If number 1 of 0 to 2 goes,
        // number 2 moves to its place but has already been handled.
        for (var i = bubbles.Count - 1; i >= 0; i--)
        {
            var bubble = bubbles[i];
            if (Room.GetAvatarIdFromProfileIdIfExist(bubble.ProfileId, out var avatarId) && !Managers.RelationshipManager.IsBlockedBySelf(bubble.ProfileId))
            {
                // Viewport coordinates run from 0 to 1 across the view. With X = 0.5 and a parent
                // 1920 wide, the bubble lies at 960.
                var head = mainCamera.WorldToViewport(Room.CurrenctRoomViewer.GetAvatarHeadPosition(avatarId) + config.PositionOffset);
                bubble.RectTransform.AnchoredPosition = new Vector2(head.X * bubbleParent.Width, head.Y * bubbleParent.Height);
            }
            else
            {
                // Removed before closing: the Closed handler then finds nothing to remove. The
                // other way round, this index could already belong to another bubble.
                bubbles.RemoveAt(i);
                bubble.Close();
            }
        }
    }

    private void OnAvatarRendererReady(ChatroomAvatarEvent e)
    {
        if (e is not { Type: ChatroomAvatarEvent.EventType.RendererReady, AvatarController.AvatarId: var avatarId } || Room.TryGetProfileId(avatarId) is not { } profileId)
            return;

        // FindAll returns a new list, so changes to the bubbles during the loop do no harm.
        foreach (var bubble in bubbles.FindAll(bubble => bubble.ProfileId == profileId))
            bubble.SetAvatarRendererReady(true);
    }
}
