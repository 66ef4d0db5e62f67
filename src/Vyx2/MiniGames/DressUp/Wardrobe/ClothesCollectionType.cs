namespace Vyx2.MiniGames;

/// <summary>What hangs in the wardrobe of a contestant. Settings store the numbers.</summary>
public enum ClothesCollectionType
{
    /// <summary>What he came in.</summary>
    OwnedClothes = 0,

    /// <summary>What he was dealt for the round.</summary>
    GameClothes = 1,
}
