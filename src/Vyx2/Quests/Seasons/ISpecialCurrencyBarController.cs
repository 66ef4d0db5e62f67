namespace Vyx2.Quests;

/// <summary>Shows how much the player has of the season's currency.</summary>
public interface ISpecialCurrencyBarController
{
    void ShowActiveSpecialResourceBar();
}
