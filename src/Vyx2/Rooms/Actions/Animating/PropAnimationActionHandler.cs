namespace Vyx2.Rooms;

public abstract class PropAnimationActionHandler<T> : AsyncActionHandler<T>
    where T : PlayPropAnimationAction
{
    protected abstract int AnimatedPropId { get; }

    protected virtual void Play() => roomViewer.PlayPropAnimation(AnimatedPropId, action.Name ?? "", action.Looped, callback: null, action.ResetBeforePlaying);

    protected sealed override async Task Perform()
    {
        Play();

        // Two players who have clicked a thing at once both use it. The animation of the second one ends that of the first.
        var playing = roomViewer.TryGetPropFromId(AnimatedPropId, out var prop) ? prop.Playing : Task.CompletedTask;
        while (action.WaitToFinish && !playing.IsCompleted && !Stopped)
            await App.Loop.EndOfFrame(RoomLifetime);
    }
}
