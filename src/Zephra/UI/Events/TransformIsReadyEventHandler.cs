namespace Zephra.UI;

public class TransformIsReadyEventHandler : IEventHandler<TransformIsReadyEvent>
{
    public void Execute(TransformIsReadyEvent e)
    {
        if (e.Type == TransformIsReadyEventType.ACTIVITY_BAR_VIP_BUTTON_CONTAINER_READY)
            HandleActivityBarVipButtonContainerReady(e.Transform);
    }

    /// <summary>A game without such buttons leaves the place empty.</summary>
    protected virtual void HandleActivityBarVipButtonContainerReady(Transform transform)
    {
    }
}
