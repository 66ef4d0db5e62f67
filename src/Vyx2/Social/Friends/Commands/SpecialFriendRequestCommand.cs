/*
 * Carries out an action on the open label requests with one player, in the direction the derived
 * class chooses. Execute starts Run, which handles service errors around HandleAll. HandleAll
 * passes the account gate and Prepare, loads the requests from the service and gives the matching
 * ones to Handle.
 */
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>The base class of commands for an open request between the player and a friend, to become best friends or sweethearts.</summary>
public abstract class SpecialFriendRequestCommand(IProfile target, string label, SpecialRelationRequest direction) : ProfileCommand(target)
{
    protected string Label { get; } = label;

    protected static RelationshipManager Relationships => Managers.RelationshipManager;

    /// <summary>
    /// Judges by the relations held in the profile, without asking the service. If the list is
    /// null, the comparison with true makes the result false.
    /// </summary>
    public override bool CanExecute() => !IsSelf && Target.RelationshipState == RelationshipState.Approved
        && Target.LabelRelationObjects?.Exists(known => known.Label == Label && known.SpecialRelationRequestState == direction) == true;

    public override void Execute() => Run(SessionEnd).Detach("A request for a label stays open");

    /// <summary>Runs before the request is handled. Returns false if the command must not continue.</summary>
    protected virtual Task<bool> Prepare(CancellationToken ct) => Task.FromResult(true);

    /// <summary>
    /// Runs once for each matching request, one after another; an exception skips the rest.
    /// </summary>
    protected abstract Task Handle(LabelRequest request, CancellationToken ct);

    private async Task Run(CancellationToken ct)
    {
        try
        {
            await HandleAll(ct);
        }
        catch (ServiceException)
        {
            // If the request has meanwhile gone from the profile, for example because the friend
            // took it back, there is nothing left to report.
            if (CanExecute())
                ProfileMessages.ShowError();
        }
    }

    private async Task HandleAll(CancellationToken ct)
    {
        // The order matters: Prepare may open a question, so it runs only for a player who has
        // passed the gate.
        if (!await AccountGate.Pass(Wish.Friends, ct) || !await Prepare(ct))
            return;

        var service = Services.ProfileRelationshipService;
        var requests = direction == SpecialRelationRequest.RequestIn
            ? service.GetLabelRequestsBetweenOtherAndMe(Target.Id!, ct)
            : service.GetLabelRequestsBetweenMeAndOther(Target.Id!, ct);
        // The service is asked by player and not by label, so requests for the other label are
        // dropped here.
        foreach (var request in (await requests).Where(request => request.ProfileId == Target.Id && request.LabelResourceIdentifier == Label))
            await Handle(request, ct);
    }
}
