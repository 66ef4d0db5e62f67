/*
 * Shows moderated content by opening the UGCPreview feature with the content id from the payload.
 */
using Vyx2.Creations;
using Vyx2.Features;
using Zephra.Flow;

namespace Vyx2.Flow;

public sealed class ModerationEventHandlerOverride : ModerationEventHandler
{
    /// <summary>
    /// The payload must be a ModerationUgcPayload.
    /// </summary>
    protected override void HandleShowContent(IModerationPayload? payload) => FeatureManager.Instance.OpenFeature(
        FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = ((ModerationUgcPayload)payload!).Model.ContentId });
}
