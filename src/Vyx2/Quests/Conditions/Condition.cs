namespace Vyx2.Quests;

/// <summary>A condition that depends on the player, for example on his quests. Objects in rooms are shown or hidden by it.</summary>
public abstract class Condition : ZephraBehaviour
{
    /// <summary>Raised when the result of the condition may have changed.</summary>
    public abstract event Action? StateChanged;

    public abstract Task<ConditionState> GetState(CancellationToken token);
}
