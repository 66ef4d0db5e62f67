namespace Engine.Skeletons;

/// <summary>The states of a slot group over time.</summary>
public sealed record GroupTimeline(string Group, float[] Times, string[] States)
{
    internal string StateAt(float time) => States[Keys.At(Times, time)];
}
