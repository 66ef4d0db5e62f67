namespace Vyx2.Account;

public enum VYX2UserEventType
{
    REQUEST_LOGOUT = 0,
}
