/*
 * Loads the news and shows those for which a card exists. SetupComponents finds the list, fits its
 * columns and starts SetupNewsData, which runs on by itself. Changes of size go through FitColumns
 * again. On disposal the panel raises OnClosed, by which LoadLayoutWithLoadable closes the
 * surrounding frame.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Assets;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Hud;

/// <summary>Lists the news as cards. It lies inside a <see cref="NewsLayoutCenter"/> or a <see cref="NewsLayoutRight"/>.</summary>
public sealed class NewsCenterPanel : UILoadable, IClosable
{
    private const string FeatureName = nameof(QuillfenFeatureName.news_center);

    /// <summary>From this width on the cards are shown in two columns.</summary>
    private const float WideList = 760f;

    private const string CloseButton = "541e07e5-6876-4117-8e81-d2b44453f4be";
    private const string Cards = "e4071b19-f5a6-4ea7-863c-ee1fa0736fdf";

    private ItemListUI? cards;

    public event OnClosedEvent? OnClosed;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "news_popup";
        // Paired with FeatureUsageFinished in OnDisposed; both must use the same feature name.
        QuillfenFeatureUsageHandler.FeatureUsageStarted(FeatureName, "", null, QuillfenFeatureUsageHandler.FullscreenTypeString);
        RegisterDependency<TextAsset>(NewsItemRendererBanner.RESOURCE_ID, checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>(CloseButton)?.Clicked += Close;
        cards = GetComponentById<ItemListUI>(Cards);
        FitColumns();
        if (cards is not null)
            SetupNewsData(cards, Lifetime).Detach("The news could not be shown");
    }

    protected override void OnRectChanged()
    {
        base.OnRectChanged();
        // Does nothing if the size changes before SetupComponents has found the list.
        FitColumns();
    }

    protected override void OnDisposed()
    {
        QuillfenFeatureUsageHandler.FeatureUsageFinished(FeatureName);
        base.OnDisposed();
        // Comes last, so that listeners are told after the panel's own cleanup.
        OnClosed?.Invoke(this);
    }

    private async Task SetupNewsData(ItemListUI list, CancellationToken token)
    {
        list.SetItemRendererType(typeof(NewsItemRendererFactory));
        // Must finish before the cards are made, because they look up their texts in this source
        // when they render.
        await ServiceLocator.GetInstance<IVYX2OnDemandLocalizationManager>().LoadData(VYX2LocalizationSource.Marketing, token);
        var news = await NewsService.GetNews(MyProfile.Instance.Attributes?.Gender?.ToLowerInvariant(), Current.Profile?.IsMember == true, token);
        // Items of other types are dropped here, since the factory would throw for them. If the
        // news are null, the list is empty.
        List<NewsItem> items = [.. news?.Where(NewsItemRendererFactory.HasRendererFor) ?? []];

        if (GetComponentByName<TextUI>("No news") is { } notice)
        {
            notice.Visible = items.Count == 0;
            // Null is treated as an error, unlike an empty list, which keeps the notice's own
            // text.
            if (news is null)
                notice.SetLocalizeKey("ZEP_GENERIC_ERROR");
        }

        await list.GetItemList()!.SetItemModels(items, rebuild: true);
    }

    /// <summary>The list gets its width from the surrounding screen, which may lay it out late and again.</summary>
    private void FitColumns()
    {
        // A width of 760 gives two columns and 759 gives one. A missing list compares as false and
        // is dealt with next.
        var columns = cards?.RectTransform.Width >= WideList ? 2 : 1;
        // Rebuilds only when the number of columns changes: going from 800 to 900 keeps two and
        // costs nothing.
        if (cards is null || cards.CurrentColumns == columns)
            return;

        cards.SetColumnCount(columns);
        cards.GetItemList()!.RebuildLayout().Detach("The news do not fit their screen");
    }
}
