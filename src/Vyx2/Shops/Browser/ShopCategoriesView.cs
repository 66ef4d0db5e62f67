/*
 * Shows the categories of its view model as cells and passes the selection in RendererView to
 * ChangeCategoryCommand. The cells are loaded again only when their address changes, since
 * ShopBrowserView supplies a new view model each time its tabs change.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The tabs of the shop browser.</summary>
public sealed class ShopCategoriesView : ViewModelView<ShopCategoriesViewModel>
{
    private RendererPoolingSetupHandler setup = null!;
    private string? loadedAddress;

    [Authored]
    private ItemRendererView RendererView { get; set; } = null!;

    protected override void OnCreated() => setup = new RendererPoolingSetupHandler(RendererView);

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.RendererAddress)).To(() => UseRenderer(model.RendererAddress));
        // Without categories the view keeps the models it has.
        Bind(nameof(model.Categories)).To(() => RendererView.ModelsSource = model.Categories ?? RendererView.ModelsSource);
        Bind(RendererView).To(model.ChangeCategoryCommand);
        // The first tab is marked, which matches ShopBrowserViewModel, as it opens the first
        // category itself.
        RendererView.SelectedIndex = 0;
    }

    protected override void Release()
    {
        base.Release();
        setup?.Dispose();
    }

    /// <summary>Loads the cells for the tabs, unless those of the same address are in use already.</summary>
    private void UseRenderer(string address)
    {
        if (address != loadedAddress)
            setup.SetupRenderers(loadedAddress = address, Lifetime);
    }
}
