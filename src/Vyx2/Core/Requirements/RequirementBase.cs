namespace Vyx2.Core;

/// <summary>A condition for showing a piece of content.</summary>
public class RequirementBase : ConfigAsset
{
    public virtual bool IsFulfilled() => throw new NotImplementedException("Must Override!");
}
