namespace Engine.Skeletons;

/// <summary>The parts that an add-on contributes to a skeleton. A newly created instance is empty.</summary>
public sealed class SkeletalAddedData
{
    /// <summary>
    /// The skeleton's own copy of the add-on's attachments; null if it has none. They are shown
    /// only after they are added to the skeleton's skin.
    /// </summary>
    public Skin? Skin { get; internal init; }

    /// <summary>Everything of this kind that the add-on uses, whether it was new to the skeleton or already there.</summary>
    public IReadOnlyList<Bone> Bones { get; internal init; } = [];

    /// <inheritdoc cref="Bones"/>
    public IReadOnlyList<Slot> Slots { get; internal init; } = [];

    public IReadOnlyList<SlotGroupData> SlotGroups { get; internal init; } = [];

    public IReadOnlyDictionary<string, SkeletonClip> Animations { get; internal init; } = new Dictionary<string, SkeletonClip>();
}
