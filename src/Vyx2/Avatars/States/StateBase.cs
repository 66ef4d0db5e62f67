namespace Vyx2.Avatars;

/// <summary>A state of an avatar's body, such as standing, walking or playing an emote.</summary>
public abstract class StateBase
{
    /// <summary>The state that begins when this one has ended.</summary>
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

    /// <summary>Called in each frame after the state was asked to end, until it has ended.</summary>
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
