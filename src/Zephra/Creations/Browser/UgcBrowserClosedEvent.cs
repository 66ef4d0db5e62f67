/*
 * Carries the category and subcategory that were active when the browser's view model was
 * disposed.
 */
namespace Zephra.Creations;

public sealed class UgcBrowserClosedEvent(string selectedCategory, string selectedSubcategory) : EventBase
{
    public string SelectedCategory { get; } = selectedCategory;

    public string SelectedSubcategory { get; } = selectedSubcategory;
}
