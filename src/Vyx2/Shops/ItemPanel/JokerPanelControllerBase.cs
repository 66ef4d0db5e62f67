/*
 * Keeps a JokerPanelView in step with the shop's selection. Initialize opens the panel in the
 * given container and subscribes to Selection; from then on UpdateJokerPanelView shows or hides
 * the panel on each change, and once more when loading ends. If the panel has been destroyed in
 * the meantime, the next selected item opens a new one. Buy clicks are passed on through
 * ClickedBuyButton.
 */
using System.Numerics;
using Engine.Tweens;

namespace Vyx2.Shops;

/// <summary>Shows the item of the current <see cref="Selection"/> in the item panel of a hosted shop.</summary>
public class JokerPanelControllerBase : ZephraBehaviour, IShopPopupHandler
{
    private const float PunchScale = 1.1f;
    private const float PunchSeconds = 0.1f;

    private Transform container = null!;
    private VYXItemRelation? lastSelectedItem;
    private Tween? punch;

    public event Action<VYXItemRelation>? ClickedBuyButton;

    public bool ShowInventoryItem { get; set; }

    public bool UsePunchAnimation { get; set; }

    /// <summary>Whether the panel shows the favourites button, if it has one.</summary>
    public bool HasFavoritesToggle { get; set; }

    [NotAuthored]
    public virtual ShopPopupController? PopupController { get; set; }

    protected JokerPanelView? JokerPanelLoadable { get; private set; }

    protected ShopAndUGCEditorBinderBase ShopAndUGCEditorBinder => this.Get<ShopAndUGCEditorBinderBase>()!;

    /// <summary>
    /// Must be a JokerPanelView or a subclass, because the opened panel is cast to it.
    /// </summary>
    protected virtual Type JokerPanelType => typeof(JokerPanelWithAvatar);

    public virtual void Initialize(Transform? jokerPanelContainer)
    {
        container = jokerPanelContainer ?? throw new ArgumentNullException(nameof(jokerPanelContainer));
        LoadJokerPanelLoadable();
        Selection.SelectionUpdated += UpdateJokerPanelView;
    }

    public void ForceVisibility(bool isVisible) => JokerPanelLoadable.OrNull()?.Visible = isVisible;

    protected virtual void HookUpButtons() => JokerPanelLoadable!.ClickedBuyButton += OnClickedBuyButton;

    protected virtual void UnhookButtons() => JokerPanelLoadable!.ClickedBuyButton -= OnClickedBuyButton;

    protected virtual void OnJokerPanelLoadableLoaded() => UpdateJokerPanelView();

    protected void OnClickedBuyButton(VYXItemRelation item) => ClickedBuyButton?.Invoke(item);

    protected override void OnDestroyed()
    {
        // The event belongs to Selection and not to this object, so without this step a destroyed
        // controller would still be called.
        Selection.SelectionUpdated -= UpdateJokerPanelView;
        punch?.Kill();
        if (JokerPanelLoadable is null)
            return;

        // The null check above is also passed by a panel that was opened and later destroyed, so
        // only Close is guarded with OrNull.
        UnhookButtons();
        JokerPanelLoadable.OrNull()?.Close();
    }

    private void LoadJokerPanelLoadable()
    {
        JokerPanelLoadable = (JokerPanelView)Managers.UIManager.OpenByType(JokerPanelType, nameof(UIConfig.FixedLayers.Back));
        JokerPanelLoadable.Transform.SetParent(container, keepWorldPlacement: false);
        HookUpButtons();
        // Selections made during loading are skipped, so the current one is applied when the panel
        // has loaded.
        JokerPanelLoadable.Loaded += _ => OnJokerPanelLoadableLoaded();
    }

    private void UpdateJokerPanelView()
    {
        // A selection of any other type counts as no item and hides the panel.
        var item = Selection.Item as VYXItemRelation;
        if (JokerPanelLoadable.OrNull() is not { } panel)
        {
            // Returns after opening, because the new panel shows the item itself through its
            // Loaded handler.
            if (item is not null && container.IsAlive())
                LoadJokerPanelLoadable();
            return;
        }

        if (!panel.IsLoaded())
            return;

        // Owned and free items are hidden unless ShowInventoryItem is set.
        if (item is null || (!ShowInventoryItem && item.IsOwnedOrFree()))
        {
            panel.HideJokerPanel();
            return;
        }

        panel.ShowItem(item);
        // Punches only when the item differs from the last one shown. Hiding leaves
        // lastSelectedItem alone, so selecting A, then nothing, then A again punches once.
        if (UsePunchAnimation && item != lastSelectedItem)
        {
            punch?.Kill();
            panel.Transform.LocalScale = Vector3.One;
            punch = panel.Transform.TweenScale(PunchScale, PunchSeconds).SetEase(Ease.OutSine).SetLoops(2, yoyo: true);
        }

        lastSelectedItem = item;
    }
}
