using System.Numerics;

namespace Vyx2.Rooms;

public static class AvatarHelperUtil
{
    /// <summary>Scale of an avatar that is part of a player's creation.</summary>
    public static readonly Vector3 AvatarUgcScale = new(4f, 4f, 1f);

    /// <summary>Seconds for which a speech bubble or subtitle of this length is shown.</summary>
    public static float CalculateDisplayTimeFromText(int textLength)
    {
        var times = SpeechBubbleDisplayTimeConfig.Instance;
        return Math.Clamp(times.DisplayTimePerCharacter * textLength, times.DisplayTimeMin, times.DisplayTimeMax);
    }
}
