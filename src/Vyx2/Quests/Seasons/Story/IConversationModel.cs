/*
 * Pages with the same Id form one conversation; SeasonalEventRepository collects them by it and
 * attaches them to the records that name it.
 */
namespace Vyx2.Quests.Seasons;

/// <summary>One page of a conversation. An answer that leads to page -1 ends the conversation.</summary>
public interface IConversationModel
{
    string? Id { get; }

    int PageId { get; }

    ConversationViewType Type { get; }

    string? ViewTemplateName { get; }

    ConversationViewLayout Layout { get; }

    string? Avatar { get; }

    string? Animation { get; }

    string? Title { get; }

    string? Text { get; }

    ConversationLocaleArgument LocaleArgument { get; }

    string? AcceptLocale { get; }

    string? DeclineLocale { get; }

    bool NextButton { get; }

    /// <summary>
    /// A page number within the same conversation, as are AcceptedPage and DeclinedPage.
    /// </summary>
    int NextPageId { get; }

    int AcceptedPage { get; }

    int DeclinedPage { get; }

    string? ShopId { get; }

    string[]? BoyTags { get; }

    string[]? GirlTags { get; }
}
