/*
 * Raises ModelUpdated only from Refresh, so whoever changes the item must call it.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class MusicItemRelation(ItemDescription itemDescription) : VYXItemRelation(itemDescription), IUpdatableModel
{
    public event Action? ModelUpdated;

    public void Refresh() => ModelUpdated?.Invoke();
}
