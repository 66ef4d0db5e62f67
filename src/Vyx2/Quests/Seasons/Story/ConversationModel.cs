/*
 * Holds one page of a conversation after SeasonalEventDataFactory has turned the server's names
 * into enums and its tag texts into arrays. The properties can be set only during initialization.
 */
namespace Vyx2.Quests.Seasons;

public sealed class ConversationModel : IConversationModel
{
    public string? Id { get; init; }

    public int PageId { get; init; }

    public ConversationViewType Type { get; init; }

    public string? ViewTemplateName { get; init; }

    public ConversationViewLayout Layout { get; init; }

    public string? Avatar { get; init; }

    public string? Animation { get; init; }

    public string? Title { get; init; }

    public string? Text { get; init; }

    public ConversationLocaleArgument LocaleArgument { get; init; }

    public string? AcceptLocale { get; init; }

    public string? DeclineLocale { get; init; }

    public bool NextButton { get; init; }

    /// <summary>
    /// Is 0 if not set here. The default of -1, which ends the conversation, comes from
    /// ConversationDTO.
    /// </summary>
    public int NextPageId { get; init; }

    public int AcceptedPage { get; init; }

    public int DeclinedPage { get; init; }

    public string? ShopId { get; init; }

    public string[]? BoyTags { get; init; }

    public string[]? GirlTags { get; init; }
}
