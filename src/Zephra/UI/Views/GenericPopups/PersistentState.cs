namespace Zephra.UI;

/// <summary>What a view outlives.</summary>
public enum PersistentState
{
    NOT_PERSISTANT = 0,
    PERSISTANT = 1,
    PERSISTANT_BUT_CLOSE_ON_LOGOUT = 2,
}
