namespace Zephra.Analytics;

public static class SessionEndType
{
    public const string APPLICATION_QUIT = "application_quit";
    public const string LOGOUT = "logout";
}
