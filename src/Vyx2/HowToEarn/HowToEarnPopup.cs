namespace Vyx2.HowToEarn;

/// <summary>Tells the player how he gets coins, fame and diamonds.</summary>
public static class HowToEarnPopup
{
    public static void Open(CategoryType category) => throw new NotImplementedException();
}
