/*
 * Picks the animation cell by whether the item is owned or free; other models, including null,
 * give null.
 */
namespace Vyx2.Shops;

public static class ArtbookEditAnimationsRendererFactory
{
    public static Type? GetRendererTypeBasedOnModel(object? model) => model switch
    {
        VYXItemRelation item => item.IsOwnedOrFree() ? typeof(ArtbookAnimationRendererOwned) : typeof(ArtbookAnimationRendererUnowned),
        _ => null,
    };
}
