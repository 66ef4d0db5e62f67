/*
 * Turns clicks on the wardrobe's tabs and mode buttons into a choice of shop. OnAwake resets the
 * shared WardrobeModel and starts loading the configuration for the player's gender, and the
 * Initialized event waits for it and sets up WardrobeShopSwitcher. After that, a click writes its
 * tab or mode to the model, SwitchShops looks up the shop for the pair, and the model's update
 * event is raised only if the shop has changed.
 */
using Vyx2.Quests;
using Zephra.Assets;
using Zephra.UI;
using static Vyx2.Avatars.WardrobeUIEvent;

namespace Vyx2.Avatars;

/// <summary>Chooses the shop for the selected tab and mode. Until the shops' configurations have loaded, clicks only change the model.</summary>
public sealed class WardrobeShopBrowserController : ZephraBehaviour
{
    private const string BoysConfigKey = "wardrobe_configs_boys";
    private const string GirlsConfigKey = "wardrobe_configs_girls";

    private IAssetLoader<GenderSpecificWardrobeConfigs>? loader;
    private GenderSpecificWardrobeConfigs? currentConfigs;

    private static WardrobeModel Model => WardrobeModel.Instance;

    private WardrobeShopSwitcher ShopSwitcher => this.Get<WardrobeShopSwitcher>()!;

    protected override void OnAwake()
    {
        // CurrentMode is not reset here, so Initialize opens the shop for whatever mode the model
        // holds.
        Model.CurrentShop = null;
        Model.PreviousShop = null;
        Model.SelectedTab = WardrobeModel.Tab.Clothes;
        this.Listen<WardrobeUIEvent>(HandleClothesShopUIEvent);
        loader = Managers.AssetManager.LoadAssetAsync<GenderSpecificWardrobeConfigs>(
            AvatarGender.GetGender() == AvatarContentConstants.GenderBoy ? BoysConfigKey : GirlsConfigKey);
    }

    protected override void OnDestroyed() => loader?.Dispose();

    private void HandleClothesShopUIEvent(WardrobeUIEvent e)
    {
        switch (e.Type)
        {
            case EventType.Initialized:
                Initialize(e.Layout!, Lifetime).Detach("Loading GenderSpecificWardrobeConfigs failed");
                break;
            case EventType.ClickedClothesTab:
                SelectTab(WardrobeModel.Tab.Clothes);
                break;
            case EventType.ClickedBeautyTab:
                SelectTab(WardrobeModel.Tab.Beauty);
                break;
            case EventType.ClickedLooksTab:
                SelectTab(WardrobeModel.Tab.Looks);
                break;
            case EventType.ClickedGoToShopModeButton:
                SelectMode(WardrobeModel.Mode.Shop);
                break;
            case EventType.ClickedGoToDressingroomModeButton:
                SelectMode(WardrobeModel.Mode.Dressingroom);
                break;
        }
    }

    private async Task Initialize(UILoadable layout, CancellationToken token)
    {
        layout.Transform.SiblingIndex = 0;
        var configs = await loader!.WaitAsync(token);

        // The wardrobe was closed while the configurations were loading.
        if (!layout.IsLoaded())
            return;
        if (configs is null)
        {
            // The popup informs the player, while the exception carries the loader's message to
            // Detach.
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            throw new InvalidOperationException(loader!.ErrorMessage);
        }

        currentConfigs = configs;
        // Reads the tab and mode only now, so clicks made during loading count. CurrentShop must
        // be set before PreloadShops, which shows it first, and ShopSwitcher.Initialize must run
        // before that to provide the container and the configurations.
        Model.CurrentShop = configs.ShopFor(Model.CurrentMode, Model.SelectedTab);
        ShopSwitcher.Initialize(layout.Part(WardrobeLayout.SlidingContainer).RectTransform, configs);
        ShopSwitcher.PreloadShops();
        // Clicks during loading changed the model without raising these events, so both are raised
        // once here.
        Model.RaiseCurrentModeUpdated();
        Model.RaiseSelectedTabUpdated();
    }

    private void SelectTab(WardrobeModel.Tab tab)
    {
        // Must precede SwitchShops, which reads the tab from the model. The switcher also compares
        // this value with the earlier tab to decide whether to slide.
        Model.SelectedTab = tab;
        if (SwitchShops())
            Model.RaiseSelectedTabUpdated();
    }

    private void SelectMode(WardrobeModel.Mode mode)
    {
        if (Model.CurrentMode == mode)
            return;

        Model.CurrentMode = mode;
        if (SwitchShops())
            Model.RaiseCurrentModeUpdated();
        // Runs even if no shop was switched, but not if the mode was already selected. It takes no
        // cancellation from this object, so closing the wardrobe does not stop it.
        if (mode == WardrobeModel.Mode.Dressingroom)
            IntroQuest.TryComplete(CancellationToken.None, IntroQuestId.intro_quest_2022_dressup_1_OwnedIcon).Detach("A step of the intro was lost");
    }

    /// <summary>Switches to the shop for the tab and mode. Returns false if it is shown already or not known yet.</summary>
    private bool SwitchShops()
    {
        // On the Looks tab both modes lead to WearLooksConfig, so a change of mode switches
        // nothing there. After a shop has failed to open, CurrentShop is null, which lets a click
        // on the same tab through.
        if (currentConfigs?.ShopFor(Model.CurrentMode, Model.SelectedTab) is not { } wanted || wanted == Model.CurrentShop)
            return false;

        (Model.PreviousShop, Model.CurrentShop) = (Model.CurrentShop, wanted);
        // Called after CurrentShop is set, because a failure in the switcher sets it back to null
        // and a later assignment could undo that.
        ShopSwitcher.ShowShop(wanted);
        return true;
    }
}
