/*
 * Fills a grid page by page with the players who reacted to the creation in the view model.
 * Setting the view model prepares the row renderers, binds the counter and requests the first
 * page; scrolling requests later ones. Each page gives ids, which are turned into profiles and
 * appended to the list that the grid was given. The counter follows Loves, not the number of
 * loaded rows.
 */
using System.Globalization;
using Engine.Text;
using Engine.UI;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lists the players who love a creation. More are loaded when the player scrolls near the end.</summary>
public sealed class WhoLovedYourUGCView : ViewModelView<WhoLovedYourUGCViewModel>
{
    private const int PageSize = 20;

    private readonly List<WhoLovedYourUGCItemRendererModel> models = [];
    private RendererPoolingSetupHandler? rendererSetup;
    private string? nextPage = "";
    private bool hasNextPage;
    private bool isLoadingPage;

    public event Action? CloseButtonClicked;

    public IReadOnlyList<WhoLovedYourUGCItemRendererModel> Models => models;

    [Authored]
    private ItemRendererGridView Grid { get; set; } = null!;

    /// <summary>The name of the template for a row.</summary>
    [Authored]
    private string RowAddress { get; set; } = "";

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private TextGraphic LovesCounterTextfield { get; set; } = null!;

    protected override void OnCreated()
    {
        Grid.FirstRendererIndexChanged += index =>
        {
            // Loads ahead by one page: with 40 rows loaded, the next request starts once the first
            // renderer's index passes 20.
            if (hasNextPage && models.Count - PageSize < index)
                LoadNextPage().Detach("It is not known who else loves a creation");
        };
        CloseButton.Clicked.Add(() => Receivers.Tell(CloseButtonClicked, receiver => receiver()));
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        rendererSetup = new RendererPoolingSetupHandler(Grid);
        rendererSetup.SetupRenderers(RowAddress, Lifetime);
        Grid.ModelsSource = models;
        Bind(nameof(model.Loves)).To(() => LovesCounterTextfield.Text = model.Loves.ToString(CultureInfo.InvariantCulture));
        LoadNextPage().Detach("It is not known who else loves a creation");
    }

    protected override void Release()
    {
        base.Release();
        rendererSetup?.Dispose();
    }

    private async Task LoadNextPage()
    {
        // Scrolling can raise the index event again during a request; without this check the same
        // page would be fetched and appended twice.
        if (isLoadingPage)
            return;

        isLoadingPage = true;
        try
        {
            await FetchPage(ViewModel!.UgcID, Lifetime);
        }
        finally
        {
            // Also reset after a failure or cancellation, otherwise no further page could be
            // loaded.
            isLoadingPage = false;
        }
    }

    private async Task FetchPage(string ugcId, CancellationToken token)
    {
        if (await UgcManager.GetReactorsByUgcIdEdgeList(ugcId, nextPage, PageSize, token) is not { } page)
        {
            // An error pops up only while the list is empty. If a later page fails, the rows stay
            // and nextPage is unchanged, so further scrolling asks for the same page again.
            if (models.Count == 0)
                EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_GENERIC_ERROR" });
            return;
        }

        // The position moves on only after the profiles have come; if this call throws, the page
        // is not skipped.
        var lovers = await ProfileManager.Instance.GetProfilesFromCacheOrService(page.Nodes.Select(node => node.Id), token);
        (nextPage, hasNextPage) = (page.PageInfo.NextPage, page.PageInfo.HasNextPage);
        models.AddRange(lovers.Select(lover => new WhoLovedYourUGCItemRendererModel(lover)));
        Grid.SetDirty();
    }
}
