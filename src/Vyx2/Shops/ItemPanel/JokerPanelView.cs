/*
 * Shows one item at a time and leaves the price and the buy button to a
 * LoadableBuyButtonController. SetupComponents creates that controller, so ShowItem may only be
 * called after loading. ShowItem and disposal both go through Follow, which keeps the item
 * listeners of subclasses paired. Subclasses adapt the panel through the virtual properties for
 * layout, snapshot, badge and purchase question.
 */
using System.Numerics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel beside a hosted shop. It shows the selected item with its name and price.</summary>
public class JokerPanelView : UILoadable
{
    /// <summary>The position of the hidden panel. It is moved away and not deactivated, so that it can go on loading.</summary>
    private static readonly Vector2 OutOfSight = new(99999f);

    /// <summary>
    /// Keeps each handler with its button, because unsubscribing in OnDisposed needs the same
    /// delegate.
    /// </summary>
    private readonly List<(ButtonUI Button, Action Handler)> wiredButtons = [];
    private LoadableBuyButtonController? buyButton;

    public event Action<VYXItemRelation>? ClickedBuyButton;

    protected VYXItemRelation? CurrentItem { get; private set; }

    protected VYX2GameContentSnapshotUI? ContentSnapshot { get; private set; }

    protected virtual string LayoutId => "artbook_joker_panel";

    protected virtual string ContentSnapshotName => "GameContentSnapshot";

    protected virtual bool ShowVipBadge => true;

    protected virtual bool AsksBeforeBuying => false;

    public virtual void ShowItem(VYXItemRelation item)
    {
        Follow(item);
        // Brings the panel back if HideJokerPanel has moved it away.
        RectTransform.AnchoredPosition = Vector2.Zero;
        ContentSnapshot?.Show(item);
        GetComponentByName<TextUI>("Title Text")?.SetValueOverride(item.DisplayName());
        GetComponentByName<UIBase>("VipBadge")?.Visible = ShowVipBadge && item.IsVIP();
        buyButton!.Update(item);
    }

    /// <summary>
    /// CurrentItem and its listeners stay in place; only the position and the buy container change.
    /// </summary>
    public virtual void HideJokerPanel()
    {
        RectTransform.AnchoredPosition = OutOfSight;
        GetComponentByName<ContainerUI>("Buy Container")?.SceneObject.SetActive(false);
    }

    /// <summary>Connects a button with its handler. Returns null if the layout has no such button.</summary>
    public ButtonUI? SetupButton(string name, Action handler)
    {
        if (GetComponentByName<ButtonUI>(name) is not { } button)
            return null;

        button.Clicked += handler;
        wiredButtons.Add((button, handler));
        return button;
    }

    /// <summary>
    /// Called with the new item after CurrentItem is set. An override should undo its subscriptions
    /// in UnhookItemListeners, which receives the same item later.
    /// </summary>
    protected virtual void HookUpItemListeners(VYXItemRelation item)
    {
    }

    protected virtual void UnhookItemListeners(VYXItemRelation item)
    {
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Assigned on awakening, so a subclass chooses its layout by overriding LayoutId alone.
        ResourceId = LayoutId;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        ContentSnapshot = GetComponentByName<VYX2GameContentSnapshotUI>(ContentSnapshotName);
        buyButton = new LoadableBuyButtonController(GetComponentByName<ButtonUI>("BuyBtn")!, GetComponentByName<ContainerUI>("Buy Container")) { AsksFirst = AsksBeforeBuying };
        buyButton.BuyButtonClicked += () => ClickedBuyButton?.Invoke(CurrentItem!);
    }

    /// <summary>
    /// Gives the buy button controller a chance in each frame to withdraw a question that has grown
    /// old. The controller is null until setup.
    /// </summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        buyButton?.TakeBackOldQuestion();
    }

    protected override void OnDisposed()
    {
        foreach (var (button, handler) in wiredButtons)
            button.Clicked -= handler;
        // Null if the panel is disposed before SetupComponents has run.
        buyButton?.Dispose();
        // Unhooks the last item without hooking up another.
        Follow(null);
        base.OnDisposed();
    }

    /// <summary>
    /// Unhooks before it hooks, even if the item is the same. Showing A twice therefore runs hook,
    /// unhook, hook and leaves one set of listeners.
    /// </summary>
    private void Follow(VYXItemRelation? item)
    {
        if (CurrentItem is not null)
            UnhookItemListeners(CurrentItem);
        CurrentItem = item;
        if (item is not null)
            HookUpItemListeners(item);
    }
}
