namespace Zephra.UI;

/// <summary>The player goes to another category. The first time there is no previous one.</summary>
public sealed class BrowserCategoryChangeEvent(string browserType, string currentCategory, string previousCategory) : EventBase
{
    public string BrowserType { get; } = browserType;

    public string CurrentCategory { get; } = currentCategory;

    public string PreviousCategory { get; } = previousCategory;
}
