/*
 * Opens the preview with a list copied from the handle; the event's index must lie within it, and
 * RequestMoreData goes along for further creations.
 */
using Vyx2.Core;
using Zephra.Creations;

namespace Vyx2.Creations;

public sealed class UgcViewerOpenEventHandlerOverride : IEventHandler<UgcViewerOpenEvent>
{
    public void Execute(UgcViewerOpenEvent e)
    {
        List<UgcInfo> creations = [.. e.Handle.Data.Cast<UgcInfo>()];
        FeatureManager.Instance.OpenFeature(
            FeatureType.UGCPreview, new UGCPreviewPayload { CurrentUgcModel = creations[e.Index], UgcModels = creations, LoadMore = e.Handle.RequestMoreData });
    }
}
