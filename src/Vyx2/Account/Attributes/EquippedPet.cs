namespace Vyx2.Account;

/// <summary>The pet that follows the player.</summary>
public sealed class EquippedPet
{
    public string? PetInventoryId { get; set; }

    /// <summary>What it does while nobody tells it otherwise.</summary>
    public string? PetAnimation { get; set; }
}
