namespace Zephra.UI;

/// <summary>The subcategory tabs of a browser, below the tab of their category.</summary>
public sealed class BrowserSubcategoriesViewModel : ViewModel
{
    private List<BrowserSubCategoryConfig> subcategories = [];
    private BrowserSubcategoryPropertiesConfig? layout;
    private string rendererAddress = "";
    private int selectedIndex;
    private bool hideWithOneSubcategory;

    public List<BrowserSubCategoryConfig> Subcategories
    {
        get => subcategories;
        private set => SetField(ref subcategories, value);
    }

    public BrowserSubcategoryPropertiesConfig? Layout
    {
        get => layout;
        private set => SetField(ref layout, value);
    }

    public string RendererAddress
    {
        get => rendererAddress;
        private set => SetField(ref rendererAddress, value);
    }

    public int SelectedIndex
    {
        get => selectedIndex;
        private set => SetField(ref selectedIndex, value);
    }

    public bool HideWithOneSubcategory
    {
        get => hideWithOneSubcategory;
        private set => SetField(ref hideWithOneSubcategory, value, forcePropertyChange: true);
    }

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
