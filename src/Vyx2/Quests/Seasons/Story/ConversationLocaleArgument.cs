namespace Vyx2.Quests.Seasons;

/// <summary>What stands in the place that a text leaves open. The service writes these names.</summary>
public enum ConversationLocaleArgument
{
    none = 0,
    username_key = 1,
    level_key = 2,
    xp_key = 3,
    soft_currency_key = 4,
    hard_currency_key = 5,

    /// <summary>How long it is until the day from which the record does not fit any more.</summary>
    until_key = 6,
}
