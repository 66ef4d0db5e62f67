namespace Zephra.UI;

/// <summary>The subcategory tabs of a browser, below the tab of their category.</summary>
public sealed class BrowserSubcategoriesViewModel : ViewModel
{
    public List<BrowserSubCategoryConfig> Subcategories { get; private set => SetField(ref field, value); } = [];

    public BrowserSubcategoryPropertiesConfig? Layout { get; private set => SetField(ref field, value); }

    public string RendererAddress { get; private set => SetField(ref field, value); } = "";

    public int SelectedIndex { get; private set => SetField(ref field, value); }

    public bool HideWithOneSubcategory { get; private set => SetField(ref field, value, forcePropertyChange: true); }

    /// <summary>Receives the data provider of the subcategory that the player chooses.</summary>
    public ICommand<string>? ChangeSubCategoryCommand { get; set; }

    public BrowserSubcategoriesViewModel WithContext(BrowserConfigBase config, BrowserCategoryConfig category, int index)
    {
        Subcategories = category.SubCategories;
        Layout = config.SubcategoryPropertiesConfig;
        RendererAddress = config.SubCategoryRendererCatalogName;

        // What the view shows also depends on the number of tabs, so it is notified even if the value stays the same.
        HideWithOneSubcategory = category.HideWithOneSubcategory;
        SelectedIndex = Math.Max(0, index);
        return this;
    }
}
