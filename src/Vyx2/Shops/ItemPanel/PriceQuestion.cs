using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The first click on a price only asks, since the price stands where a hasty one goes.</summary>
public sealed class PriceQuestion
{
    /// <summary>A double click does not answer the question that its first half has asked.</summary>
    private const double SecondsToRead = 0.4;

    private const double SecondsToAnswer = 4;

    private double? askedAt;

    /// <summary>Whether nobody has answered in time. The price has to be shown again then.</summary>
    public bool IsOver => App.Clock.RealTime - askedAt > SecondsToAnswer;

    public void Forget() => askedAt = null;

    /// <summary>True for the click that buys.</summary>
    public bool TakeClick(ButtonUI price)
    {
        if (askedAt is not null)
            return App.Clock.RealTime - askedAt > SecondsToRead;

        askedAt = App.Clock.RealTime;
        price.SetText(Managers.LocalizationManager.Translate("VYX2_EDITOR_BUY_FOR", [price.GetText()]));
        return false;
    }
}
