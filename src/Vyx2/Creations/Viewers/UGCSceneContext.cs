using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>The beginning of a scene that shows a creation.</summary>
public class UGCSceneContext : VyxSceneContext
{
    /// <summary>Null in a scene that only shows creations.</summary>
    public UGCEditor? Editor { get; private set; }

    public UGCViewer? Viewer { get; private set; }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        (Editor, Viewer) = (this.Get<UGCEditor>(), this.Get<UGCViewer>());
    }
}
