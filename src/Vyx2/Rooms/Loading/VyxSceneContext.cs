using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The entry point of a scene in which the player plays.</summary>
public abstract class VyxSceneContext : SceneContextBase
{
    private const float FadeSeconds = 1f;

    /// <summary>Fades out the scene's background music.</summary>
    protected override void OnUnloaded() => Managers.AudioManager.StopAmbientSound(FadeSeconds);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        DataModels.Get<SceneData>().SceneContext = this;
    }

    protected override void OnRemoved()
    {
        var scene = DataModels.Get<SceneData>();
        if (scene.SceneContext == this)
            scene.SceneContext = null;
        base.OnRemoved();
    }
}
