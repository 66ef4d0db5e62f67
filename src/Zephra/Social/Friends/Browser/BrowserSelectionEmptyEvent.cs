namespace Zephra.Social;

/// <summary>Published when the list that the player has selected turns out to be empty.</summary>
public sealed class BrowserSelectionEmptyEvent(string selectedCategory, string selectedSubcategory) : EventBase
{
    public string SelectedCategory { get; } = selectedCategory;

    public string SelectedSubcategory { get; } = selectedSubcategory;
}
