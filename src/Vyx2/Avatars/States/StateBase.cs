namespace Vyx2.Avatars;

/// <summary>Something that an avatar's body does until it does something else.</summary>
public abstract class StateBase
{
    /// <summary>Waits until this one has left.</summary>
    public StateBase? NextState { get; set; }

    public StatePhase CurrentPhase { get; set; }

    public AvatarStateMachineController? StateMachineController { get; set; }

    public Action<StateBase>? FinishedCallback { get; set; }

    protected AvatarController Avatar => StateMachineController!.AvatarController;

    public virtual void OnTransitionIn()
    {
    }

    public virtual void OnUpdate()
    {
    }

    /// <summary>Called each frame until the state has ended.</summary>
    public virtual void OnTransitionOut()
    {
    }

    public virtual void StateEnded()
    {
        StateMachineController?.OnCurrentStateEnded();
        CleanUp();
    }

    protected void CleanUp()
    {
        StateMachineController = null;
        FinishedCallback = null;
        NextState = null;
    }
}
