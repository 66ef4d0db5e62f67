namespace Zephra.Core;

/// <summary>Another page for an article on one platform.</summary>
[Authored]
public sealed class HelpDeskArticleOverride
{
    public string Id { get; set; } = "";

    public string Value { get; set; } = "";
}
