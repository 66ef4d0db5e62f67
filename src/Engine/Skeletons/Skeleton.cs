using System.Numerics;

namespace Engine.Skeletons;

/// <summary>One figure: its own bones and slots, made after an asset that it never changes.</summary>
public sealed partial class Skeleton
{
    private readonly List<Bone> bones = [];
    private readonly List<Slot> slots = [];
    private readonly Dictionary<string, Bone> bonesByName = [];
    private readonly Dictionary<string, Slot> slotsByName = [];
    private readonly PosedFigure figure = new();
    private bool isPosed;
    private int posedSkinVersion;

    /// <param name="scale">Units of the world for one of the file; add-ons are scaled by it too.</param>
    public Skeleton(SkeletalJsonAsset data, float scale = 1f)
    {
        (Data, Scale) = (data, scale);
        SlotGroups = new SlotGroupController(this);
        Add(data);
        Skin = data.DefaultSkin?.Copy();
    }

    public SkeletalJsonAsset Data { get; }

    public float Scale { get; }

    /// <summary>Parents before their children.</summary>
    public IReadOnlyList<Bone> Bones => bones;

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Slot> Slots => slots;

    public SlotGroupController SlotGroups { get; }

    /// <summary>At first a copy of the asset's first skin. Changes to it and to its attachments show at once.</summary>
    public Skin? Skin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>-1 turns the figure to the other side.</summary>
    public float ScaleX
    {
        get;
        set => Change(ref field, value);
    } = 1f;

    public float ScaleY
    {
        get;
        set => Change(ref field, value);
    } = 1f;

    /// <summary>What the present pose covers, in the space of the skeleton's object.</summary>
    public Rect Area => Figure.Area;

    public PosedFigure Figure
    {
        get
        {
            UpdatePose();
            return figure;
        }
    }

    /// <summary>The slots that are drawn out of their order at the moment.</summary>
    internal OrderTimeline? Reordering
    {
        get;
        set => Change(ref field, value);
    }

    public Bone? FindBone(string name) => bonesByName.GetValueOrDefault(name);

    public Slot? FindSlot(string name) => slotsByName.GetValueOrDefault(name);

    /// <summary>Looks among the skeleton's own, then among those of its add-ons from the latest back.</summary>
    public SkeletonClip? FindAnimation(string name) =>
        Data.FindAnimation(name) ?? addOns.Select(addOn => addOn.Animations.GetValueOrDefault(name)).LastOrDefault(clip => clip is not null);

    public void SetToSetupPose()
    {
        foreach (var bone in bones)
            bone.SetToSetupPose();
        SlotGroups.SetToSetupPose();
        Reordering = null;
    }

    internal void UpdatePose()
    {
        var skinVersion = Skin?.Version ?? 0;
        if (isPosed && skinVersion == posedSkinVersion)
            return;

        (isPosed, posedSkinVersion) = (true, skinVersion);
        var root = Matrix3x2.CreateScale(ScaleX, ScaleY);
        foreach (var bone in bones)
            bone.Place(root);
        figure.Pose(slots, Reordering, Scale);
    }

    internal void Change<T>(ref T place, T value)
    {
        if (EqualityComparer<T>.Default.Equals(place, value))
            return;

        place = value;
        MarkChanged();
    }

    private void MarkChanged()
    {
        // A figure that nobody has looked at since its last change needs no new frame.
        if (isPosed)
            App.Current?.Stage.MarkChanged();
        isPosed = false;
    }
}
