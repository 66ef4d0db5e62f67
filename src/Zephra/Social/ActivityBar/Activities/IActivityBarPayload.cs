namespace Zephra.Social;

/// <summary>Marks what an <see cref="ActivityBarEvent"/> can carry.</summary>
public interface IActivityBarPayload;
