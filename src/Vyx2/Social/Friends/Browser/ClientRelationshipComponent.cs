/*
 * Offers accept and reject for an incoming label request, and cancel for an outgoing one.
 * OfferButtons decides this from the label given to SetLabel and the matching entry in the
 * profile's LabelRelationObjects.
 */
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows the buttons for answering a request for a best friendship or a sweetheart, instead of those for friend requests.</summary>
public sealed class ClientRelationshipComponent : RelationshipComponent
{
    private string? label;

    public void SetLabel(string? newLabel)
    {
        label = newLabel;
        SetupButtons();
    }

    public override void SetModel(Profile model)
    {
        base.SetModel(model);
        // The buttons depend on the state of the label relations, so they are set up again when
        // these change, for example after an answer.
        Binder!.Bind(nameof(model.LabelRelationObjects)).To(SetupButtons);
    }

    protected override void OfferButtons(Profile other)
    {
        // The commands below capture the local copy, so a later SetLabel does not change the label
        // of buttons already offered.
        if (label is not { } own || other.RelationshipState != RelationshipState.Approved)
            return;

        // Without an entry for the label the value is null, which matches no case, so no button is
        // offered.
        switch (other.LabelRelationObjects?.Find(known => known.Label == own)?.SpecialRelationRequestState)
        {
            case SpecialRelationRequest.RequestIn:
                Offer(AcceptRequest, () => new AcceptSpecialFriendRequestCommand(other, own));
                Offer(RejectRequest, () => new RejectSpecialFriendRequestCommand(other, own));
                break;
            case SpecialRelationRequest.RequestOut:
                Offer(CancelRequest, () => new CancelSpecialFriendRequestCommand(other, own));
                break;
        }
    }
}
