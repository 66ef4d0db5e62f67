using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Asks for confirmation after the first click on a price, because the price is easily clicked by accident.</summary>
public sealed class PriceQuestion
{
    public const string Words = "VYX2_EDITOR_BUY_FOR";

    /// <summary>Clicks within this time are ignored, so that a double click does not confirm the purchase.</summary>
    private const double SecondsToRead = 0.4;

    private const double SecondsToAnswer = 10;

    private double? askedAt;

    /// <summary>Whether the player has not answered in time. Then the button must show the price again.</summary>
    public bool IsOver => App.Clock.RealTime - askedAt > SecondsToAnswer;

    public void Forget() => askedAt = null;

    /// <summary>Handles a click on the price. Returns true if the click confirms the purchase.</summary>
    public bool TakeClick(ButtonUI price) => TakeClick(() => price.SetText(Managers.LocalizationManager.Translate(Words, [price.GetText()])));

    /// <param name="ask">Shows the question in place of the price.</param>
    public bool TakeClick(Action ask)
    {
        if (askedAt is not null)
            return App.Clock.RealTime - askedAt > SecondsToRead;

        askedAt = App.Clock.RealTime;
        ask();
        return false;
    }
}
