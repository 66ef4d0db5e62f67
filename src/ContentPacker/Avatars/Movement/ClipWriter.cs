/*
 * Samples and stores the timelines of one clip. A caller asks Names whether the script uses a
 * part, reads it with Curves, States or Read, and passes the result to Key, Step or Switch. These
 * append to the two lists, in the order of the calls, and ToClip copies the lists into the
 * finished clip, so it has to come last.
 */
using System.Text.Json;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>Turns the poses of an animation script into curves and states, and collects the timelines that are made of them.</summary>
internal sealed class ClipWriter(Script script)
{
    private const float FrameRate = 30f;

    private readonly List<BoneTimeline> bones = [];
    private readonly List<GroupTimeline> groups = [];

    /// <summary>
    /// Sampling times are the frames, every key and the end, so that a key between two frames keeps
    /// its exact pose. Rounding can make times equal, hence Distinct, or push one past the end,
    /// hence Min: a duration of 1.2346 would otherwise become 1.235.
    /// </summary>
    private readonly float[] frames =
    [
        .. Enumerable.Range(0, (int)(script.Duration * FrameRate) + 1).Select(frame => frame / FrameRate)
            .Concat(script.Keys.Select(key => key.Time)).Append(script.Duration)
            .Select(time => Math.Min(MathF.Round(time, 3), script.Duration)).Distinct().Order(),
    ];

    public float[] KeyTimes { get; } = [.. script.Keys.Select(key => key.Time)];

    public bool Names(params string[] parts) => script.NamedParts.Intersect(parts).Any();

    /// <summary>The value of a body part at each key. If a key leaves the part out, the part is at rest.</summary>
    public T[] Read<T>(string part, T atRest, Func<JsonElement, T> read)
    {
        try
        {
            // The list is filled inside the try block, so errors thrown by the read function are
            // also reported as a refusal that names the part.
            return [.. script.Keys.Select(key => key.Pose.TryGetValue(part, out var value) ? read(value) : atRest)];
        }
        catch (Exception problem) when (problem is FormatException or InvalidOperationException or KeyNotFoundException or IndexOutOfRangeException)
        {
            throw script.Refuse($"\"{part}\" cannot be read. {problem.Message}");
        }
    }

    /// <summary>Makes one curve for each of the numbers that describe a part.</summary>
    /// <param name="readObject">Reads the numbers from a JSON object, if the part may be written as one.</param>
    public Func<float, float>[] Curves(string part, int count, Func<JsonElement, float[]>? readObject = null)
    {
        var keys = Read(part, [], value => value.ValueKind switch
        {
            JsonValueKind.Object when readObject is not null => readObject(value),
            JsonValueKind.Array when value.GetArrayLength() <= count => [.. value.EnumerateArray().Select(number => number.GetSingle())],
            JsonValueKind.Number => [value.GetSingle()],
            _ => throw new FormatException($"It takes up to {count} numbers."),
        });
        // Numbers left out count as 0: with a count of 3, [10, 20] is read as 10, 20, 0, and a
        // plain 10 as 10, 0, 0.
        return [.. Enumerable.Range(0, count).Select(Func<float, float> (index) => new SmoothCurve(script, [.. keys.Select(key => key.ElementAtOrDefault(index))]).At)];
    }

    public Func<float, float> Curve(string part) => Curves(part, 1)[0];

    /// <summary>
    /// The first known state is the one at rest, so the order of the array matters.
    /// </summary>
    public string[] States(string part, string[] known) => Read(part, known[0], value =>
        known.FirstOrDefault(state => state == value.GetString()) ?? throw new FormatException($"It is one of {string.Join(", ", known)}."));

    public void Key(string bone, Func<float, float> value, BoneChannel channel = BoneChannel.Rotation)
    {
        var values = frames.Select(time => MathF.Round(value(time), 3)).ToArray();
        // Drops samples within a run of equal values but keeps both ends, so that the value stays
        // level until it changes. For 0, 0, 0, 5, 5 the samples 0, 2 and 3 remain; a run at the
        // very end needs only its first sample, and a constant curve a single one.
        var needed = Enumerable.Range(0, values.Length)
            .Where(i => i == 0 || values[i] != values[i - 1] || (i + 1 < values.Length && values[i] != values[i + 1])).ToList();
        bones.Add(new BoneTimeline(bone, channel, [.. needed.Select(i => frames[i])], [.. needed.Select(i => values[i])]));
    }

    /// <summary>
    /// Needs exactly one value for each key of the script, in the same order.
    /// </summary>
    public void Step(string bone, BoneChannel channel, IEnumerable<float> values) => bones.Add(new BoneTimeline(bone, channel, KeyTimes, [.. values]) { Steps = true });

    /// <summary>
    /// Samples at every frame time, without the rounding and thinning out that Key does.
    /// </summary>
    public void Step(string bone, BoneChannel channel, Func<float, float> value) => bones.Add(new BoneTimeline(bone, channel, frames, [.. frames.Select(value)]) { Steps = true });

    public void Switch(string group, IEnumerable<string> states) => groups.Add(new GroupTimeline(group, KeyTimes, [.. states]));

    public SkeletonClip ToClip() => new(script.Name, script.Duration) { Bones = [.. bones], Groups = [.. groups], Events = [.. script.Events.OrderBy(entry => entry.Time)] };
}
