namespace Engine.Animation;

/// <summary>An animation: tracks that change values over time, and events that call methods at given times.</summary>
[Authored]
public sealed class AnimationClip
{
    public string Name { get; set; } = "";

    /// <summary>Length in seconds; if null, the clip ends with its last key or event.</summary>
    public float? Length { get; set; }

    public bool IsLooping { get; set; }

    public List<AnimationTrack> Tracks { get; set; } = [];

    public List<AnimationEvent> Events { get; set; } = [];

    public float Duration => Length ??= Math.Max(
        Tracks.Select(track => track.Duration).DefaultIfEmpty().Max(), Events.Select(call => call.Time).DefaultIfEmpty().Max());
}
