namespace Zephra.UI;

public class TransformIsReadyEventHandler : IEventHandler<TransformIsReadyEvent>
{
    public void Execute(TransformIsReadyEvent e)
    {
        if (e.Type == TransformIsReadyEventType.ACTIVITY_BAR_VIP_BUTTON_CONTAINER_READY)
            HandleActivityBarVipButtonContainerReady(e.Transform);
    }

    /// <summary>Fills the container; a game without such a button leaves it empty.</summary>
    protected virtual void HandleActivityBarVipButtonContainerReady(Transform transform)
    {
    }
}
