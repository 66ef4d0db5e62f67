/*
 * Without a profile the comparison yields false, so nobody counts as member.
 */
using Vyx2.Account;

namespace Vyx2.Core;

public sealed class LoggedInUserIsVIP : RequirementBase
{
    public override bool IsFulfilled() => Current.Profile?.IsMember == true;
}
