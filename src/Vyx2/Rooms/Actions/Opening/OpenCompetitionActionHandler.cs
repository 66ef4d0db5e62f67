using Vyx2.Core;
using Vyx2.Creations;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Opens the competition that a board shows; other props open the latest one.</summary>
public sealed class OpenCompetitionActionHandler : ActionHandler<OpenCompetitionAction>
{
    protected override void Act()
    {
        if (!roomViewer.TryGetPropFromId(propId, out var prop) || prop.SceneObject.GetInChildren<CompetitionScreen>() is not { } board)
            FeatureManager.Instance.OpenFeature(FeatureType.Competitions);
        else if (board.GetCompetitionId() is { Length: > 0 } id)
            FeatureManager.Instance.OpenFeature(FeatureType.Competitions, id);
        else
            GenericPopupHelper.ShowPopup("VYX2_SOMETHINGWENTWRONG", "VYX2_PLEASETRYLATER", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        Finish();
    }
}
