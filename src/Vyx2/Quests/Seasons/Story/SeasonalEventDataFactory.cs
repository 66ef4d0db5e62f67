/*
 * Both Create methods copy plain values and pass names through Parse or ParseTriggers. These rely
 * on IsName, which compares the parsed value's name with the text. So "1" is refused although it
 * parses to a value, and "normal" does not match Normal.
 */
namespace Vyx2.Quests.Seasons;

/// <summary>Converts the server's data to the story's records. A name that the game does not know is replaced by a default value.</summary>
public static class SeasonalEventDataFactory
{
    /// <summary>
    /// An unknown page type is treated as Normal. Tags are split at commas without trimming, and
    /// null tags stay null.
    /// </summary>
    public static IConversationModel Create(ConversationDTO dto) => new ConversationModel
    {
        Id = dto.Id,
        PageId = dto.PageId,
        Type = Parse(dto.Type, ConversationViewType.Normal),
        ViewTemplateName = dto.ViewTemplateName,
        Layout = Parse(dto.Layout, ConversationViewLayout.None),
        Avatar = dto.Avatar,
        Animation = dto.Animation,
        Title = dto.Title,
        Text = dto.Text,
        LocaleArgument = Parse(dto.LocaleArgument, ConversationLocaleArgument.none),
        AcceptLocale = dto.AcceptLocale,
        DeclineLocale = dto.DeclineLocale,
        NextButton = dto.NextButton,
        NextPageId = dto.NextPageId,
        AcceptedPage = dto.AcceptedPage,
        DeclinedPage = dto.DeclinedPage,
        ShopId = dto.ShopId,
        BoyTags = dto.BoyTags?.Split(','),
        GirlTags = dto.GirlTags?.Split(','),
    };

    /// <summary>
    /// An empty QuestAction is normal and skips Parse, which would log it. An empty Phase is
    /// logged. Triggers are null only if the text is empty; a text with only unknown names gives an
    /// empty list, and ConversationHandler reports a missing conversation only for null.
    /// </summary>
    public static ISeasonalEventModel Create(SeasonalEventDTO dto) => new SeasonalEventModel
    {
        QuestId = dto.QuestId,
        PrioritizedQuestId = dto.PrioritizedQuestId,
        Phase = Parse(dto.Phase, QuestPhase.None, "state"),
        Conversation = dto.Conversation,
        Item = dto.Item,
        ItemAnimation = dto.ItemAnimation,
        ItemContainer = dto.ItemContainer,
        Scene = dto.Scene,
        Exclamation = dto.Exclamation,
        QuestAction = string.IsNullOrEmpty(dto.QuestAction) ? QuestState.None : Parse(dto.QuestAction, QuestState.None, "questAction"),
        Triggers = string.IsNullOrEmpty(dto.Triggers) ? null : [.. ParseTriggers(dto.Triggers)],
        HostImage = dto.HostImage,
        HostLocale = dto.HostLocale,
        Until = dto.Until,
        GoesOn = dto.GoesOn,
        BeginsSeason = dto.BeginsSeason,
    };

    private static IEnumerable<SeasonalEventTriggerName> ParseTriggers(string triggers)
    {
        foreach (var name in triggers.Split(','))
        {
            // Names are not trimmed: "OpenSeasonalProgressView, OpenSeasonalHighscoreView" yields
            // only the first, as the second begins with a space.
            if (IsName<SeasonalEventTriggerName>(name, out var trigger))
                yield return trigger;
            else
                Log.Info("Failed to parse trigger: " + name);
        }
    }

    private static T Parse<T>(string? name, T fallback, string? reportedAs = null)
        where T : struct, Enum
    {
        if (IsName<T>(name, out var value))
            return value;

        // Without reportedAs, the fallback is used silently, as for the type and layout of a page.
        if (reportedAs is not null)
            Log.Info($"Failed to parse {reportedAs}: {name}");
        return fallback;
    }

    /// <summary>Whether the text is the name of an enum value. Numbers are not accepted.</summary>
    private static bool IsName<T>(string? name, out T value)
        where T : struct, Enum => Enum.TryParse(name, out value) && value.ToString() == name;
}
