namespace Vyx2.Seasons;

/// <summary>Shows how much the player has of the season's currency.</summary>
public interface ISpecialCurrencyBarController
{
    void ShowActiveSpecialResourceBar();
}
