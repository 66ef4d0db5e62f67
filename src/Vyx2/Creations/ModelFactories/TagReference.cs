namespace Vyx2.Creations;

/// <summary>Gives the number of a shop's tag a name that settings can use.</summary>
public sealed class TagReference : ConfigAsset
{
    public string Id { get; set; } = "";
}
