/*
 * Holds the state that a view of the category tabs can bind to. The browser's view model fills it
 * through WithContext, attaches the command and later moves the selection.
 */
namespace Zephra.UI;

/// <summary>The category tabs of a browser.</summary>
public sealed class BrowserCategoriesViewModel : ViewModel
{
    /// <summary>
    /// This is the configuration's own list, not a copy.
    /// </summary>
    public List<BrowserCategoryConfig> Categories { get; private set => SetField(ref field, value); } = [];

    public BrowserCategoryPropertiesConfig? Layout { get; private set => SetField(ref field, value); }

    public string RendererAddress { get; private set => SetField(ref field, value); } = "";

    /// <summary>
    /// Stays -1 until WithContext runs; a later click moves it without a new WithContext call.
    /// </summary>
    public int SelectedIndex { get; internal set => SetField(ref field, value); } = -1;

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
