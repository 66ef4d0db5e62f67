using System.Numerics;

namespace Engine.Skeletons;

/// <summary>The skeleton of one figure. Its bones and slots are its own; the asset that they are created from never changes.</summary>
public sealed partial class Skeleton
{
    private readonly List<Bone> bones = [];
    private readonly List<Slot> slots = [];
    private readonly Dictionary<string, Bone> bonesByName = [];
    private readonly Dictionary<string, Slot> slotsByName = [];
    private readonly PosedFigure figure = new();
    private bool isPosed;
    private int posedSkinVersion;

    /// <param name="scale">World units per unit of the skeleton file; applies to add-ons too.</param>
    public Skeleton(SkeletalJsonAsset data, float scale = 1f)
    {
        (Data, Scale) = (data, scale);
        SlotGroups = new SlotGroupController(this);
        Add(data);
        Skin = data.DefaultSkin?.Copy();
    }

    public SkeletalJsonAsset Data { get; }

    public float Scale { get; }

    /// <summary>All bones, with parents before their children.</summary>
    public IReadOnlyList<Bone> Bones => bones;

    /// <summary>All slots, from back to front.</summary>
    public IReadOnlyList<Slot> Slots => slots;

    public SlotGroupController SlotGroups { get; }

    /// <summary>
    /// The attachments to show, at first a copy of the asset's first skin. Changes to the skin
    /// and its attachments are visible at once.
    /// </summary>
    public Skin? Skin
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The horizontal scale of the figure; -1 mirrors it.</summary>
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

    /// <summary>The rectangle that the present pose covers, in the space of the skeleton's object.</summary>
    public Rect Area => Figure.Area;

    public PosedFigure Figure
    {
        get
        {
            UpdatePose();
            return figure;
        }
    }

    /// <summary>Describes which slots are drawn out of their usual order at the moment; null if none are.</summary>
    internal OrderTimeline? Reordering
    {
        get;
        set => Change(ref field, value);
    }

    public Bone? FindBone(string name) => bonesByName.GetValueOrDefault(name);

    public Slot? FindSlot(string name) => slotsByName.GetValueOrDefault(name);

    /// <summary>Finds an animation by name: first among the skeleton's own, then among those of its add-ons, the latest first.</summary>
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
        // If the pose was not used since the last change, a redraw is already due or the figure is not shown at all.
        if (isPosed)
            App.Current?.Stage.MarkChanged();
        isPosed = false;
    }
}
