namespace Zephra.Social;

/// <summary>The list that the player has chosen has nobody in it.</summary>
public sealed class BrowserSelectionEmptyEvent(string selectedCategory, string selectedSubcategory) : EventBase
{
    public string SelectedCategory { get; } = selectedCategory;

    public string SelectedSubcategory { get; } = selectedSubcategory;
}
