namespace Vyx2.Shops;

/// <summary>Tells the player how he gets coins, fame and diamonds.</summary>
public interface IHowToEarnPopup
{
    void Open(CategoryType category);
}
