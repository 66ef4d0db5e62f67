namespace Vyx2.Shops;

/// <summary>The templates of one kind of cell. It is found by the name of the first.</summary>
[Authored]
public sealed class ItemRendererPair
{
    public Template WebItemRenderer { get; init; } = null!;

    /// <summary>For phones and tablets, where they need another.</summary>
    public Template? MobileItemRenderer { get; init; }
}
