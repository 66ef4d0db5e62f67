using System.Text.Json;

namespace ContentPacker.Avatars;

/// <summary>An animation as it is written, with all poses that it names put in.</summary>
/// <param name="Loop">Seconds after which the last key has led back to the first.</param>
/// <param name="Preview">The moment that its picture shows.</param>
internal sealed record Script(string File, string Name, IReadOnlyList<Script.Key> Keys, float? Loop, float? Preview, IReadOnlyList<Engine.Skeletons.SkeletonEvent> Events)
{
    public float Duration => Loop ?? Keys[^1].Time;

    /// <summary>Differs as soon as anything in it does.</summary>
    public string Fingerprint => string.Join(
        '|', [Name, Loop, Preview, .. Events, .. Keys.SelectMany(key => key.Pose.Select(part => $"{part.Key}={part.Value}").Prepend($"{key.Time}"))]);

    public IEnumerable<string> NamedParts => Keys.SelectMany(key => key.Pose.Keys).Distinct();

    public ContentException Refuse(string reason) => new(File, $"In \"{Name}\": {reason}");

    public sealed record Key(float Time, IReadOnlyDictionary<string, JsonElement> Pose);
}
