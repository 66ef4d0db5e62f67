namespace Engine.Skeletons;

/// <summary>A place in the drawing order of a skeleton. It shows the attachment that the skeleton's skin contains for it.</summary>
public sealed class Slot
{
    private readonly Skeleton skeleton;
    private (Skin? Skin, int Version, string? Name, Attachment? Attachment) found;

    internal Slot(Skeleton skeleton, SlotData data, Bone bone, Slot? anchor, int layerOrder)
    {
        this.skeleton = skeleton;
        Data = data;
        Bone = bone;
        Anchor = anchor ?? this;
        LayerOrder = layerOrder;
        Bend = anchor?.Bend ?? (data.Shape is { } shape ? new Bend(shape, skeleton) : null);
    }

    public string Name => Data.Name;

    public Bone Bone { get; }

    /// <summary>The base skeleton's slot after which this one is drawn. For slots of the base skeleton itself, the slot itself.</summary>
    public Slot Anchor { get; }

    public Attachment? Attachment
    {
        get
        {
            var (skin, name) = (skeleton.Skin, Group?.State ?? Data.AttachmentName);
            if (skin != found.Skin || skin?.Version != found.Version || name != found.Name)
                found = (skin, skin?.Version ?? 0, name, skin?.Find(Name, name));
            return found.Attachment;
        }
    }

    internal SlotData Data { get; set; }

    internal SlotGroup? Group { get; set; }

    internal int LayerOrder { get; }

    internal Bend? Bend { get; }

    internal int Users { get; set; }
}
