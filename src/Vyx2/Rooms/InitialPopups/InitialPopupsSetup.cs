using Vyx2.Account;

namespace Vyx2.Rooms;

public static class InitialPopupsSetup
{
    /// <summary>Schedules the popups for the next player who signs in.</summary>
    public static void Initialize()
    {
        InitialPopupsProcess.ForgetLastRun();
        PostChatroomLoginProcessQueue.Instance.EnqueueForInitialization(new InitialPopupsProcess());
        PostChatroomLoginProcessQueue.Instance.EnqueueForInitialization(new InitialMandatoryPopupsProcess());
    }
}
