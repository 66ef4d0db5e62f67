/*
 * Maps animation names to asset keys in three separate lists, one per kind of add-on. A lookup
 * scans its list from the start and compares names exactly, including case. The loader takes just
 * the Asset of the entry it gets.
 */
namespace Vyx2.Avatars;

/// <summary>Lists the add-on that contains each animation. Used by the <see cref="DeprecatedAnimationLoader"/>.</summary>
public sealed class AnimationConfig : ConfigAsset
{
    public List<MoodEntry> MoodData { get; set; } = [];

    public List<Entry> AnimationData { get; set; } = [];

    public List<CarriableEntry> CarriableData { get; set; } = [];

    /// <summary>
    /// Returns the first match, so a later duplicate has no effect, or null if no entry has the
    /// name.
    /// </summary>
    public MoodEntry? GetMoodData(string name) => MoodData.Find(entry => entry.Name == name);

    public Entry? GetAnimationData(string name) => AnimationData.Find(entry => entry.Name == name);

    public CarriableEntry? GetCarriableData(string name) => CarriableData.Find(entry => entry.Name == name);

    [Authored]
    public class Entry
    {
        public string Name { get; set; } = "";

        public string Asset { get; set; } = "";

        public string? Bundle { get; set; }
    }

    [Authored]
    public sealed class MoodEntry : Entry
    {
        public float MovementSpeedScaler { get; set; } = 1f;
    }

    [Authored]
    public sealed class CarriableEntry : Entry
    {
        public bool HaveReceiveAnimation { get; set; }
    }
}
