/*
 * Receives a page as the server sends it, with enum values as names and tags as comma-separated
 * text. SeasonalEventDataFactory converts it to a ConversationModel.
 */
namespace Vyx2.Quests.Seasons;

/// <summary>A page of a conversation in the server's format.</summary>
public sealed class ConversationDTO
{
    public string? Id { get; init; }

    public int PageId { get; init; }

    public string? Type { get; init; }

    public string? ViewTemplateName { get; init; }

    public string? Layout { get; init; }

    public string? Avatar { get; init; }

    public string? Animation { get; init; }

    public string? Title { get; init; }

    public string? Text { get; init; }

    public string? LocaleArgument { get; init; }

    public string? AcceptLocale { get; init; }

    public string? DeclineLocale { get; init; }

    public bool NextButton { get; init; }

    /// <summary>
    /// Without a value from the server, the next page is -1 and the conversation ends.
    /// </summary>
    public int NextPageId { get; init; } = -1;

    /// <summary>
    /// An accepted page that is left out leads to page 1, while a declined one ends the
    /// conversation.
    /// </summary>
    public int AcceptedPage { get; init; } = 1;

    public int DeclinedPage { get; init; } = -1;

    public string? ShopId { get; init; }

    public string? BoyTags { get; init; }

    public string? GirlTags { get; init; }
}
