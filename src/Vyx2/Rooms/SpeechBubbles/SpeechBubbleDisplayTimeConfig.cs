/*
 * Holds the durations for speech bubbles. The asset is loaded on the first access to Instance and
 * kept in Current for later ones.
 */
namespace Vyx2.Rooms;

/// <summary>How long speech bubbles stay, in seconds.</summary>
public sealed class SpeechBubbleDisplayTimeConfig : ConfigAsset
{
    private static readonly StaticState<SpeechBubbleDisplayTimeConfig?> Current = new(() => null);

    public static SpeechBubbleDisplayTimeConfig Instance =>
        Current.Value ??= App.Resources.Load<SpeechBubbleDisplayTimeConfig>("config/SpeechBubbleDisplayTimeConfig");

    /// <summary>
    /// With the defaults, 10 characters come to 5 seconds, which equals the minimum, and 120 come
    /// to 60, the maximum.
    /// </summary>
    public float DisplayTimePerCharacter { get; set; } = 0.5f;

    public float DisplayTimeMin { get; set; } = 5f;

    public float DisplayTimeMax { get; set; } = 60f;

    public float DisplayTimeForImageBubbles { get; set; } = 5f;
}
