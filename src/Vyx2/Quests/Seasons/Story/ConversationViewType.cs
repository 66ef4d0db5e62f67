namespace Vyx2.Quests.Seasons;

/// <summary>The kinds of pages in a conversation.</summary>
public enum ConversationViewType
{
    None = 0,
    Normal = 1,
    Reward = 2,
    ItemReward = 3,
    Shop = 4,
    SpecialCurrencyShop = 5,
}
