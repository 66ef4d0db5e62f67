namespace Vyx2.Quests;

public enum ConditionState
{
    Met = 0,
    NotMet = 1,

    /// <summary>The quest does not exist, or the server does not know it.</summary>
    CannotBeDetermined = 2,

    /// <summary>No quest is set, so there is nothing to check.</summary>
    None = 3,
}
