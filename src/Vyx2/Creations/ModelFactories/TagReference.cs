namespace Vyx2.Creations;

/// <summary>Names the id of a shop's tag, so that settings can refer to it.</summary>
public sealed class TagReference : ConfigAsset
{
    public string Id { get; set; } = "";
}
