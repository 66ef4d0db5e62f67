namespace Engine.Skeletons;

/// <summary>A skeleton, or an add-on that can be merged into one. All users share one instance, so copy its skins before changing them.</summary>
public sealed class SkeletalJsonAsset : EngineObject
{
    private readonly SkeletonFile file;
    private readonly AtlasPage? page;

    /// <summary>Also decodes the pictures. May run on any thread.</summary>
    public SkeletalJsonAsset(SkeletonFile file, string name)
    {
        this.file = file;
        Name = name;
        page = file.Picture.Length > 0 ? new AtlasPage(file.Picture, name) : null;
        Skins = [.. file.Skins.SelectMany(SkinsOf)];
        Animations = file.Clips.ToDictionary(clip => clip.Name);
    }

    /// <summary>The height of the figure, in units of the skeleton file.</summary>
    public float Height => file.Height;

    /// <summary>A factor for the walking speed of figures that use these animations.</summary>
    public float MovementSpeedScaler => file.MovementSpeedScaler;

    public IReadOnlyList<string> Layers => file.Layers;

    public IReadOnlyList<BoneData> Bones => file.Bones;

    public IReadOnlyList<SlotData> Slots => file.Slots;

    public IReadOnlyList<SlotGroupData>? SlotGroups => file.SlotGroups;

    public IReadOnlyList<Skin> Skins { get; }

    public Skin? DefaultSkin => Skins.Count > 0 ? Skins[0] : null;

    public IReadOnlyDictionary<string, SkeletonClip> Animations { get; }

    public int UsageCount { get; private set; }

    public Skin? FindSkin(string name) => Skins.FirstOrDefault(skin => skin.Name == name);

    public SkeletonClip? FindAnimation(string name) => Animations.GetValueOrDefault(name);

    public void AddUser() => UsageCount++;

    /// <summary>Removes a user. After the last one, the decoded pictures are freed; they are decoded again if they are still needed.</summary>
    public void RemoveUser()
    {
        if (UsageCount > 0 && --UsageCount == 0)
            page?.ForgetPixels();
    }

    internal static SkeletalJsonAsset Read(ResourceFile file) => new(SkeletonFile.Read(file.ReadBytes()), file.ShortName);

    protected override void Release() => page?.ForgetPixels();

    private IEnumerable<Skin> SkinsOf(SkinData data)
    {
        var attachments = data.Attachments.Select(attachment => KeyValuePair.Create(
            new AttachmentKey(attachment.Slot, attachment.Name),
            new Attachment(attachment, page ?? throw new InvalidDataException("The skeleton has no picture.")))).ToList();
        return data.Names.Select(name => new Skin(name, attachments));
    }
}
