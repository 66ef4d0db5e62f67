using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Finds out whether the player still has to register, or his parents have to agree. If the server does not answer, the result is true.</summary>
public sealed class UserNeedsRegistration : WaitingUnit
{
    private bool needsRegistration;

    public UserNeedsRegistration()
    {
        AddValueOutput("NeedsRegistration", () => needsRegistration);
        AddValueOutput("IsGuest", static () => AccountGate.StandingFor(Wish.Friends) == Standing.Guest);
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        needsRegistration = true;
        try
        {
            await AccountGate.BecomeSure(end);
            needsRegistration = !AccountGate.IsOpen(Wish.Friends);
        }
        catch (ServiceException e)
        {
            Report.Exception(e);
        }

        return Exit;
    }
}
