namespace Zephra.UI;

/// <summary>The category tabs of a browser.</summary>
public sealed class BrowserCategoriesViewModel : ViewModel
{
    private List<BrowserCategoryConfig> categories = [];
    private BrowserCategoryPropertiesConfig? layout;
    private string rendererAddress = "";
    private int selectedIndex = -1;

    public List<BrowserCategoryConfig> Categories
    {
        get => categories;
        private set => SetField(ref categories, value);
    }

    public BrowserCategoryPropertiesConfig? Layout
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

    /// <summary>Receives the content type of the category that the player chooses.</summary>
    public ICommand<string>? ChangeCategoryCommand { get; set; }

    public BrowserCategoriesViewModel WithContext(BrowserConfigBase config, int index)
    {
        Categories = config.Categories;
        Layout = config.CategoryPropertiesConfig;
        RendererAddress = config.CategoryRendererCatalogName;
        SelectedIndex = index;
        return this;
    }
}
