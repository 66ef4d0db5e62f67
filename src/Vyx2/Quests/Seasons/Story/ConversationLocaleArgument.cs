namespace Vyx2.Quests.Seasons;

/// <summary>Values that can be inserted into a text of a conversation. The names are those that the server uses.</summary>
public enum ConversationLocaleArgument
{
    none = 0,
    username_key = 1,
    level_key = 2,
    xp_key = 3,
    soft_currency_key = 4,
    hard_currency_key = 5,

    /// <summary>The time that is left until the day in <see cref="ISeasonalEventModel.Until"/>.</summary>
    until_key = 6,

    /// <summary>The time that is left until the season ends.</summary>
    end_key = 7,
}
