namespace Zephra.UI;

public class SceneEventHandler : IEventHandler<SceneEvent>
{
    public void Execute(SceneEvent e)
    {
        if (e.Type == SceneEventType.CHANGE_SCENE)
            HandleChangeScene(e);
    }

    /// <summary>Whoever waits for a scene that this build does not have would wait for ever; the player sees the error scene instead.</summary>
    protected virtual void HandleChangeScene(SceneEvent e)
    {
        Managers.SceneManager.ChangeTo(e.ScneneId, reloadIfSameAsCurrent: false);
        if (!App.Scenes.Has(e.ScneneId))
            Managers.SceneManager.ChangeTo(GameConfig.Instance.ErrorSceneName, reloadIfSameAsCurrent: false);
    }
}
