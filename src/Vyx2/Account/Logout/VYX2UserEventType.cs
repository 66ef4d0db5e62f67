namespace Vyx2.Account;

public enum VYX2UserEventType
{
    REQUEST_LOGOUT = 0,

    /// <summary>Another player of this machine wants his turn.</summary>
    LET_SOMEBODY_ELSE_PLAY = 1,
}
