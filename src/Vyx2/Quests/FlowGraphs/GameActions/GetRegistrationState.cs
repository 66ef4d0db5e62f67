using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Asks how far the player has come with his registration.</summary>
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
