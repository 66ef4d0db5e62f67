/*
 * Picks the track for an animation by exact, case-sensitive name; other names, such as "idle",
 * "pickup" or "receive", go to Default.
 */
using static Vyx2.Avatars.SkeletalAvatarConstants;

namespace Vyx2.Avatars;

public static class TrackTypeHelper
{
    public static TrackType GetTrackType(string animationName) => animationName switch
    {
        AnimationTalk or AnimationMouth => TrackType.Mouth,
        AnimationEyes => TrackType.Eyes,
        AnimationEyebrows => TrackType.Eyebrows,
        AnimationCarry or AnimationInteract => TrackType.Carriable,
        _ => TrackType.Default,
    };
}
