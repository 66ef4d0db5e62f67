namespace Zephra.UI;

public class SceneEventHandler : IEventHandler<SceneEvent>
{
    public void Execute(SceneEvent e)
    {
        if (e.Type == SceneEventType.CHANGE_SCENE)
            HandleChangeScene(e);
    }

    /// <summary>Changes the scene. If this build does not have the scene, the player sees the error scene instead of waiting for ever.</summary>
    protected virtual void HandleChangeScene(SceneEvent e)
    {
        Managers.SceneManager.ChangeTo(e.ScneneId, reloadIfSameAsCurrent: false);
        if (!App.Scenes.Has(e.ScneneId))
            Managers.SceneManager.ChangeTo(GameConfig.Instance.ErrorSceneName, reloadIfSameAsCurrent: false);
    }
}
