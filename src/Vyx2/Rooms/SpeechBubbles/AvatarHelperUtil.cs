using System.Numerics;

namespace Vyx2.Rooms;

public static class AvatarHelperUtil
{
    /// <summary>The size that an avatar has in a creation.</summary>
    public static readonly Vector3 AvatarUgcScale = new(4f, 4f, 1f);

    /// <summary>Seconds that a speech bubble or subtitle stays.</summary>
    public static float CalculateDisplayTimeFromText(int textLength)
    {
        var times = SpeechBubbleDisplayTimeConfig.Instance;
        return Math.Clamp(times.DisplayTimePerCharacter * textLength, times.DisplayTimeMin, times.DisplayTimeMax);
    }
}
