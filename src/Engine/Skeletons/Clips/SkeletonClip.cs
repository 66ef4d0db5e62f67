namespace Engine.Skeletons;

/// <summary>An animation. It finds bones and groups by name, and so plays on every skeleton that has them.</summary>
public sealed record SkeletonClip(string Name, float Duration)
{
    public BoneTimeline[] Bones { get; init; } = [];

    public GroupTimeline[] Groups { get; init; } = [];

    public OrderTimeline? Order { get; init; }

    public SkeletonEvent[] Events { get; init; } = [];

    public bool MovesBone(string bone) => Bones.Any(timeline => timeline.Bone == bone);

    public bool SwitchesGroup(string group) => Groups.Any(timeline => timeline.Group == group);

    /// <summary>Writes all that the animation keys and the skeleton has.</summary>
    /// <returns>The name of a bone or group that could not be written, if any.</returns>
    public string? Apply(Skeleton skeleton, float time)
    {
        string? missing = null;
        foreach (var timeline in Bones)
        {
            if (skeleton.FindBone(timeline.Bone) is { } bone)
                timeline.Apply(bone, time, skeleton.Scale);
            else
                missing = timeline.Bone;
        }

        foreach (var timeline in Groups)
        {
            if (!skeleton.SlotGroups.TrySetState(timeline.Group, timeline.StateAt(time)))
                missing = timeline.Group;
        }

        if (Order is not null)
            skeleton.Reordering = Order.IsOnAt(time) ? Order : null;
        return missing;
    }

    /// <summary>Returns what the animation keys, and nothing else, to the setup pose.</summary>
    internal void Undo(Skeleton skeleton)
    {
        foreach (var timeline in Bones)
        {
            if (skeleton.FindBone(timeline.Bone) is { } bone)
                timeline.Undo(bone);
        }

        foreach (var timeline in Groups)
            skeleton.SlotGroups.Find(timeline.Group)?.SetToSetupPose();
        if (Order is not null)
            skeleton.Reordering = null;
    }
}
