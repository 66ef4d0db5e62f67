/*
 * Asks the privacy controller for the player's legal state and keeps the answer in a field, which
 * the value output reads whenever it is asked.
 */
using Zephra.Account;

namespace Vyx2.Quests;

/// <summary>Finds out which privacy law applies to the player.</summary>
public sealed class GetLegalScheme : WaitingUnit
{
    private bool isCoppaUser;

    public GetLegalScheme() => AddValueOutput("IsCoppaUser", () => isCoppaUser);

    protected override async Task<ControlOutput?> Run(CancellationToken end)
    {
        // Cleared first, so a failed request gives false, not the result of an earlier run.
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
