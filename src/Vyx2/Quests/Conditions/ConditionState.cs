namespace Vyx2.Quests;

public enum ConditionState
{
    Met = 0,
    NotMet = 1,

    /// <summary>The quest is missing, or the service does not keep it.</summary>
    CannotBeDetermined = 2,

    /// <summary>There is nothing to judge.</summary>
    None = 3,
}
