namespace Vyx2.Core;

/// <summary>A condition under which content shows something.</summary>
public class RequirementBase : ConfigAsset
{
    public virtual bool IsFulfilled() => throw new NotImplementedException("Must Override!");
}
