using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The tabs of an open shop with their subcategories, and the current selection.</summary>
public sealed class ShopTabs(Action<ShopCategoryModel> categoryClicked, Action<ShopCategoryModel> subCategoryClicked)
{
    /// <summary>Always the same list object, which is refilled when the tabs are built.</summary>
    public List<ShopCategoryModel> Categories { get; } = [];

    public ShopCategoryModel? Selected { get; private set; }

    public ShopCategoryModel? SelectedSub { get; private set; }

    public IDataProvider? SelectedProvider => (SelectedSub ?? Selected)?.DataProvider;

    /// <summary>The colours offered for the items of a tab without colours of its own.</summary>
    public static ColorPalette[] DefaultPalettes() =>
        [.. Managers.ColorPaletteManager.GetPalettes(GameConfig.Instance.DefaultColorPaletteIds).OfType<ColorPalette>()];

    public static void ThrowIfUnusable([System.Diagnostics.CodeAnalysis.NotNull] ShopConfig? shopConfig)
    {
        ArgumentNullException.ThrowIfNull(shopConfig);
        if (shopConfig.Categories is null or [])
            throw new ArgumentException($"ShopConfig {shopConfig.Name} needs at least one category to be valid", nameof(shopConfig.Categories));
    }

    /// <summary>Creates the tabs and subcategories; those without any items are left out.</summary>
    public Task Build(ShopConfig shopConfig, ShopModel shopModel, CancellationToken ct)
    {
        Categories.Clear();
        return AddCategories(shopConfig.Categories, Categories);

        async Task AddCategories(IEnumerable<SubCategory> entries, List<ShopCategoryModel> target)
        {
            foreach (var entry in entries)
            {
                if (string.IsNullOrEmpty(entry.DataProviderType))
                    throw new ArgumentException($"A category in ShopConfig {shopConfig.Name} is missing a data provider asset", nameof(entry.DataProviderType));

                var provider = entry.CreateProvider(shopModel);
                if (!entry.AlwaysShow && !await MayHaveData(provider, ct))
                    continue;

                var model = new ShopCategoryModel
                {
                    Category = entry,
                    DataProvider = provider,
                    ExecuteOnClick = entry is Category ? categoryClicked : subCategoryClicked,
                };
                if (entry is Category category)
                    await AddCategories(category.SubCategories, model.SubCategories);
                target.Add(model);
            }

            ct.ThrowIfCancellationRequested();
        }
    }

    /// <summary>Whether the tab should be shown. Gives true if the request fails: the tab itself then reports that its items are missing.</summary>
    private static async Task<bool> MayHaveData(IDataProvider provider, CancellationToken ct)
    {
        try
        {
            return await provider.HasData(ct);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
            return true;
        }
    }

    /// <summary>Selects a tab together with its first subcategory.</summary>
    public void Select(ShopCategoryModel? category)
    {
        Selected?.Selected = false;
        Selected = category;
        category?.Selected = true;
        SelectSub(category?.SubCategories.FirstOrDefault());
    }

    public void SelectSub(ShopCategoryModel? subCategory)
    {
        SelectedSub?.Selected = false;
        SelectedSub = subCategory;
        subCategory?.Selected = true;
    }
}
