namespace Vyx2.MiniGames;

/// <summary>The clothes that a contestant can choose from. The numbers are stored in configurations.</summary>
public enum ClothesCollectionType
{
    /// <summary>The clothes that the contestant wore when he joined.</summary>
    OwnedClothes = 0,

    /// <summary>The garments that the game offers in this round.</summary>
    GameClothes = 1,
}
