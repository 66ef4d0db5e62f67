namespace Engine.Skeletons;

/// <summary>An animation for skeletons. It refers to bones and slot groups by name, so it plays on every skeleton that has them.</summary>
public sealed record SkeletonClip(string Name, float Duration)
{
    public BoneTimeline[] Bones { get; init; } = [];

    public GroupTimeline[] Groups { get; init; } = [];

    public OrderTimeline? Order { get; init; }

    public SkeletonEvent[] Events { get; init; } = [];

    /// <summary>The time of the pose that suits a picture.</summary>
    public float BestMoment { get; init; }

    public bool MovesBone(string bone) => Bones.Any(timeline => timeline.Bone == bone);

    public bool SwitchesGroup(string group) => Groups.Any(timeline => timeline.Group == group);

    /// <summary>Applies the pose at the given time to the bones and slot groups that the skeleton has.</summary>
    /// <returns>The name of a bone or group that the skeleton lacks, or null.</returns>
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

    /// <summary>Returns everything that the animation changes, and nothing else, to the setup pose.</summary>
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
