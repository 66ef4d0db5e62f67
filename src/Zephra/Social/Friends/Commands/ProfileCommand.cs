using Zephra.Account;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>An action of the player on another player. Whether it is possible is checked again whenever the other's profile changes.</summary>
public abstract class ProfileCommand : Command
{
    protected ProfileCommand(IProfile target)
    {
        Target = target;
        target.PropertyChanged += (_, _) => RaiseCanExecuteChanged();
    }

    public IProfile Target { get; }

    protected bool IsSelf => Target.Id == ServiceHelper.CurrentProfileId;

    protected static CancellationToken SessionEnd => DataModels.Get<UserSession>().CancellationToken;

    protected bool IsLabelRequestMatch(SpecialRelationRequest request) =>
        Target.LabelRelationObjects?.Exists(label => label.SpecialRelationRequestState == request) == true;

    protected void Publish(RelationshipEventType type) => ServiceLocator.GetInstance<IEventBus>().Publish(new RelationshipEvent(type, Target.Id));
}
