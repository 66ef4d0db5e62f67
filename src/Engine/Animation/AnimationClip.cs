namespace Engine.Animation;

/// <summary>Values that change over time, and calls on the way.</summary>
[Authored]
public sealed class AnimationClip
{
    public string Name { get; set; } = "";

    /// <summary>In seconds; without it the clip ends with its last key or event.</summary>
    public float? Length { get; set; }

    public bool IsLooping { get; set; }

    public List<AnimationTrack> Tracks { get; set; } = [];

    public List<AnimationEvent> Events { get; set; } = [];

    public float Duration => Length ??= Math.Max(
        Tracks.Select(track => track.Duration).DefaultIfEmpty().Max(), Events.Select(call => call.Time).DefaultIfEmpty().Max());
}
