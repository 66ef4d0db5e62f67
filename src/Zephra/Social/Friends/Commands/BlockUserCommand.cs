/*
 * Blocks the target directly through the relationship manager, unless it is oneself or already
 * blocked.
 */
namespace Zephra.Social;

public sealed class BlockUserCommand(IProfile target) : ProfileCommand(target)
{
    public override bool CanExecute() => !IsSelf && !Target.RelationshipState.IsBlocked();

    public override void Execute() => Managers.RelationshipManager.BlockProfile(Target.Id);
}
