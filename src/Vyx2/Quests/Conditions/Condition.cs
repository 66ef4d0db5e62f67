namespace Vyx2.Quests;

/// <summary>Something in the world that depends on the player.</summary>
public abstract class Condition : ZephraBehaviour
{
    /// <summary>The answer may be another one now.</summary>
    public abstract event Action? StateChanged;

    public abstract Task<ConditionState> GetState(CancellationToken token);
}
