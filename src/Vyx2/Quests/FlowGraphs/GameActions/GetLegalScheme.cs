using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Asks which law protects the player's data.</summary>
public sealed class GetLegalScheme : WaitingUnit
{
    private bool isCoppaUser;

    public GetLegalScheme() => AddValueOutput("IsCoppaUser", () => isCoppaUser);

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        isCoppaUser = false;
        try
        {
            var privacy = await ServiceLocator.GetInstance<IPrivacyController>().GetPrivacyState(end);
            isCoppaUser = privacy.LegalState.Policy.Scheme == LegalScheme.Coppa;
        }
        catch (ServiceException e)
        {
            Report.Exception(e);
        }

        return Exit;
    }
}
