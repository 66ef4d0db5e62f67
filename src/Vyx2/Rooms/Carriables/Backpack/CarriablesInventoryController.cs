/*
 * Runs one backpack screen and keeps its selected item in step with what is being held. Open
 * returns the living screen or creates one. OnAwake selects the held item and creates the shop
 * loader, and the close button and the inventory events are connected once that has loaded. Choose
 * then takes an item in hand through CarriableController, or puts it away by an event on the bus.
 */
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>
/// The backpack as a separate screen, for scenes without a <see cref="ChatroomShopManager"/>. Clicking the held item again puts it away.
/// </summary>
public sealed class CarriablesInventoryController : ZephraBehaviour
{
    private const string ShopConfigName = "carriables_inventory";
    private const string ContainingLayoutId = "f4f14a68-42f2-4138-8fd5-69554c30a847";
    private const string ContainerId = "25876fef-640e-4dbd-b6ca-e87ff0ea8e9d";

    private static readonly StaticState<CarriablesInventoryController?> Instance = new(() => null);

    private ShopLoaderWithContainingLayout shopLoader = null!;
    private CarriableItemRelation? selectedModel;

    private static CarriableController Carriables => Controllers.Get<CarriableController>();

    /// <summary>
    /// A destroyed screen counts as none, so opening it after closing creates a new one.
    /// </summary>
    public static CarriablesInventoryController Open() =>
        Instance.Value = Instance.Value.OrNull() ?? App.Resources.Load<SceneObject>("templates/CarriablesBackpack").Instantiate().Get<CarriablesInventoryController>()!;

    protected override void OnAwake()
    {
        // Without this, the first click on the item already held would hold it again and not put
        // it away.
        selectedModel = Carriables.CurrentCarriable as CarriableItemRelation;
        selectedModel?.Select();
        shopLoader = new ShopLoaderWithContainingLayout(ShopConfigName, ContainingLayoutId, ContainerId, isGenderSpecific: false);
        shopLoader.OnLoaded += OnShopLoaded;
    }

    protected override void OnDestroyed()
    {
        selectedModel?.Deselect();
        shopLoader.Dispose();
    }

    private void OnShopLoaded()
    {
        shopLoader.ContainingLayout!.GetComponentByName<ButtonUI>("Close Button")!.Clicked += () => SceneObject.Destroy();
        this.Listen<CarriablesInventoryEvent>(OnInventoryEvent);
    }

    /// <summary>
    /// Consuming an item reloads the shop only if the held item is consumable. Other events, apart
    /// from clicks, reload it in any case.
    /// </summary>
    private void OnInventoryEvent(CarriablesInventoryEvent e)
    {
        if (e.Type == CarriablesInventoryEvent.EventType.RendererClicked)
            Choose((e.ItemRenderer as VYX2ItemCell)?.GetItemRelation() as CarriableItemRelation);
        else if (e.Type != CarriablesInventoryEvent.EventType.ItemConsumed || Carriables.IsCurrentCarriableConsumable)
            shopLoader.Reload();
    }

    /// <summary>
    /// The selection is cleared first, so clicking the selected item leaves none selected, and a
    /// further click holds it again. A click that yields no carriable item only clears the
    /// selection.
    /// </summary>
    private void Choose(CarriableItemRelation? clicked)
    {
        (var previous, selectedModel) = (selectedModel, null);
        previous?.Deselect();
        if (clicked is null)
            return;

        if (clicked == previous)
        {
            var payload = new PerformCarriableActionPayload(clicked, CarriableAnimationType.Carry, CarriableController.IsCarriableConsumable(clicked));
            EventBus.Instance.Publish(new PerformCarriableActionEvent(CarriableActionType.Unequip, payload));
            return;
        }

        selectedModel = clicked;
        clicked.Select();
        Carriables.Hold(clicked);
    }
}
