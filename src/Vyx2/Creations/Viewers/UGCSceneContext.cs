using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>The context of a scene that shows a creation; it finds the scene's viewer and editor.</summary>
public class UGCSceneContext : VyxSceneContext
{
    /// <summary>The scene's editor; null if the scene only shows creations.</summary>
    public UGCEditor? Editor { get; private set; }

    public UGCViewer? Viewer { get; private set; }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        (Editor, Viewer) = (this.Get<UGCEditor>(), this.Get<UGCViewer>());
    }
}
