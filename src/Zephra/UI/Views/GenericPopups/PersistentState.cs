namespace Zephra.UI;

/// <summary>Whether a view stays open when the scene changes or the player logs out.</summary>
public enum PersistentState
{
    NOT_PERSISTANT = 0,
    PERSISTANT = 1,
    PERSISTANT_BUT_CLOSE_ON_LOGOUT = 2,
}
