/*
 * Is fulfilled while ExperienceLevels.HasNext holds, which includes an empty level list.
 */
using Vyx2.Core;

namespace Vyx2.Rewards;

public sealed class LoggedInUserHasNextLevel : RequirementBase
{
    public override bool IsFulfilled() => DataModels.Get<ExperienceLevels>().HasNext;
}
