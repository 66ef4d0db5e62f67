using Vyx2.Account;

namespace Vyx2.Quests;

/// <summary>Finds out whether the player still has to register. If the server does not answer, the result is true.</summary>
public sealed class UserNeedsRegistration : WaitingUnit
{
    private bool needsRegistration;

    public UserNeedsRegistration()
    {
        AddValueOutput("NeedsRegistration", () => needsRegistration);
        AddValueOutput("IsGuest", static () => Current.Profile?.IsGuest() == true);
    }

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        needsRegistration = true;
        try
        {
            needsRegistration = !await DataModels.Get<UserStateModel>().IsUserRegistered(end);
        }
        catch (ServiceException e)
        {
            Report.Exception(e);
        }

        return Exit;
    }
}
