namespace Engine.Skeletons;

/// <summary>Switches all slots of a group from state to state.</summary>
public sealed record GroupTimeline(string Group, float[] Times, string[] States)
{
    internal string StateAt(float time) => States[Keys.At(Times, time)];
}
