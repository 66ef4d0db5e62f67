/*
 * Keeps SceneData.SceneContext pointing at the scene that was initialized last.
 */
using Vyx2.ChatRoom;
using Zephra.Scenes;
using Zephra.Session;

namespace Vyx2.Flow;

/// <summary>The beginning of a scene in which the player plays.</summary>
public abstract class VyxSceneContext : SceneContextBase
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        DataModels.Get<SceneData>().SceneContext = this;
    }

    protected override void OnRemoved()
    {
        var scene = DataModels.Get<SceneData>();
        // The next scene may have entered itself already; clearing without this check would wipe
        // out its entry.
        if (scene.SceneContext == this)
            scene.SceneContext = null;
        base.OnRemoved();
    }
}
