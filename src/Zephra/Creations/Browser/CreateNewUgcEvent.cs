namespace Zephra.Creations;

/// <summary>The player wants to make something of the kind that the browser shows.</summary>
public sealed class CreateNewUgcEvent(string selectedCategory) : EventBase
{
    public string SelectedCategory { get; } = selectedCategory;
}
