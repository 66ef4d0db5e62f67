namespace Vyx2.Quests.Seasons;

/// <summary>A shop that takes the seasonal currency. The player can also exchange other currency for it here.</summary>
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
