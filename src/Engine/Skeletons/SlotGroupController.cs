namespace Engine.Skeletons;

/// <summary>The slot groups of one skeleton. Slots join and leave their groups as their add-ons are merged and removed.</summary>
public sealed class SlotGroupController
{
    private readonly Skeleton skeleton;
    private readonly Dictionary<string, SlotGroup> groups = [];

    internal SlotGroupController(Skeleton skeleton) => this.skeleton = skeleton;

    /// <summary>
    /// Adds a group in the first of its states. If the group exists already, it keeps its present
    /// state and only gains the states that it lacks.
    /// </summary>
    public void AddGroup(string name, IReadOnlyList<string> states)
    {
        ArgumentOutOfRangeException.ThrowIfZero(states.Count);
        if (!groups.TryGetValue(name, out var group))
            groups[name] = group = new SlotGroup(skeleton, states[0]);
        group.States.AddRange([.. states.Except(group.States)]);
    }

    public string? GetState(string group) => Find(group)?.State;

    /// <returns>False if there is no such group or state; then nothing changes.</returns>
    public bool TrySetState(string group, string state)
    {
        if (Find(group) is not { } found || !found.States.Contains(state))
            return false;

        found.State = state;
        return true;
    }

    internal SlotGroup? Find(string? name) => name is null ? null : groups.GetValueOrDefault(name);

    internal void SetToSetupPose()
    {
        foreach (var group in groups.Values)
            group.SetToSetupPose();
    }
}
