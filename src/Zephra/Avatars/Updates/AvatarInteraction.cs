using Engine.UI;

namespace Zephra.Avatars;

/// <summary>Raises an event when the player clicks an avatar. A longer press does not count as a click.</summary>
public sealed class AvatarInteraction : ZephraBehaviour, IPressHandler
{
    private const double LongestTapSeconds = 0.2;

    private double pressedAt = double.NegativeInfinity;

    public void OnPointerDown(PointerEvent e) => pressedAt = App.Clock.Time;

    public void OnPointerUp(PointerEvent e)
    {
        if (e.IsPrimary && !App.Events.IsOverUI(e.Id) && App.Clock.Time - pressedAt <= LongestTapSeconds)
            EventBus.Instance.Publish(new AvatarEvent(AvatarEventType.AVATAR_CLICKED, SceneObject.Get<IAvatarOwnedByProfile>()?.OwnedByProfile));
    }
}
