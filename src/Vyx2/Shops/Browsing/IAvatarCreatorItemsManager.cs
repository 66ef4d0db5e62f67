using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Knows what new avatars can wear.</summary>
public interface IAvatarCreatorItemsManager
{
    Task<IReadOnlyList<IItemRelation>> GetAvatarCreatorItems(CancellationToken token);
}
