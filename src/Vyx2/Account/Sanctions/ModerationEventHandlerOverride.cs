/*
 * Opens the preview of the content that a moderation event names, passing on only the content id
 * of its model.
 */
using Vyx2.Core;
using Vyx2.Creations;
using Zephra.Account;

namespace Vyx2.Account;

public sealed class ModerationEventHandlerOverride : ModerationEventHandler
{
    protected override void HandleShowContent(IModerationPayload? payload) => FeatureManager.Instance.OpenFeature(
        FeatureType.UGCPreview, new UGCPreviewPayload { UgcId = ((ModerationUgcPayload)payload!).Model.ContentId });
}
