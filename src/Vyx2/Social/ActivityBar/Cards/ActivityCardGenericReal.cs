namespace Vyx2.Social;

/// <summary>The base class for generic cards whose activities have data of their own.</summary>
public abstract class ActivityCardGenericReal<T> : ActivityCardGeneric
    where T : ActivityBarPayloadOverrideReal
{
    protected T? Activity => (T?)Payload;
}
