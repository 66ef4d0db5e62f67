/*
 * Turns a click on a category into a call that shows its content. The view's event leads to
 * ShowCategory, which remembers the id and hands it to the controller with the parent for the
 * content; setting SelectedCategoryId takes the same path. The controller is looked up on first
 * use, unless one was set before.
 */
namespace Zephra.UI;

/// <summary>Shows the content of a category when the category is clicked.</summary>
public sealed class ContentSelector : Component
{
    private IContentController? contentController;
    private string selectedCategoryId = "";

    [Authored]
    public ItemRendererView CategoryView { get; private set; } = null!;

    [Authored]
    private Transform ContentContainer { get; set; } = null!;

    /// <summary>The controller that shows the content; by default the one on the same object.</summary>
    [NotAuthored]
    public IContentController? ContentController
    {
        get
        {
            contentController ??= this.Get<IContentController>();
            if (contentController is null)
                Log.Error("A selector has nothing that gives it its views");
            return contentController;
        }
        set => contentController = value;
    }

    [NotAuthored]
    public string SelectedCategoryId
    {
        get => selectedCategoryId;
        set => ShowCategory(value);
    }

    public void ShowCategory(string id)
    {
        selectedCategoryId = id;
        ContentController?.Show(id, ContentContainer);
    }

    protected override void OnCreated() => CategoryView.RendererClicked += OnCategoryClicked;

    protected override void OnRemoved()
    {
        CategoryView.RendererClicked -= OnCategoryClicked;
        // Reads the field instead of the property, so that removal does not search for a
        // controller or log an error if none was used.
        contentController?.Dispose();
    }

    private void OnCategoryClicked(IItemRenderer sender, ItemRendererEventArgs e) => ShowCategory(e.Id);
}
