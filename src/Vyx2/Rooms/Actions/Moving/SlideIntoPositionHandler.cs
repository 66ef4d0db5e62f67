/*
 * Interpolates from the avatar's place at the time of SetDestination to the goal, one step per
 * frame. SetDestination must come after Init, whose viewer and avatar id it uses, and before the
 * handler acts; otherwise the slide starts and ends at zero.
 */
using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Moves an avatar to a place at constant speed, without a walking animation.</summary>
public sealed class SlideIntoPositionHandler : ActionHandler
{
    private const float SecondsPerUnit = 2f;
    /// <summary>
    /// Compared with a squared distance, so the slide ends about 0.045 units from the goal.
    /// </summary>
    private const float ArrivedSquared = 0.002f;

    private Vector3 from;
    private Vector3 to;
    private float duration;

    public void SetDestination(Vector3 destination)
    {
        (from, to) = (roomViewer.GetAvatarPositionLocal(avatarId), destination);
        // A way of 3 units takes 6 seconds.
        duration = SecondsPerUnit * Vector3.Distance(from, to);
    }

    protected override void Act() => Slide().Detach("An avatar did not slide into its place");

    private async Task Slide()
    {
        var (position, elapsed) = (from, 0f);
        roomViewer.ForceAvatarPosition(avatarId, position);
        // If both places are the same, the loop does not run, so the zero duration is never used
        // as a divisor.
        while (!Stopped && Vector3.DistanceSquared(position, to) > ArrivedSquared)
        {
            elapsed += App.Clock.DeltaTime;
            position = Vector3.Lerp(from, to, Maths.Clamp01(elapsed / duration));
            roomViewer.ForceAvatarPosition(avatarId, position);
            await App.Loop.EndOfFrame(RoomLifetime);
        }

        Finish();
    }
}
