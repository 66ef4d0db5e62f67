using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Finds out which step of the registration the player has reached.</summary>
public sealed class GetRegistrationState : WaitingUnit
{
    private LegalProcessState state;

    public GetRegistrationState() => AddValueOutput("Registration State", () => state);

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        state = (await ServiceLocator.GetInstance<IPrivacyController>().GetPrivacyState(end)).LegalState.State;
        return Exit;
    }
}
