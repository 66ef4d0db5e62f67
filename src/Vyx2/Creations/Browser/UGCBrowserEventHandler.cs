using Vyx2.Core;

namespace Vyx2.Creations;

/// <summary>Reopens the competition when the player returns to the browser in which he was choosing an entry for it.</summary>
public sealed class UGCBrowserEventHandler : IEventHandler<UGCBrowserEvent>
{
    public void Execute(UGCBrowserEvent e)
    {
        if (e is not { Type: UGCBrowserEvent.EventType.BrowserReopened, Payload.ProviderData: CompetitionBrowserPayload competition })
            return;

        FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.Wardrobe);
        FeatureManager.Instance.OpenFeature(FeatureType.Competitions, competition.CompetitionId);
    }
}
