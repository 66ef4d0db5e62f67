namespace Vyx2.Quests.Seasons;

/// <summary>A shop for the season's currency, where the player can also get more of it.</summary>
public sealed class ConversationSpecialShopView : ConversationShopView
{
    [Authored]
    private Transform ExchangeButtonContainer { get; set; } = null!;

    [Authored]
    private Template ExchangeButtonTemplate { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ExchangeButtonTemplate.Instantiate(ExchangeButtonContainer);
    }
}
