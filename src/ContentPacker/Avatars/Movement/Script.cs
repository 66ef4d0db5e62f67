using System.Text.Json;

namespace ContentPacker.Avatars;

/// <summary>An animation as its author wrote it, with the poses in place of their names.</summary>
/// <param name="Loop">Seconds until the animation is back at its first key; null if it does not loop.</param>
/// <param name="Preview">Time of the pose that pictures show; null for the usual one.</param>
internal sealed record Script(string File, string Name, IReadOnlyList<Script.Key> Keys, float? Loop, float? Preview, IReadOnlyList<Engine.Skeletons.SkeletonEvent> Events)
{
    public float Duration => Loop ?? Keys[^1].Time;

    /// <summary>Time of the pose that pictures show. What happens once is at its height in the middle.</summary>
    public float BestMoment => Preview ?? (Loop is null ? Keys[(Keys.Count - 1) / 2].Time : 0f);

    /// <summary>Text that is different for every other content; a cache compares it.</summary>
    public string Fingerprint => string.Join(
        '|', [Name, Loop, Preview, .. Events, .. Keys.SelectMany(key => key.Pose.Select(part => $"{part.Key}={part.Value}").Prepend($"{key.Time}"))]);

    public IEnumerable<string> NamedParts => Keys.SelectMany(key => key.Pose.Keys).Distinct();

    public ContentException Refuse(string reason) => new(File, $"In \"{Name}\": {reason}");

    public sealed record Key(float Time, IReadOnlyDictionary<string, JsonElement> Pose);
}
