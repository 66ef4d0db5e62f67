/*
 * Holds the catalogue key and layer of a view.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[AlwaysLocal, StoredName(StoredNamespace + nameof(OpenTemplateAction))]
public sealed class OpenTemplateAction : RoomAction
{
    /// <summary>
    /// Needed even with UseRemoteConfig, since an empty key ends the action before the remote
    /// lookup.
    /// </summary>
    public string? CatalogKey;
    public UIConfig.FixedLayers Layer;
    public bool UseRemoteConfig;
    public string? CatalogRemoteConfigKey;
}
