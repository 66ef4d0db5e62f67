namespace Zephra.Social;

/// <summary>Marks the payloads of an <see cref="ActivityBarEvent"/>.</summary>
public interface IActivityBarPayload;
