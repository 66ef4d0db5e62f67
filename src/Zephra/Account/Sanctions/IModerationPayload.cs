namespace Zephra.Account;

/// <summary>Marks what a <see cref="ModerationEvent"/> can carry.</summary>
public interface IModerationPayload;
