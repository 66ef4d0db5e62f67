/*
 * Resolves hand-written JSON into Script records whose poses are spelled out part by part. The
 * constructor splits the file into raw entries; Read then works out each animation, following
 * "like" to its original, and gives the value of each key to PoseOf, which follows pose names and
 * "from". Both may go on into other ScriptFile objects and use their private dictionaries. Guard
 * surrounds this work and turns faults in the JSON into a ContentException that names the file and
 * the place.
 */
using System.Globalization;
using System.Text.Json;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>A hand-written file of poses and animations.</summary>
internal sealed class ScriptFile
{
    /// <summary>
    /// Limit for steps from one animation or pose to the next. It is what ends a circle of
    /// references, as the names already visited are not recorded.
    /// </summary>
    private const int LongestChain = 32;

    /// <summary>
    /// A repeated name thus fails in parsing with a JsonException, which Guard reports.
    /// ToDictionary in EntriesOf would throw an ArgumentException, which Guard lets through.
    /// </summary>
    private static readonly JsonDocumentOptions Form = new() { AllowDuplicateProperties = false, CommentHandling = JsonCommentHandling.Skip };

    private readonly Dictionary<string, JsonElement> poses;
    private readonly Dictionary<string, JsonElement> animations;
    private readonly ScriptFile? shared;

    /// <param name="shared">The file with poses that this one may name without having them.</param>
    public ScriptFile(ContentFile file, ScriptFile? shared)
    {
        // Set before the first Guard, which puts the path into its errors.
        Path = file.Path;
        Name = file.Key;
        this.shared = shared;
        var entries = Guard("the file", () => EntriesOf(JsonDocument.Parse(file.Bytes, Form).RootElement, "poses", "animations", "speed"));
        poses = Guard("poses", () => entries.TryGetValue("poses", out var found) ? EntriesOf(found) : []);
        animations = Guard("animations", () => entries.TryGetValue("animations", out var found) ? EntriesOf(found) : []);
        Speed = Guard("speed", () => Number(entries, "speed") ?? 1f);
    }

    public string Path { get; }

    public string Name { get; }

    public float Speed { get; }

    /// <param name="others">Files that are searched for the animation named by "like" if this file does not have it.</param>
    public List<Script> Read(IReadOnlyList<ScriptFile> others) => [.. animations.Keys.Select(name => Read(name, others, 0))];

    private static float? Number(Dictionary<string, JsonElement> entries, string name) => entries.TryGetValue(name, out var value) ? value.GetSingle() : null;

    private static Dictionary<string, JsonElement> EntriesOf(JsonElement element, params string[] known)
    {
        var entries = element.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value);
        return known.Length > 0 && entries.Keys.Except(known).FirstOrDefault() is { } unknown
            ? throw new FormatException($"there is no \"{unknown}\", only {string.Join(", ", known)}.")
            : entries;
    }

    /// <summary>
    /// An entry such as [0.5, "step"] gets an empty text and the number 0.
    /// </summary>
    private static SkeletonEvent EventOf(JsonElement entry) => entry.EnumerateArray().ToArray() is [var time, var name, .. var rest]
        ? new SkeletonEvent(time.GetSingle(), name.GetString()!, rest.Length > 0 ? rest[0].GetString()! : "", rest.Length > 1 ? rest[1].GetSingle() : 0f)
        : throw new FormatException("an event is [time, name, text, number].");

    private Script Read(string name, IReadOnlyList<ScriptFile> others, int depth) => Guard($"\"{name}\"", () =>
    {
        var entries = EntriesOf(animations[name], "keys", "loop", "events", "preview", "like");
        if (entries.TryGetValue("like", out var like))
        {
            var original = like.GetString()!;
            // This file is searched before the others. At a depth of LongestChain no file matches,
            // so a circle ends in this error too.
            var home = others.Prepend(this).FirstOrDefault(file => file.animations.ContainsKey(original) && depth < LongestChain)
                ?? throw new FormatException($"there is no animation \"{original}\" to be like.");
            // All but the name is the original's, even File, so a later refusal points to the file
            // that has the keys.
            return home.Read(original, others, depth + 1) with { Name = name };
        }

        var keys = (entries.TryGetValue("keys", out var written) ? EntriesOf(written) : [])
            .Select(key => new Script.Key(float.Parse(key.Key, CultureInfo.InvariantCulture), PoseOf(key.Value, 0))).OrderBy(key => key.Time).ToList();
        var loop = Number(entries, "loop");
        // "1" and "1.0" are different names in JSON but the same time, hence the check for
        // duplicates. The loop must end after the last key because SmoothCurve adds its end as one
        // more key and divides by the time between them. Without a loop, the comparison with null
        // is false and passes.
        if (keys is not [{ Time: 0f }, ..] || keys.DistinctBy(key => key.Time).Count() < keys.Count || loop <= keys[^1].Time)
            throw new FormatException("the keys must begin at 0, have times of their own and end before the loop does.");

        return new Script(Path, name, keys, loop, Number(entries, "preview"), entries.TryGetValue("events", out var events) ? [.. events.EnumerateArray().Select(EventOf)] : []);
    });

    private Dictionary<string, JsonElement> PoseOf(JsonElement pose, int depth)
    {
        if (depth > LongestChain)
            throw new FormatException("a pose comes from itself.");
        if (pose.ValueKind == JsonValueKind.String)
        {
            var name = pose.GetString()!;
            // A shared pose is resolved by the shared file, so names inside it are not looked up
            // in this one.
            return poses.TryGetValue(name, out var own) ? PoseOf(own, depth + 1)
                : shared is not null && shared.poses.TryGetValue(name, out var common) ? shared.PoseOf(common, depth + 1)
                : throw new FormatException($"there is no pose \"{name}\".");
        }

        var parts = EntriesOf(pose);
        // "from" is removed so that it does not count as a part, and TryAdd keeps what the pose
        // says itself: "arm" 20 from a pose with "arm" 10 and "leg" 5 gives "arm" 20 and "leg" 5.
        foreach (var (part, value) in parts.Remove("from", out var from) ? PoseOf(from, depth + 1) : [])
            parts.TryAdd(part, value);
        return parts;
    }

    private T Guard<T>(string place, Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception problem) when (problem is JsonException or FormatException or InvalidOperationException)
        {
            throw new ContentException(Path, $"In {place}: {problem.Message}", ((problem as JsonException)?.LineNumber ?? 0) + 1);
        }
    }
}
