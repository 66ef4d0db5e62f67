/*
 * Holds one minimum, preferred and flexible size for each axis, which LayoutSizes reads when a
 * group or a fitter works out what the object wants. Each size starts at -1, which LayoutSizes
 * skips, so a fresh component overrides nothing.
 */
namespace Engine.UI;

/// <summary>Overrides the sizes that the other components of its object want. Negative sizes override nothing.</summary>
public sealed class LayoutElement : Component, ILayoutElement, ILayoutIgnorer
{
    private bool ignoresLayout;
    private float minWidth = -1f;
    private float minHeight = -1f;
    private float preferredWidth = -1f;
    private float preferredHeight = -1f;
    private float flexibleWidth = -1f;
    private float flexibleHeight = -1f;

    /// <summary>
    /// While this is true and the component is enabled, LayoutGroup leaves the object out when it
    /// collects its children, so it is neither measured nor placed.
    /// </summary>
    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set => Set(ref ignoresLayout, value);
    }

    public float MinWidth
    {
        get => minWidth;
        set => Set(ref minWidth, value);
    }

    public float MinHeight
    {
        get => minHeight;
        set => Set(ref minHeight, value);
    }

    public float PreferredWidth
    {
        get => preferredWidth;
        set => Set(ref preferredWidth, value);
    }

    public float PreferredHeight
    {
        get => preferredHeight;
        set => Set(ref preferredHeight, value);
    }

    public float FlexibleWidth
    {
        get => flexibleWidth;
        set => Set(ref flexibleWidth, value);
    }

    public float FlexibleHeight
    {
        get => flexibleHeight;
        set => Set(ref flexibleHeight, value);
    }

    /// <summary>
    /// LayoutSizes lets a higher priority replace a lower one, whichever size is larger; between
    /// equal priorities the larger size counts.
    /// </summary>
    public int LayoutPriority { get; set; } = 1;

    public float MinSize(int axis) => axis == 0 ? minWidth : minHeight;

    public float PreferredSize(int axis) => axis == 0 ? preferredWidth : preferredHeight;

    public float FlexibleSize(int axis) => axis == 0 ? flexibleWidth : flexibleHeight;

    protected internal override void OnAttached() => SceneObject.MakeRect();

    protected override void OnEnabled() => App.Layout.MarkForRebuild(RectTransform);

    protected override void OnDisabled() => App.Layout.MarkForRebuild(RectTransform);

    /// <summary>
    /// An equal value returns early and so causes no rebuild. While the component is inactive or
    /// disabled, the value is only stored, and OnEnabled requests the layout later.
    /// </summary>
    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        if (IsActiveAndEnabled)
            App.Layout.MarkForRebuild(RectTransform);
    }
}
