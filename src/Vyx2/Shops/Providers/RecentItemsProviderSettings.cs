/*
 * Tells RecentItemsProvider which tag's recent items to request.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class RecentItemsProviderSettings : IProviderSettings
{
    public string TagId { get; init; } = "";
}
