/*
 * Maps avatar ids to the controllers found on the avatars' scene objects and forwards calls to
 * them. AddAvatar must come first for an id, and DestroyAvatar ends the forwarding. Everything in
 * between looks the controller up through GetAvatar, as AvatarMover does to reach state machines
 * and speeds.
 */
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Passes animations, moods and held items on to the avatars of a room by their ids. Unknown ids are ignored.</summary>
public sealed class AvatarAnimator : ZephraBehaviour
{
    private readonly Dictionary<int, AvatarController> avatarControllers = [];

    public void AddAvatar(int avatarId, SceneObject avatar, bool isMyAvatar, bool isAvatarBlocked, string? mood)
    {
        // Adding an id again replaces its earlier controller.
        var controller = avatarControllers[avatarId] = avatar.Get<AvatarController>()!;
        controller.Setup(avatarId, this.Get<IsometricViewer>()!, isMyAvatar, isAvatarBlocked, mood);
    }

    /// <summary>
    /// Drops only the entry; the scene object is not touched here.
    /// </summary>
    public void DestroyAvatar(int avatarId) => avatarControllers.Remove(avatarId);

    /// <summary>
    /// A missing id gives null, so callers need only the ?. operator.
    /// </summary>
    public AvatarController? GetAvatar(int avatarId) => avatarControllers.GetValueOrDefault(avatarId).OrNull();

    public void RequestAnimation(string animationName, int avatarId, bool looped) => GetAvatar(avatarId)?.PlayAnimation(animationName, looped);

    public void SetMood(string moodName, int avatarId) => GetAvatar(avatarId)?.SetMood(moodName);

    public void TriggerEmote(string emoteName, bool looped, int avatarId) => GetAvatar(avatarId)?.TriggerEmote(emoteName, looped, randomTimeScale: true);

    public void SetActivity(string activity, int avatarId, bool saveAcrossChatroom) => GetAvatar(avatarId)?.SetActivity(activity, saveAcrossChatroom);

    public void ResetActivity(int avatarId) => GetAvatar(avatarId)?.ResetActivity();

    /// <summary>
    /// CarriableName must be set, as the ! checks nothing at run time. For an unknown id, ?. also
    /// skips parsing the colours.
    /// </summary>
    public void SetCarriable(int avatarId, CarriableAnimationData data) =>
        GetAvatar(avatarId)?.SetCarriable(data.CarriableName!, data.CarriableAnimationType, data.TimeRemaining, data.Loop, ColorHelper.ColorsFromString(data.Colors));

    public void TriggerCarriableInteraction(int avatarId, string carriableName) => GetAvatar(avatarId)?.TriggerInteractingWithCarriable(carriableName, loop: false);

    public void UnsetCarriable(int avatarId) => GetAvatar(avatarId)?.UnsetCarriable();

    public void StopAvatar(int avatarId) => GetAvatar(avatarId)?.Stop();

    /// <summary>
    /// Only the length is passed on: "hello" becomes Talk(5).
    /// </summary>
    public void ChatMessageReceived(string message, int avatarId) => GetAvatar(avatarId)?.Talk(message.Length);
}
