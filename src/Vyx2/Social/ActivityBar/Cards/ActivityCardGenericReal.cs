namespace Vyx2.Social;

/// <summary>The generic card for an activity with data of its own.</summary>
public abstract class ActivityCardGenericReal<T> : ActivityCardGeneric
    where T : ActivityBarPayloadOverrideReal
{
    protected T? Activity => (T?)Payload;
}
