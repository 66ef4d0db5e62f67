namespace Vyx2.Rewards;

/// <summary>Lets the player claim what waits for him.</summary>
public interface ICollectsScreens
{
    /// <summary>Does nothing for a type that has no screen.</summary>
    void ShowCollects(string? collectsType);
}
