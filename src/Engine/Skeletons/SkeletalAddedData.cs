namespace Engine.Skeletons;

/// <summary>What an add-on brought to a skeleton. A new one stands for nothing.</summary>
public sealed class SkeletalAddedData
{
    /// <summary>The skeleton's own copy of the add-on's attachments; none where it has none. They show once they are in the skeleton's skin.</summary>
    public Skin? Skin { get; internal init; }

    /// <summary>New ones, and those that were there already.</summary>
    public IReadOnlyList<Bone> Bones { get; internal init; } = [];

    /// <inheritdoc cref="Bones"/>
    public IReadOnlyList<Slot> Slots { get; internal init; } = [];

    public IReadOnlyList<SlotGroupData> SlotGroups { get; internal init; } = [];

    public IReadOnlyDictionary<string, SkeletonClip> Animations { get; internal init; } = new Dictionary<string, SkeletonClip>();
}
