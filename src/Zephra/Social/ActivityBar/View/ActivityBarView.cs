/*
 * Runs the bar's window and keeps the screens behind it out of its way. OnAwake makes the bar
 * known through Instance, SetupComponents finds the container of the players and then publishes
 * ACTIVITY_BAR_READY, and Close withdraws the bar and gives the space back. Calls about a player
 * go through the ItemContainerUI, which leads from a model to its ActivityBarItemRenderer. The
 * space is measured at the end of a frame, after setup and after each change of orientation.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>The strip that shows the friends who are online, with a place for the game's VIP button.</summary>
public sealed class ActivityBarView : UILoadable, IActivityBarView
{
    private const string ModelKey = "Model";
    /// <summary>
    /// In world units: edges closer together than this count as touching.
    /// </summary>
    private const float SameEdge = 0.02f;
    /// <summary>
    /// In fractions of the parent: anchors closer together than this count as one point.
    /// </summary>
    private const float SameAnchor = 0.01f;

    private const string VipPlace = "ce11091c-4e3b-4f6f-a15d-81cf207c36cf";
    private const string Players = "3a41056f-da14-46b4-8a85-47ae5bca9e75";
    private const string Plate = "576a99a0-ec17-45c8-8f9e-7e2798ffa16b";
    private const string PlateOfAMember = "8af24b86-3088-47b3-ab95-fe918bba16c2";

    private static readonly StaticState<ActivityBarView?> Current = new(() => null);

    /// <summary>
    /// Null until SetupComponents has run, although Instance gives out the bar from OnAwake on. The
    /// methods that use it must therefore cope with null.
    /// </summary>
    private ItemContainerUI? itemContainer;
    private ActivityBarScroller? scroller;
    private PropertyBinding? membership;

    /// <summary>The open bar, or null.</summary>
    public static ActivityBarView? Instance => Current.Value.OrNull();

    /// <summary>
    /// Gives the bar that exists, shown again if it was hidden. The profile matters only when a new
    /// bar is opened; an existing one keeps the profile it was opened with.
    /// </summary>
    public static ActivityBarView Open(Profile? profile)
    {
        if (Instance is { Visible: false } hidden)
            hidden.Show(withTransition: true);
        return Instance ?? Managers.UIManager.Open<ActivityBarView>(nameof(UIConfig.FixedLayers.ActivityBar), dontDestroy: true, new() { [ModelKey] = profile });
    }

    /// <summary>Lets the screens behind the bar use the whole window.</summary>
    public static void ReleaseViewport() => Managers.UIManager.SetViewportOutsideActivityBar(Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);

    public bool HasItem(ActivityBarItemModel model) => itemContainer?.ItemAlreadyAdded(model) == true;

    public async Task AddItem(ActivityBarItemModel model, CancellationToken token)
    {
        if (itemContainer is null)
            return;

        // Adding stops when the caller cancels or when the bar's own lifetime ends, whichever
        // comes first.
        using var both = CancellationTokenSource.CreateLinkedTokenSource(token, Lifetime);
        await itemContainer.AddItem(model, createAsLayoutElement: true, both.Token);
    }

    public bool RemoveItem(ActivityBarItemModel model)
    {
        if (itemContainer?.RemoveItem(model) == true)
            return true;

        Report.Error(itemContainer is null
            ? "[ActivityBarView] Error: Trying to remove model but the ItemContainerUI is null"
            : "[ActivityBarView] Error: Could not remove model or renderer from the ItemContainerUI. This will result in an un-resposive renderer. " +
                "Enable Warnings to see possible reasons for that.");
        return false;
    }

    public void MoveRendererToFront(ActivityBarItemModel model)
    {
        // The first sibling stands at the start of the row, which is where ShowStart then scrolls.
        RendererOf(model)?.Transform.SiblingIndex = 0;
        scroller?.ShowStart();
    }

    public void OpenSubMenu(ActivityBarItemModel model, bool inviteEnabled)
    {
        if (RendererOf(model) is { } renderer)
            ActivityBarSubMenuPresenter.OpenView(renderer);
    }

    /// <summary>Shrinks the screens behind the bar on each axis on which the bar touches exactly one edge of the window.</summary>
    public void ProcessViewportSize()
    {
        var (bar, root) = (RectTransform.GetWorldRect(), Managers.UIManager.RootContainer!.RectTransform.GetWorldRect());
        // Starts from the whole window, the same values as in ReleaseViewport, so an axis that
        // Dock leaves alone gives up no space.
        var (anchorMin, anchorMax, offsetMin, offsetMax) = (Vector2.Zero, Vector2.One, Vector2.Zero, Vector2.Zero);
        Dock(0, bar.XMin - root.XMin, bar.XMax - root.XMax, bar.Width / root.Width);
        Dock(1, bar.YMin - root.YMin, bar.YMax - root.YMax, bar.Height / root.Height);
        Managers.UIManager.SetViewportOutsideActivityBar(anchorMin, anchorMax, offsetMin, offsetMax);

        // If the anchors meet, the bar has a fixed size, and the screens get an offset of that
        // size. Otherwise it grows with the window, and they get an anchor at its share. A bar
        // along the whole YMax edge touches both ends of axis 0, which changes nothing. On axis 1
        // it touches only the end: with a height of 80 and one anchor point, offsetMax becomes
        // -80; with anchors apart and a tenth of the height, anchorMax becomes 0.9.
        void Dock(int axis, float gapAtStart, float gapAtEnd, float share)
        {
            var isAbsolute = MathF.Abs(RectTransform.AnchorMax[axis] - RectTransform.AnchorMin[axis]) < SameAnchor;
            switch (MathF.Abs(gapAtStart) < SameEdge, MathF.Abs(gapAtEnd) < SameEdge, isAbsolute)
            {
                case (true, false, true):
                    offsetMin[axis] = RectTransform.Size[axis];
                    break;
                case (true, false, false):
                    anchorMin[axis] = share;
                    break;
                case (false, true, true):
                    offsetMax[axis] = -RectTransform.Size[axis];
                    break;
                case (false, true, false):
                    anchorMax[axis] = 1f - share;
                    break;
            }
        }
    }

    public override void Close()
    {
        // Another bar may have taken the place by now, and it must stay known.
        if (Current.Value == this)
            Current.Value = null;
        ReleaseViewport();
        membership?.Dispose();
        base.Close();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Current.Value = this;
        ResourceId = "activity_bar_base_ui";
        RegisterDependency<TextAsset>(ActivityBarItemRenderer.Layout);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        if (GetComponentById<ContainerUI>(VipPlace) is { } place)
            EventBus.Instance.Publish(new TransformIsReadyEvent(TransformIsReadyEventType.ACTIVITY_BAR_VIP_BUTTON_CONTAINER_READY, place.Transform));
        itemContainer = GetComponentById<ItemContainerUI>(Players);
        if (itemContainer is not null)
            scroller = ActivityBarScroller.Attach(itemContainer.RectTransform, Part<ButtonUI>("activity-bar-back"), Part<ButtonUI>("activity-bar-on"));
        ReserveRoom();
        // Comes after the container and the scroller are set, so that whoever answers by adding
        // players finds them ready.
        EventBus.Instance.Publish(new ActivityBarEvent(ActivityBarEventType.ACTIVITY_BAR_READY));

        // Without a profile the plates stay as the layout has them.
        if (Parameters?.GetValueOrDefault(ModelKey) is not Profile player)
            return;

        membership = new PropertyBinding(player, nameof(Profile.Membership));
        membership.To(() =>
        {
            GetComponentById<ImageUI>(Plate)?.Visible = !player.IsMember;
            GetComponentById<ImageUI>(PlateOfAMember)?.Visible = player.IsMember;
        });
    }

    protected override void OnOrientationChanged(ScreenOrientation orientation)
    {
        base.OnOrientationChanged(orientation);
        ReserveRoom();
    }

    protected override void OnDisposed()
    {
        // Covers a bar that is disposed without a call to Close.
        membership?.Dispose();
        base.OnDisposed();
    }

    private void ReserveRoom()
    {
        AtEndOfFrame().Detach("The activity bar could not make room for itself");

        async Task AtEndOfFrame()
        {
            // Waits because the rectangles that are measured may still change during this frame.
            // The bar may also be hidden in the meantime, and a hidden bar must not take space
            // from the screens.
            await App.Loop.EndOfFrame(Lifetime);
            if (Visible)
                ProcessViewportSize();
        }
    }

    /// <summary>
    /// Gives null if the player has no renderer, for instance while it is still being created, so
    /// callers skip their step. A renderer of another type is reported and also gives null.
    /// </summary>
    private ActivityBarItemRenderer? RendererOf(ActivityBarItemModel model)
    {
        if (itemContainer is null || !itemContainer.TryGetItemRendererForModel(model, out var renderer))
        {
            Log.Info("ItemContainer has no item for profile: " + model.Profile.Name);
            return null;
        }

        if (renderer is not ActivityBarItemRenderer)
            Report.Error("Item renderer in activity bar does not extend from ActivityBarItemRenderer");
        return renderer as ActivityBarItemRenderer;
    }
}
