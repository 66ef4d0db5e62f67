namespace Vyx2.Rooms;

/// <summary>Plays an animation of a prop once and sets whether the prop can be used meanwhile.</summary>
public sealed class PropAnimationHandler
{
    private readonly RoomProp prop;
    private readonly string animationName;
    private readonly bool setBackInteractive;
    private readonly bool wasEnabled;
    private bool finished;

    public PropAnimationHandler(RoomProp prop, string animationName, bool interactive, bool setBackInteractive)
    {
        this.prop = prop;
        this.animationName = animationName;
        this.setBackInteractive = setBackInteractive;
        wasEnabled = prop.Enabled;
        prop.Enabled = interactive;
    }

    /// <summary>Plays the animation. The task ends with it, or when the prop is destroyed.</summary>
    public async Task PlayAndWait(CancellationToken token)
    {
        prop.PlayAnimation(animationName, loop: false, OnAnimationFinished);
        while (!finished && prop.IsAlive())
            await App.Loop.NextFrame(token);
    }

    private void OnAnimationFinished()
    {
        if (setBackInteractive)
            prop.Enabled = wasEnabled;
        finished = true;
    }
}
