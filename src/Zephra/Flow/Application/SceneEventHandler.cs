/*
 * Answers CHANGE_SCENE events by changing the scene and ignores other types; subclasses can
 * replace the change itself.
 */
namespace Zephra.Flow;

public class SceneEventHandler : IEventHandler<SceneEvent>
{
    public void Execute(SceneEvent e)
    {
        if (e.Type == SceneEventType.CHANGE_SCENE)
            HandleChangeScene(e);
    }

    /// <summary>
    /// Asking for the scene that is already current does not reload it.
    /// </summary>
    protected virtual void HandleChangeScene(SceneEvent e) => Managers.SceneManager.ChangeTo(e.ScneneId, reloadIfSameAsCurrent: false);
}
