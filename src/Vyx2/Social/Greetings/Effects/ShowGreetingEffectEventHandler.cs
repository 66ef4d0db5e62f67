/*
 * Turns a published greeting into a greeting flow in the current room. It does nothing without a
 * room, or if the player has blocked the sender or the receiver. The session ids are resolved to
 * avatars here, and a missing avatar only changes the step from which the flow starts.
 */
using Vyx2.Rooms;
using Zephra.Social;

namespace Vyx2.Social;

public sealed class ShowGreetingEffectEventHandler : IEventHandler<ShowGreetingEffectEvent>
{
    /// <summary>The session id that stands for a player who is not in this room.</summary>
    private const int NotHere = 0;

    public void Execute(ShowGreetingEffectEvent e) => GreetingReceived(e.SenderSessionId, e.ReceiverSessionId, e.GreetingType);

    private static void GreetingReceived(int senderId, int receiverId, string? greetingType)
    {
        if (CurrentMultiplayerChatRoom.Value is not { } room || IsBlocked(senderId) || IsBlocked(receiverId))
            return;

        var ownId = room.GetMyAvatarId();
        // Applies to the player's own greeting to somebody in this room; a greeting to an absent
        // player leaves the views open.
        if (receiverId != NotHere && senderId == ownId)
        {
            Managers.ViewManager.CloseAll<SpecialGreetingsView>(force: false);
            ProfilePopup.GoOnUnlessUnsaved(static () => Managers.ViewManager.CloseAll<ProfilePopup>(force: false));
        }

        var (sender, receiver) = (room.GetRoomAvatar(senderId), room.GetRoomAvatar(receiverId));
        // A flight needs both ends, so with one avatar missing the flow begins at the full-screen
        // effect.
        var start = sender is null || receiver is null ? EffectState.StartFromFullscreenEffect : EffectState.StartFromFlyingEffect;
        room.AvatarEffectsController.StartGreetingFlow(sender, receiver, greetingType, start, isTarget: ownId == senderId || ownId == receiverId);

        bool IsBlocked(int avatarId) => Managers.RelationshipManager.IsBlockedBySelf(room.TryGetProfileId(avatarId));
    }
}
