namespace Zephra.UI;

/// <summary>Gives an element its place in the layout group around it. Without a stretch the element keeps its own size.</summary>
public sealed class ZepLayoutElement : Component
{
    public const string STRETCH_KEY = "layout-element-stretch";
    public const string MIN_SIZE_ACTIVE_KEY = "layout-element-min-size-active";
    public const string MIN_SIZE_KEY = "layout-element-min-size";

    private float stretch;
    private bool usingMinSize;
    private float minSize;

    /// <summary>The element's share of the free space, in relation to the shares of its neighbours.</summary>
    public float Stretch
    {
        get => stretch;
        set => Set(ref stretch, value);
    }

    public bool UsingMinSize
    {
        get => usingMinSize;
        set => Set(ref usingMinSize, value);
    }

    public float MinSize
    {
        get => minSize;
        set => Set(ref minSize, value);
    }

    public ZepLayoutGroup? ParentLayoutGroup => Transform.Parent?.SceneObject.Get<ZepLayoutGroup>();

    /// <summary>Whether the element cannot stretch, because this group or the one around it takes the size of its content.</summary>
    public bool StretchRestricted => SceneObject.Get<ZepLayoutGroup>()?.FitToElements == true || ParentLayoutGroup?.FitToElements == true;

    /// <summary>Whether the last layout gave the element its minimum size instead of its share.</summary>
    internal bool IsHeldAtMinimum { get; set; }

    /// <summary>The size that the last layout gave the element. If its real size differs, the group is laid out again.</summary>
    internal float ArrangedSize { get; set; } = float.NaN;

    public void SetDirty()
    {
        if (IsActiveAndEnabled)
            ParentLayoutGroup?.SetDirty();
    }

    public void SetPropertiesFromData(Dictionary<string, object?> data)
    {
        Stretch = data.FloatOr(STRETCH_KEY, Stretch);
        UsingMinSize = data.BoolOr(MIN_SIZE_ACTIVE_KEY, UsingMinSize);
        MinSize = data.FloatOr(MIN_SIZE_KEY, MinSize);
    }

    public void ToData(Dictionary<string, object?> data)
    {
        data.AddRounded(STRETCH_KEY, stretch, 4);
        data.Add(MIN_SIZE_ACTIVE_KEY, usingMinSize);
        data.AddRounded(MIN_SIZE_KEY, minSize, 3);
    }

    protected override void OnEnabled() => SetDirty();

    protected override void OnDisabled() => Transform.Parent?.SceneObject.Get<ZepLayoutGroup>()?.SetDirty();

    protected override void OnRectChanged()
    {
        if (ParentLayoutGroup is { } group && RectTransform.Size[group.Axis] != ArrangedSize)
            SetDirty();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        SetDirty();
    }
}
