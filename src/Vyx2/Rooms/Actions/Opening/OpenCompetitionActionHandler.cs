using Vyx2.Core;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>Opens the competition that a board shows. Other props, and a board that is still loading, open the latest one.</summary>
public sealed class OpenCompetitionActionHandler : ActionHandler<OpenCompetitionAction>
{
    protected override void Act()
    {
        if (roomViewer.TryGetPropFromId(propId, out var prop) && prop.SceneObject.GetInChildren<CompetitionScreen>()?.GetCompetitionId() is { Length: > 0 } id)
            FeatureManager.Instance.OpenFeature(FeatureType.Competitions, id);
        else
            FeatureManager.Instance.OpenFeature(FeatureType.Competitions);
        Finish();
    }
}
