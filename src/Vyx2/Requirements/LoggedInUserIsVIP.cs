/*
 * Fulfilled only if there is a current profile and it is a member's.
 */
using Vyx2.Flow;

namespace Vyx2.Requirements;

public sealed class LoggedInUserIsVIP : RequirementBase
{
    public override bool IsFulfilled() => Current.Profile?.IsMember == true;
}
