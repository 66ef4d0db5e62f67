namespace Vyx2.Rooms;

public abstract class PropAnimationActionHandler<T> : AsyncActionHandler<T>
    where T : PlayPropAnimationAction
{
    protected abstract int AnimatedPropId { get; }

    protected sealed override async Task Perform()
    {
        var finished = false;
        roomViewer.PlayPropAnimation(AnimatedPropId, action.Name ?? "", action.Looped, () => finished = true, action.ResetBeforePlaying);
        while (action.WaitToFinish && !finished && !Stopped)
            await App.Loop.EndOfFrame(RoomLifetime);
    }
}
