using System.Numerics;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel beside a hosted shop: the selected item, its name and its price.</summary>
public abstract class JokerPanelView : UILoadable
{
    /// <summary>There it goes on loading what it will show.</summary>
    private static readonly Vector2 OutOfSight = new(99999f);

    private LoadableBuyButtonController? buyButton;

    public event Action<VYXItemRelation>? ClickedBuyButton;

    protected VYXItemRelation? CurrentItem { get; private set; }

    protected abstract string LayoutId { get; }

    public virtual void ShowItem(VYXItemRelation item)
    {
        CurrentItem = item;
        RectTransform.AnchoredPosition = Vector2.Zero;
        GetComponentByName<VYX2GameContentSnapshotUI>("GameContentSnapshot")?.Show(item);
        GetComponentByName<TextUI>("Title Text")?.SetValueOverride(item.DisplayName());
        GetComponentByName<UIBase>("VipBadge")?.Visible = item.IsVIP();
        buyButton!.Update(item);
    }

    public void HideJokerPanel()
    {
        RectTransform.AnchoredPosition = OutOfSight;
        GetComponentByName<ContainerUI>("Buy Container")!.SceneObject.SetActive(false);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = LayoutId;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        buyButton = new LoadableBuyButtonController(GetComponentByName<ButtonUI>("BuyBtn")!, GetComponentByName<ContainerUI>("Buy Container"));
        buyButton.BuyButtonClicked += () => ClickedBuyButton?.Invoke(CurrentItem!);
    }

    protected override void OnDisposed()
    {
        buyButton?.Dispose();
        base.OnDisposed();
    }
}
