using System.Numerics;
using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Keeps the item panel of a hosted shop in step with the <see cref="Selection"/>.</summary>
public class JokerPanelControllerBase : ZephraBehaviour
{
    private const float PunchScale = 1.1f;
    private const float PunchSeconds = 0.1f;

    private JokerPanelView? panel;
    private Transform container = null!;
    private VYXItemRelation? lastSelectedItem;
    private Tween? punch;

    public event Action<VYXItemRelation>? ClickedBuyButton;

    public bool ShowInventoryItem { get; set; }

    public bool UsePunchAnimation { get; set; }

    protected virtual Type JokerPanelType => typeof(JokerPanelWithAvatar);

    public virtual void Initialize(Transform jokerPanelContainer)
    {
        container = jokerPanelContainer;
        OpenPanel();
        Selection.SelectionUpdated += UpdateJokerPanelView;
    }

    public void ForceVisibility(bool isVisible) => panel.OrNull()?.Visible = isVisible;

    protected override void OnDestroyed()
    {
        Selection.SelectionUpdated -= UpdateJokerPanelView;
        punch?.Kill();
        panel.OrNull()?.Close();
    }

    private void OpenPanel()
    {
        panel = (JokerPanelView)Managers.UIManager.OpenByType(JokerPanelType, nameof(UIConfig.FixedLayers.Back));
        panel.Transform.SetParent(container, keepWorldPlacement: false);
        panel.ClickedBuyButton += item => ClickedBuyButton?.Invoke(item);
        panel.Loaded += _ => UpdateJokerPanelView();
    }

    private void UpdateJokerPanelView()
    {
        var item = Selection.Item as VYXItemRelation;
        if (!panel.IsAlive())
        {
            if (item is not null && container.IsAlive())
                OpenPanel();
            return;
        }

        if (!panel.IsLoaded())
            return;

        if (item is null || (!ShowInventoryItem && item.IsOwnedOrFree()))
        {
            panel.HideJokerPanel();
            return;
        }

        panel.ShowItem(item);
        if (UsePunchAnimation && item != lastSelectedItem)
        {
            punch?.Kill();
            panel.Transform.LocalScale = Vector3.One;
            punch = panel.Transform.TweenScale(PunchScale, PunchSeconds).SetEase(Ease.OutSine).SetLoops(2, yoyo: true);
        }

        lastSelectedItem = item;
    }
}
