namespace Zephra.Core;

/// <summary>Replaces the page of a help article on one platform.</summary>
[Authored]
public sealed class HelpDeskArticleOverride
{
    public string Id { get; set; } = "";

    public string Value { get; set; } = "";
}
