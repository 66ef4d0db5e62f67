namespace Engine.Skeletons;

/// <summary>
/// The values of one bone property over time, interpolated linearly. X and Y are relative to
/// the setup pose, in units of the skeleton file.
/// </summary>
public sealed record BoneTimeline(string Bone, BoneChannel Channel, float[] Times, float[] Values)
{
    /// <summary>Whether each value holds until the next key, without interpolation.</summary>
    public bool Steps { get; init; }

    internal void Apply(Bone bone, float time, float scale)
    {
        var key = Keys.At(Times, time);
        var value = Steps || key == Times.Length - 1
            ? Values[key]
            : float.Lerp(Values[key], Values[key + 1], Maths.Clamp01((time - Times[key]) / (Times[key + 1] - Times[key])));
        Write(bone, value, scale);
    }

    internal void Undo(Bone bone) => Write(bone, Channel is BoneChannel.ScaleX or BoneChannel.ScaleY ? 1f : 0f, 0f);

    private void Write(Bone bone, float value, float scale) => _ = Channel switch
    {
        BoneChannel.X => bone.X = bone.Setup.X + value * scale,
        BoneChannel.Y => bone.Y = bone.Setup.Y + value * scale,
        BoneChannel.ScaleX => bone.ScaleX = value,
        BoneChannel.ScaleY => bone.ScaleY = value,
        _ => bone.Rotation = value,
    };
}
