/*
 * Turns wardrobe and looks events into paired start and finish calls to
 * QuillfenFeatureUsageHandler. StartTracking ends the running usage before it starts the next, so
 * at most one runs at a time. OnAwake starts the first one from the model, so the mode and tab
 * must be set before this object awakes, as WardrobeFeature.Open does. OnDestroyed ends the last
 * one.
 */
using Vyx2.Analytics;
using Vyx2.Shops;
using static Vyx2.Avatars.WardrobeUIEvent;

namespace Vyx2.Avatars;

/// <summary>Reports to analytics how long each mode and tab is used, and which button the player used to open the wardrobe.</summary>
public sealed class WardrobeQuillfenController : ZephraBehaviour
{
    /// <summary>
    /// The name of the running usage, or null if none runs, so that finishing twice reports only
    /// once.
    /// </summary>
    private string? tracked;

    private static WardrobeModel Model => WardrobeModel.Instance;

    protected override void OnAwake()
    {
        QuillfenPurchaseActionHandler.ActionSub1 = Model.InitialMode == WardrobeModel.Mode.Shop ? "shop_button" : "dressing_room_button";
        this.Listen<WardrobeUIEvent>(HandleUIEvent);
        this.Listen<LooksEvent>(HandleLooksEvent);
        StartTracking(Model.CurrentMode, Model.SelectedTab);
    }

    protected override void OnDestroyed()
    {
        QuillfenPurchaseActionHandler.Reset();
        FinishFeatureUsage();
    }

    private void HandleUIEvent(WardrobeUIEvent e)
    {
        // The clicked mode or tab comes from the event, so the report does not depend on whether
        // the model has been updated yet.
        switch (e.Type)
        {
            case EventType.ClickedClothesTab:
                StartTracking(Model.CurrentMode, WardrobeModel.Tab.Clothes);
                break;
            case EventType.ClickedBeautyTab:
                StartTracking(Model.CurrentMode, WardrobeModel.Tab.Beauty);
                break;
            case EventType.ClickedGoToShopModeButton:
                StartTracking(WardrobeModel.Mode.Shop, Model.SelectedTab);
                break;
            case EventType.ClickedGoToDressingroomModeButton:
                StartTracking(WardrobeModel.Mode.Dressingroom, Model.SelectedTab);
                break;
        }
    }

    private void HandleLooksEvent(LooksEvent e)
    {
        if (e.Type == LooksEvent.EventType.LooksOpened)
            FinishFeatureUsage();
        else if (e.Type == LooksEvent.EventType.LooksClosed)
            StartTracking(Model.CurrentMode, Model.SelectedTab);
    }

    private void StartTracking(WardrobeModel.Mode mode, WardrobeModel.Tab tab)
    {
        FinishFeatureUsage();
        tracked = mode == WardrobeModel.Mode.Shop ? nameof(QuillfenFeatureName.clothes_shop) : nameof(QuillfenFeatureName.dressing_room);
        // Shop with Beauty, for example, is reported as clothes_shop with the part beauty_clinic.
        // Looks has an empty part.
        var part = tab switch { WardrobeModel.Tab.Clothes => "clothes", WardrobeModel.Tab.Beauty => "beauty_clinic", _ => "" };
        QuillfenFeatureUsageHandler.FeatureUsageStarted(tracked, part, featureSub2: null, QuillfenFeatureUsageHandler.FullscreenTypeString, willChangeScene: true);
    }

    private void FinishFeatureUsage()
    {
        if (tracked is not null)
            QuillfenFeatureUsageHandler.FeatureUsageFinished(tracked);
        tracked = null;
    }
}
