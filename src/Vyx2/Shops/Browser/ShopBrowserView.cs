/*
 * OnViewModelSet binds each property of the view model to the part of the screen that depends on
 * it: the tabs, the shape of the grid, its items, the sign of trouble and the bar of
 * subcategories. The cell renderers are set up once and kept for later view models. When the tabs
 * arrive, their pictures are also requested ahead. Release frees both the cells and the pictures.
 */
using System.Numerics;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A row of tabs above a grid of items.</summary>
public sealed class ShopBrowserView : ViewModelView<ShopBrowserViewModel>
{
    private readonly SnapshotStock pictures = new();
    private RendererPoolingSetupHandler? cells;

    [Authored]
    private ShopCategoriesView CategoryList { get; set; } = null!;

    [Authored]
    private ShopSubCategoriesView? SubCategoryList { get; set; }

    [Authored]
    private ItemRendererGridView ShopItemGrid { get; set; } = null!;

    [Authored]
    private ZephraGridLayout GridLayout { get; set; } = null!;

    [Authored]
    private SceneObject Trouble { get; set; } = null!;

    [Authored]
    private string CategoryItemRendererAddress { get; set; } = "";

    [Authored]
    private string ItemRendererAddress { get; set; } = "";

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Only the first view model sets up the cells; later ones find them ready.
        if (cells is null)
            (cells = new RendererPoolingSetupHandler(ShopItemGrid)).SetupRenderers(ItemRendererAddress, Lifetime);

        Bind(nameof(model.ShopCategories)).To(() => ShowTabs(model));
        Bind(nameof(model.SelectedCategoryIndex)).To(() => ShapeGrid(model));
        Bind(nameof(model.Data)).To(() => ShowItems(model));
        Bind(nameof(model.HasFailed)).To(() => Trouble.SetActive(model.HasFailed));
        Bind(nameof(model.ShopSubCategories)).To(() => SubCategoryList?.SceneObject.SetActive(model.ShopSubCategories.Count > 0));
    }

    protected override void Release()
    {
        base.Release();
        cells?.Dispose();
        pictures.Dispose();
    }

    private void ShowTabs(ShopBrowserViewModel model)
    {
        CategoryList.ViewModel = ViewModelFactory.Create<ShopCategoriesViewModel>().WithContext(model.ShopCategories, CategoryItemRendererAddress);
        // The model's token ends the loading ahead when the model is disposed.
        pictures.Fill([.. model.ShopCategories.Select(tab => tab.DataProvider)], model.Token).Detach("The pictures of a shop were not loaded ahead");
    }

    /// <summary>Shows a copy of the items, so that the old ones stay visible until those of the next tab have loaded.</summary>
    private void ShowItems(ShopBrowserViewModel model)
    {
        // The scroll position belongs to the former items, so the new ones start from the
        // beginning.
        ShopItemGrid.ResetPosition();
        ShopItemGrid.ModelsSource = model.Data?.ToArray() ?? [];
    }

    private void ShapeGrid(ShopBrowserViewModel model)
    {
        // The selected index is -1 until a tab is chosen. ElementAtOrDefault then returns null and
        // the grid keeps its shape.
        if (model.ShopConfigs is not { } config || config.Categories.ElementAtOrDefault(model.SelectedCategoryIndex) is not { } entry)
            return;

        var isVertical = config.Direction == ScrollType.Vertical;
        ShopItemGrid.ScrollType = isVertical ? ScrollType.Vertical : ScrollType.Horizontal;
        // The count is fixed across the scroll direction and the grid grows along it: a vertical
        // list fixes its columns, a horizontal one its rows.
        GridLayout.Constraint = isVertical ? ConstraintType.FixedColumnCount : ConstraintType.FixedRowCount;
        GridLayout.ConstraintCount = isVertical ? config.ColumnsOf(entry) : config.RowsOf(entry);

        var (before, after) = config.InternalPadding;
        // The configured pair serves both axes: (10, 20) becomes 10, 20, 10, 20.
        GridLayout.Padding = new Padding(before, after, before, after);
        GridLayout.Spacing = new Vector2(config.ExternalPadding.X, config.ExternalPadding.Y);
    }
}
