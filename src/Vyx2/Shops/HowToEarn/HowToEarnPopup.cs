/*
 * Shows one tab of rows at a time in a popup that exists at most once through Open. Open either
 * loads it with the wanted category in its parameters or switches the existing one.
 * SetupComponents builds the tabs from the configuration and selects the first. A switch turns on
 * a toggle, whose change handler calls ShowTab to update the other toggles and the rows.
 * GoToFeature closes the popup unless the feature is one of its own tabs.
 */
using Vyx2.Analytics;
using Vyx2.Core;
using Vyx2.Hud;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Explains how to earn coins, fame and diamonds. Its rows have buttons that open the matching features.</summary>
public sealed class HowToEarnPopup : UILoadable, IClosable
{
    private const string ConfigKey = "config";

    private static readonly StaticState<HowToEarnPopup?> Current = new(() => null);

    private readonly Dictionary<CategoryType, (ToggleUI Toggle, List<HowToEarnItem> Items)> tabs = [];
    private ItemList? itemList;
    private List<HowToEarnItem> shownRows = [];
    private CategoryType currentCategory;
    /// <summary>
    /// Tells OnDisposed that the player left for a feature, so that no "exit" is sent.
    /// </summary>
    private bool closedBySelectingItemRenderer;

    public event OnClosedEvent? OnClosed;

    public static HowToEarnPopup? Instance => Current.Value;

    /// <summary>
    /// Throws until a tab has been shown, because the category is 0 before that.
    /// </summary>
    private string AnalyticsName => currentCategory switch
    {
        CategoryType.GlintCoins => nameof(QuillfenFeatureName.how_to_earn_glintcoins),
        CategoryType.Fame => nameof(QuillfenFeatureName.how_to_earn_fame),
        CategoryType.Diamonds => nameof(QuillfenFeatureName.how_to_earn_diamonds),
        _ => throw new InvalidOperationException("Analytics has no name for this tab"),
    };

    public static void Open(CategoryType category)
    {
        if (Instance is not { } open)
        {
            // The instance is stored at once, so a second call during loading switches this popup
            // instead of opening another.
            Current.Value = new LoadLayoutWithLoadable().Execute<HowToEarnLayout, HowToEarnPopup>(nameof(UIConfig.FixedLayers.Back), new() { [ConfigKey] = category });
            return;
        }

        // The popup may be covered by another screen, because the buttons of the top bar always work.
        open.GetInParents<HowToEarnLayout>()?.BringToFront();
        open.SwitchCategory(category);
    }

    public void SwitchCategory(CategoryType category)
    {
        // The tabs exist only after SetupComponents. Until then the wish replaces the category in
        // the parameters, which SetupComponents reads. If the popup has loaded without such a tab,
        // nothing happens.
        if (tabs.TryGetValue(category, out var tab))
            tab.Toggle.Toggle.IsOn = true;
        else if (!IsLoaded())
            Parameters![ConfigKey] = category;
    }

    public void GoToFeature(HowToEarnItem item)
    {
        var feature = item.FeatureToOpen;
        if (feature is not (OpenFeatureEventType.HowToEarnGlintCoins or OpenFeatureEventType.HowToEarnFame or OpenFeatureEventType.HowToEarnDiamonds))
        {
            // Must be set before Close, because disposal reads it.
            closedBySelectingItemRenderer = true;
            if (item.FeatureAnalyticsName is QuillfenFeatureName.vip_screen or QuillfenFeatureName.top_up_screen)
                Managers.AnalyticsPathManager.TraversePath(QuillfenPathConstants.PATH_VIP, AnalyticsName, "client");
            Close();
        }

        Log.Info($"HowToEarnPopup.GoToFeature: opening {feature}");
        EventBus.Instance.Publish(new OpenFeatureEvent(feature, new Origin { QuillfenOriginPathName = AnalyticsName }));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "how_to_earn_popup";
        RegisterDependencies<TextAsset>(
            [
                "how_to_earn_item_renderer", "how_to_title_glintcoins_item_renderer", "how_to_title_diamonds_item_renderer",
                "how_to_title_fame_item_renderer", "how_to_vip_item_renderer", "how_to_topup_item_renderer",
            ],
            checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>("16c2b22f4-0381-4565-9e67-75df51548510")?.Clicked += Close;
        itemList = GetComponentById<ItemListUI>("15759982d-d641-41c4-b9af-847ae6949fb6")?.GetItemList();
        itemList?.SetItemRendererType(new HowToEarnItemRendererFactory());
        var config = App.Resources.Load<HowToEarnConfiguration>("config/HowToEarnConfiguration");
        AddTab(CategoryType.GlintCoins, "16b9b5ba1-fbd8-47df-ba14-6d0c40fa06ab", config.GlintCoinItems);
        AddTab(CategoryType.Fame, "1d2098b90-7a84-4225-8be7-d3f7f1509c2d", config.FameItems);
        AddTab(CategoryType.Diamonds, "18772b456-3ddc-4a19-8bb5-8a6f420c4ec0", config.DiamondItems);
        // Comes after the list and the tabs are ready, since turning on a toggle shows its rows
        // immediately. A missing parameter selects the coins.
        SwitchCategory(Parameters?.GetValueOrDefault(ConfigKey) as CategoryType? ?? CategoryType.GlintCoins);
        // Checks the requirements again for the current tab; the rows are rebuilt only if the
        // result differs.
        this.Listen<StandingEvent>(_ => ShowTab(currentCategory));
    }

    protected override void OnDisposed()
    {
        // Leaves the state alone if another instance has taken this one's place.
        if (Instance == this)
            Current.Value = null;
        // A popup that closes before it has shown a tab still has category 0, which is no key, and
        // so sends nothing.
        if (!closedBySelectingItemRenderer && tabs.ContainsKey(currentCategory))
            QuillfenPathEventHandler.Send("how_to_earn", "exit");
        base.OnDisposed();
        OnClosed?.Invoke(this);
    }

    private void AddTab(CategoryType category, string toggleId, List<HowToEarnItem> items)
    {
        // A toggle that the layout lacks gets no entry, so switching to its category has no
        // effect.
        if (GetComponentById<ToggleUI>(toggleId) is not { } tab)
            return;

        tabs[category] = (tab, items);
        // Switched off silently and before the handler is added, so that setup alone shows no tab.
        tab.Toggle.SetSilently(false);
        tab.Toggle.Changed.Add(isOn =>
        {
            if (isOn)
                ShowTab(category);
        });
    }

    private void ShowTab(CategoryType shown)
    {
        currentCategory = shown;
        foreach (var (category, (tab, _)) in tabs)
        {
            // Turning the other toggles off runs their change handlers, which ignore false, so
            // this does not recurse. The shown tab is made unclickable so that the player cannot
            // switch it off.
            tab.Toggle.IsOn = category == shown;
            tab.IsInteractable = category != shown;
        }

        var rows = HowToEarnRequirementsChecker.GetListOfItemsThatFulfillsRequirements(tabs[shown].Items);
        // The category must be set before the comparison, because records are compared by value
        // and it is part of that value.
        rows.ForEach(row => row.Category = shown);
        // The same rows in the same order leave the list untouched; a row that is added or drops
        // out rebuilds it.
        if (rows.SequenceEqual(shownRows))
            return;

        shownRows = rows;
        itemList?.SetItemModels(rows, rebuild: true).Detach("The ways to earn could not be shown");
    }

    private sealed class Origin : FeaturePayloadBase;
}
