namespace Vyx2.Shops;

/// <summary>The templates of one kind of cell. The pair is looked up by the name of its first template.</summary>
[Authored]
public sealed class ItemRendererPair
{
    public Template WebItemRenderer { get; init; } = null!;

    /// <summary>The template for phones and tablets; null if they use the first one too.</summary>
    public Template? MobileItemRenderer { get; init; }
}
