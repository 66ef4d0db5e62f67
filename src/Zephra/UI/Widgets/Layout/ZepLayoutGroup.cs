using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Arranges the children that have a <see cref="ZepLayoutElement"/> in a row or a column.</summary>
public sealed class ZepLayoutGroup : Component, ILayoutGroup
{
    public const string PADDING_KEY = "layout-group-padding";
    public const string CHILD_ALIGNMENT_KEY = "layout-group-child-alignment";
    public const string SPACING_KEY = "layout-group-spacing";
    public const string SPACE_EVENLY_KEY = "layout-group-space-evenly";
    public const string SPACE_EDGES_KEY = "layout-group-space-edges";
    public const string DIRECTION_KEY = "layout-group-direction";
    public const string FIT_TO_ELEMENTS_KEY = "fit-to-elements";

    private const float NoStretch = 0.0001f;
    private const float NoMisfit = 0.01f;

    private readonly List<ZepLayoutElement> elements = [];
    private readonly List<ZepLayoutElement> candidates = [];
    private Vector2 arrangedSize = new(float.NaN);

    public Padding Padding { get; set; }

    public ChildAlignment ChildAlignment { get; set; }

    public LayoutDirection Direction { get; set; }

    /// <summary>
    /// The direction while the window is higher than wide, if the group turns with the window. Such a group also centres its elements across, since they were
    /// placed there before.
    /// </summary>
    public LayoutDirection? UprightDirection { get; set; }

    public float Spacing { get; set; }

    /// <summary>Whether the group takes the size of its content; then nothing in it stretches.</summary>
    public bool FitToElements { get; set; }

    /// <summary>Whether the free space is spread between the elements, which replaces spacing and padding.</summary>
    public bool SpaceEvenly { get; set; }

    /// <summary>Whether <see cref="SpaceEvenly"/> also leaves space at the edges.</summary>
    public bool SpaceEdges { get; set; }

    internal int Axis => (int)(App.Screen.Height > App.Screen.Width ? UprightDirection ?? Direction : Direction);

    /// <summary>Requests a new layout in this frame. Call it after changing a setting or adding elements by code.</summary>
    public void SetDirty()
    {
        if (IsActiveAndEnabled)
            App.Layout.MarkForRebuild(RectTransform);
    }

    public void Rebuild()
    {
        Collect();
        if (elements.Count > 0)
            Place(Measure());
        arrangedSize = RectTransform.Size;
    }

    void ILayoutController.Arrange(int axis) => Rebuild();

    public void SetPropertiesFromData(Dictionary<string, object?> data)
    {
        data.TryGetRectOffset(PADDING_KEY, out var padding, Padding);
        Padding = padding;
        Spacing = data.FloatOr(SPACING_KEY, Spacing);
        SpaceEvenly = data.BoolOr(SPACE_EVENLY_KEY, SpaceEvenly);
        SpaceEdges = data.BoolOr(SPACE_EDGES_KEY, SpaceEdges);
        FitToElements = data.BoolOr(FIT_TO_ELEMENTS_KEY, FitToElements);
        ChildAlignment = (ChildAlignment)data.IntOr(CHILD_ALIGNMENT_KEY, (int)ChildAlignment);
        Direction = (LayoutDirection)data.IntOr(DIRECTION_KEY, (int)Direction);
        if (data.GetValueOrDefault(UprightPlace.Key) is Dictionary<string, object?> upright && upright.TryGetInt(DIRECTION_KEY, out var direction))
            UprightDirection = (LayoutDirection)direction;
        SetDirty();
    }

    public void ToData(Dictionary<string, object?> data)
    {
        data.Add(CHILD_ALIGNMENT_KEY, (int)ChildAlignment);
        data.Add(DIRECTION_KEY, (int)Direction);
        data.AddRounded(SPACING_KEY, Spacing, 3);
        data.Add(SPACE_EVENLY_KEY, SpaceEvenly);
        data.Add(SPACE_EDGES_KEY, SpaceEdges);
        data.Add(FIT_TO_ELEMENTS_KEY, FitToElements);
        data.Add(PADDING_KEY, Padding.ToJson());
    }

    protected override void OnEnabled() => SetDirty();

    protected override void OnChildrenChanged() => SetDirty();

    protected override void OnRectChanged()
    {
        if (RectTransform.Size != arrangedSize)
            SetDirty();
    }

    /// <summary>Collects the elements in the order of their coordinates. As y points up, a column begins with its last element.</summary>
    private void Collect()
    {
        elements.Clear();
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].SceneObject.Get<ZepLayoutElement>() is { IsActiveAndEnabled: true } element)
                elements.Add(element);
        }

        if (Axis == (int)LayoutDirection.Vertical)
            elements.Reverse();
    }

    private Room Measure()
    {
        var room = new Room { Spacing = SpaceEvenly ? 0f : Spacing, Padding = SpaceEvenly ? default : Padding };
        candidates.Clear();
        foreach (var element in elements)
        {
            element.IsHeldAtMinimum = false;
            if (MathF.Abs(element.Stretch) < NoStretch || element.StretchRestricted)
            {
                room.Taken += element.RectTransform.Size[Axis];
                continue;
            }

            room.Stretch += element.Stretch;
            room.StretchingCount++;
            if (element.UsingMinSize)
                candidates.Add(element);
        }

        room.Taken += MathF.Max(0f, room.Spacing * (elements.Count - 1)) + room.Padding.Along(Axis);
        room.Size = RectTransform.Size[Axis];
        HoldMinimums(ref room);
        if (SpaceEvenly)
            SpreadFreeRoom(ref room);
        else if (FitToElements && MathF.Abs(room.Unused) > NoMisfit)
            FitTo(ref room);
        return room;
    }

    /// <summary>
    /// Gives elements their minimum size if their share would be smaller. The largest minimum comes first, because each one leaves
    /// less for the others.
    /// </summary>
    private void HoldMinimums(ref Room room)
    {
        candidates.Sort(static (a, b) => b.MinSize.CompareTo(a.MinSize));
        foreach (var candidate in candidates)
        {
            if (candidate.MinSize <= room.ShareOf(candidate))
                break;

            candidate.IsHeldAtMinimum = true;
            room.Taken += candidate.MinSize;
            room.Stretch -= candidate.Stretch;
            room.StretchingCount--;
        }
    }

    private void SpreadFreeRoom(ref Room room)
    {
        if (room.Unused <= 0f || elements.Count < 2)
            return;

        room.Spacing = room.Unused / (SpaceEdges ? elements.Count + 1 : elements.Count - 1);
        if (SpaceEdges)
        {
            var edge = (int)MathF.Round(room.Spacing);
            room.Padding = new Padding(edge, edge, edge, edge);
        }

        room.Taken = room.Size;
    }

    private void FitTo(ref Room room)
    {
        var delta = RectTransform.SizeDelta;
        delta[Axis] -= room.Unused;
        RectTransform.SizeDelta = delta;
        room.Size = room.Taken = RectTransform.Size[Axis];
    }

    /// <summary>Places the elements. Existing layout files rely on exactly these positions, also for pivots off the middle.</summary>
    private void Place(in Room room)
    {
        var anchor = ChildAlignment.GetAnchor()[Axis];
        var at = Start(room, anchor);
        foreach (var element in elements)
        {
            var rect = element.RectTransform;
            var size = rect.Size[Axis];
            var overlap = 0f;
            if (element.IsHeldAtMinimum)
                size = element.MinSize;
            else if (element.Stretch > 0f && !element.StretchRestricted)
                size = room.ShareOf(element);
            if (size < 0f)
                (overlap, size) = (MathF.Min(room.Spacing, -size), 0f);

            var (min, max, delta, position) = (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta, rect.AnchoredPosition);
            var toPivot = Axis == 0 ? 1f - rect.Pivot.X : rect.Pivot.Y;
            min[Axis] = max[Axis] = anchor;
            delta[Axis] = size;
            position[Axis] = at + anchor * (room.Unused - room.Size) + size * toPivot;
            if (UprightDirection is not null)
            {
                min[1 - Axis] = max[1 - Axis] = 0.5f;
                position[1 - Axis] = 0f;
            }

            rect.AnchorMin = min;
            rect.AnchorMax = max;
            rect.SizeDelta = delta;
            rect.AnchoredPosition = position;
            element.ArrangedSize = size;
            at += size + room.Spacing - overlap;
        }
    }

    private float Start(in Room room, float anchor)
    {
        var (first, last) = Axis == 0 ? (room.Padding.Left, room.Padding.Right) : (room.Padding.Top, room.Padding.Bottom);
        return anchor switch
        {
            < 0.1f => first,
            > 0.9f => last,
            _ => room.Unused > 0f ? first - last : first,
        };
    }

    /// <summary>How the group's length is divided in one layout.</summary>
    private record struct Room
    {
        public float Size;
        public float Taken;
        public float Stretch;
        public int StretchingCount;
        public float Spacing;
        public Padding Padding;

        /// <summary>The space that is left if nothing stretches; negative if the elements are longer than the group.</summary>
        public readonly float Unused => StretchingCount == 0 ? Size - Taken : 0f;

        public readonly float ShareOf(ZepLayoutElement element) => (Size - Taken) * element.Stretch / Stretch;
    }
}
