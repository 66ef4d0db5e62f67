using Zephra.Commerce;

namespace Vyx2.Shop;

/// <summary>Knows what new avatars can wear.</summary>
public interface IAvatarCreatorItemsManager
{
    Task<IReadOnlyList<IItemRelation>> GetAvatarCreatorItems(CancellationToken token);
}
