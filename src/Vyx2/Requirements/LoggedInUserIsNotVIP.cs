/*
 * Fulfilled if the current profile is not a member's, or if there is no profile.
 */
using Vyx2.Flow;

namespace Vyx2.Requirements;

public sealed class LoggedInUserIsNotVIP : RequirementBase
{
    public override bool IsFulfilled() => Current.Profile?.IsMember != true;
}
