namespace Zephra.Creations;

/// <summary>The player wants to make a creation of the type that the browser shows.</summary>
public sealed class CreateNewUgcEvent(string selectedCategory) : EventBase
{
    public string SelectedCategory { get; } = selectedCategory;
}
