namespace Vyx2.Account;

/// <summary>Gives the controller of the scene before the sign-in; null while the player is not in that scene.</summary>
public static class CurrentLoginFlowController
{
    private static readonly StaticState<LoginFlowController?> Current = new(() => null);
    private static readonly StaticState<Action?> Changed = new(() => null);

    public static event Action OnLoginFlowControllerChanged
    {
        add => Changed.Value += value;
        remove => Changed.Value -= value;
    }

    public static LoginFlowController? Value
    {
        get => Current.Value.OrNull();
        set
        {
            Current.Value = value;
            Receivers.Tell(Changed.Value, static receiver => receiver());
        }
    }
}
