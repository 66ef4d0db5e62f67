namespace Vyx2.Account;

/// <summary>The pet that follows the player.</summary>
public sealed class EquippedPet
{
    public string? PetInventoryId { get; set; }

    /// <summary>The animation that the pet plays by default.</summary>
    public string? PetAnimation { get; set; }
}
